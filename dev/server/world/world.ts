import { randomUUID } from 'node:crypto';
import type { StoredAction } from '@/utils/board/boardActions';
import type { StoredFile } from '../arrival';
import type { Call } from './calls';
import type { Room } from './chats';
import { startingEnrolments } from './events';
import { addExams, newExamBoard } from './exams';
import { addHistory } from './history';
import type { LessonWish } from './lessonRequests';
import { createNews } from './news';
import type { Offer } from './offers';
import type { Order } from './orders';
import { startingPeople, type Person } from './people';
import type { Relation } from './relations';
import type { School } from './schools';
import { addStartingProfiles } from './startingProfiles';
import { teachersOfTheWorld } from './teachers';
import { timestamp } from './times';
import type { Visit } from './visits';

export type Mail = { to: string; subject: string; text: string; link?: string };

/** Where the push services reach a phone. */
type Phone = { ospid?: string; getuiId?: string };
export type Session = { personId: number; /** Who acts as this person. */ previousId?: number; phone: Phone };

/** People who join get higher ones. */
const HIGHEST_KNOWN_ID = 1000;

function readToken(token: string): Session | undefined {
  try {
    return JSON.parse(Buffer.from(token, 'base64url').toString());
  } catch {
    return undefined;
  }
}

export type World = ReturnType<typeof createWorld>;

/** Everything the stand-in server remembers, in memory. Each start begins with the same small world. */
export function createWorld() {
  const people = [...startingPeople(), ...teachersOfTheWorld()];
  const sessions = new Map<string, Session>();
  const ended = new Set<string>();
  const files = new Map<string, StoredFile>();
  const mails: Mail[] = [];
  const confirmations = new Map<string, () => void>();
  let lastId = HIGHEST_KNOWN_ID;

  const personById = (id: number) => people.find(({ record }) => record.id === id);
  const startSession = (session: Session) => {
    const token = Buffer.from(JSON.stringify({ ...session, key: randomUUID() })).toString('base64url');
    sessions.set(token, session);
    return token;
  };
  /** Tokens hold their session, so those who were there from the beginning stay signed in when the server starts anew. */
  const sessionOf = (token: string) => {
    if (!sessions.has(token) && !ended.has(token)) {
      const session = readToken(token);
      if (session && session.personId <= HIGHEST_KNOWN_ID) sessions.set(token, session);
    }
    return sessions.get(token);
  };
  const endSessions = (isOver: (session: Session) => boolean) => {
    for (const [token, session] of sessions)
      if (isOver(session)) {
        sessions.delete(token);
        ended.add(token);
      }
  };

  const isReachedBy = ({ phone: { ospid, getuiId } }: Session, pushId?: string) =>
    Boolean(pushId) && (pushId === ospid || pushId === getuiId);

  const world = {
    people,
    files,
    mails,
    /** What start-up tells the app of its place and version, and exchange rates such as `AUD-CNY`. */
    settings: {
      country: 'AU',
      isOutdated: false,
      rates: {} as Record<string, number>,
      /** Whether people who don't use the app answer messages and take calls by themselves. */
      peopleAnswer: true,
      /** Whether calls have begun, and whether somebody who is in one has to let the next one in. */
      calls: 'open' as 'open' | 'locked' | 'closed',
    },
    /** Tokens of the links that reset a password, with whose it is. */
    resets: new Map<string, number>(),
    /** What other links in mails bring about, by their tokens. */
    confirmations,
    orders: new Map<string, Order>(),
    /** Every lesson and meet that was booked, and what can be. */
    calls: [] as Call[],
    offers: [] as Offer[],
    schools: [] as School[],
    enrolments: startingEnrolments(),
    examBoard: newExamBoard(),
    relations: [] as Relation[],
    lessonRequests: [] as LessonWish[],
    chatRooms: [] as Room[],
    news: createNews(),
    /** Who looks at which chat room now. */
    openChats: new Set<{ person: Person; roomId: string }>(),
    /** One for each app that is open or was lately: whose it is. */
    openApps: new Set<(person: Person) => boolean>(),
    /** One for each app that shows the boards of a room. */
    openBoards: new Set<{ roomId: string }>(),
    /** What was done to the boards of all rooms, oldest first. */
    boardActions: [] as (StoredAction & { room: string })[],
    /** Tokens that admit to a call, with its room and who has got them. */
    seats: new Map<string, { roomId: string; session: Session }>(),
    visits: [] as Visit[],
    newId: () => ++lastId,
    personById,
    teacherBy: (teachId: unknown) => people.find(({ record }) => record.teachId === Number(teachId)),
    personByEmail: (email: string) =>
      people.find(({ record }) => record.email.toLowerCase() === email.trim().toLowerCase()),
    personByToken: (token: string): Person | undefined => personById(sessionOf(token)?.personId ?? 0),

    /** The phone gets this person's pushes from now on. */
    signIn: (personId: number, { ospid, getuiId }: Phone = {}, previousId?: number) => {
      personById(personId)!.lastSignInAt = timestamp();
      for (const session of sessions.values()) if (isReachedBy(session, ospid)) session.phone = {};
      return startSession({ personId, previousId, phone: { ospid, getuiId } });
    },
    /** Whether pushes to the person go to the phone with this id. */
    isReachedBy: ({ record }: Person, pushId: string) =>
      [...sessions.values()].some(session => session.personId === record.id && isReachedBy(session, pushId)),
    sessionOf,
    /** A further token for a session. The one it had stays good for requests that are on their way. */
    renew: (token: string) => startSession(sessionOf(token)!),
    signOut: (token: string) => {
      const ended = sessionOf(token);
      endSessions(session => session === ended);
    },
    signOutEverywhere: (personId: number) => endSessions(session => session.personId === personId),

    /** The address of a page that brings something about when it is opened. */
    linkTo: (act: () => void) => {
      const token = randomUUID();
      confirmations.set(token, act);
      return `/stand-in/confirm/${token}`;
    },

    /** Keeps an uploaded file and gives its address. Photos are for who is signed in. */
    keepFile: (file: StoredFile, folder: 'files' | 'photos' = 'files') => {
      const id = randomUUID();
      files.set(id, file);
      return `/${folder}/${id}`;
    },
  };
  addStartingProfiles(world);
  addHistory(world);
  addExams(world);
  return world;
}
