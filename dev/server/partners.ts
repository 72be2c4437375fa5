import { takesTime } from '@/utils/lesson/bookingRules';
import { freeTimes, toChosen } from '@/utils/lesson/freeTimes';
import { isChineseChar } from '@/utils/people/names';
import { refuse } from './answer';
import { change, reserve } from './answers/booking';
import { isHere } from './world/apps';
import { addCall, callsOf, changesBy, join, move, type Call } from './world/calls';
import { openOffersOf } from './world/offers';
import { othersIn, post, requestsTo, roomWith, type Room } from './world/chats';
import { drawNote, meetingPlace, ring, sendGift, signal } from './world/deeds';
import { answerLessonRequest, askForLesson } from './world/lessonRequests';
import { endorse } from './world/opinions';
import { isStaff, type Person } from './world/people';
import { offerLesson } from './world/privateLessons';
import { knowEachOther } from './world/relations';
import {
  administratorOfSchool,
  askToJoin,
  canAskToJoin,
  decline,
  letIn,
  membershipOf,
  schoolsAskedBy,
  schoolsManagedBy,
} from './world/schools';
import { MINUTE, periodFrom, startOn } from './world/times';
import { answerWish, askForTime, canAnswer } from './world/timeWishes';
import type { World } from './world/world';

/** What somebody can be asked to do, by what it is called. */
type Deeds = Record<string, () => unknown>;

/** What one person can do now towards another. */
export function deedsOf(world: World, person: Person, other: Person, words = ''): Deeds {
  const canWrite = isStaff(person) || isStaff(other) || knowEachOther(world, person, other);
  return { ...(canWrite && inChat(world, person, other, words)), ...inSchool(world, person, other) };
}

function inChat(world: World, person: Person, other: Person, words: string): Deeds {
  const room = roomWith(world, person, other);
  const place = () => meetingPlace(world, person, other, room);
  return {
    write: () => post(world, room, person, { message: words || answerTo(room) }),
    call: () => ring(world, room, person),
    'take the call': () => signal(world, room, person, 'CALLEE_ANSWERED'),
    'refuse the call': () => signal(world, room, person, 'CALLEE_CANCELLED'),
    'hang up': () => signal(world, room, person, 'CALL_ENDED'),
    'send a gift': () => sendGift(world, place(), person, other, 1 + (world.newId() % 7)),
    endorse: () => endorse(world, other, person, { rating: 5, comment: words }),
    'draw on the board': () => drawNote(world, place(), person),
    ...(other.record.teachId && !person.record.teachId && !isStaff(person)
      ? asStudent(world, person, other, room)
      : null),
    ...(person.record.teachId && !other.record.teachId && !isStaff(other)
      ? asTeacher(world, person, other, room)
      : null),
  };
}

/** Who runs a school lets others in, who ask to join it. */
function inSchool(world: World, person: Person, other: Person): Deeds {
  const asked = schoolsAskedBy(world, other).find(school => administratorOfSchool(world, school) === person);
  const own = schoolsManagedBy(world, other).find(school => canAskToJoin(world, school, person));
  return {
    ...(asked && {
      'let into the school': () => letIn(world, asked, membershipOf(asked, other)!),
      'keep out of the school': () => decline(world, asked, membershipOf(asked, other)!),
    }),
    ...(own && { 'ask to join the school': () => askToJoin(world, own, person) }),
  };
}

/** Both have agreed on a lesson that begins this minute. */
function beginLesson(world: World, teacher: Person, student: Person) {
  const [offer = refuse(404)] = openOffersOf(world, teacher);
  const call = addCall(world, offer, new Date().setUTCSeconds(0, 0));
  move(world, call, join(world, call, student), 'CF');
}

function asStudent(world: World, student: Person, teacher: Person, room: Room): Deeds {
  const book = (kind: 's' | 'ms') => {
    const offers = openOffersOf(world, teacher).filter(({ slot_type }) => slot_type === kind);
    const taken = callsOf(world, teacher).filter(({ type, status }) => type === 'bs' && takesTime(status));
    const [free = refuse(404)] = freeTimes(offers, taken, new Date(startOn(1, 0)));
    const { slotId, meetScheduleId, minDuration: duration } = toChosen(free);
    const { start_date_time: startDateTime, end_date_time: endDateTime } = periodFrom(free.start.getTime(), duration);
    reserve({ world, user: student }, [{ slotId, meetScheduleId, startDateTime, endDateTime, duration }]);
  };
  return {
    'book a lesson': () => book('s'),
    'book a group lesson': () => book('ms'),
    'begin a lesson now': () => beginLesson(world, teacher, student),
    'ask for a lesson': () => {
      const { id } = askForLesson(world, student, teacher, {
        ...periodFrom(startOn(7), 45),
        description: 'I would like to play you my new piece.',
      });
      const kind = 'LESSON_REQUEST';
      post(world, room, student, { message: kind, msg_type_id: kind, data: { lesson_request_id: id } });
    },
  };
}

function asTeacher(world: World, teacher: Person, student: Person, room: Room): Deeds {
  const [request] = requestsTo(world, teacher, student);
  return {
    'begin a lesson now': () => beginLesson(world, teacher, student),
    'offer a lesson': () => {
      const period = periodFrom(startOn(6, 9), 45);
      const { lesson_id } = offerLesson(world, teacher, student, { ...period, fee: 40.5, minutes: 45 });
      const kind = 'NEW_PRIVATE_LESSON';
      post(world, room, teacher, { message: kind, msg_type_id: kind, data: { lesson_id: lesson_id! } });
    },
    ...(request && {
      'accept the lesson request': () => answerLessonRequest(world, request, 2),
      'refuse the lesson request': () => answerLessonRequest(world, request, 3),
    }),
  };
}

/** What one of them can do with such a call. A host deals with the other one's place in a meet. */
export function deedsWith(world: World, person: Person, other: Person, call: Call): Deeds {
  const guest = person.record.id === call.hostId ? other : person;
  const seat = call.type === 'm' ? call.seats.findLast(({ personId }) => personId === guest.record.id) : undefined;
  const changes = changesBy(person, call, seat).map(({ change: name, to }) => [
    name,
    () => change({ world, user: person }, call, to, seat && [seat]),
  ]);
  const wish = call.timeWishes.find(asked => canAnswer(call, asked, person));
  return {
    ...Object.fromEntries(changes),
    'ask for another time': () => {
      const [start, end] = [call.start_date_time, call.end_date_time].map(Date.parse);
      askForTime(world, call, person, periodFrom(start + 1440 * MINUTE, (end - start) / MINUTE));
    },
    ...(wish && {
      'accept the new time': () => answerWish(world, call, wish, 2, person),
      'keep the old time': () => answerWish(world, call, wish, 3, person),
    }),
  };
}

const answers = {
  en: ['Yes, that is fine.', 'Thank you for telling me!', 'Let me check that and come back to you.', 'Sure 👍'],
  zh: ['好的，没问题。', '谢谢告诉我！', '我确认一下再回复您。', '当然 👍'],
};

/** In the language of what was written last. */
const answerTo = ({ messages }: Room) =>
  answers[isChineseChar(messages.at(-1)?.message ?? '') ? 'zh' : 'en'][messages.length % 4];

const waiting = { reply: new WeakMap<Room, NodeJS.Timeout>(), call: new WeakMap<Room, NodeJS.Timeout>() };

/** The other one in a chat answers after a moment, unless they have the app to do it. */
const letOther =
  (what: keyof typeof waiting, milliseconds: number, act: (world: World, room: Room, other: Person) => void) =>
  (world: World, room: Room, person: Person) => {
    const others = othersIn(world, room, person);
    clearTimeout(waiting[what].get(room));
    const answer = () => {
      if (world.settings.peopleAnswer && !others.some(other => isHere(world, other))) act(world, room, others[0]);
    };
    waiting[what].set(room, setTimeout(answer, milliseconds).unref());
  };

export const letReply = letOther('reply', 2000, (world, room, other) =>
  post(world, room, other, { message: answerTo(room) }),
);
/** Callers ring every two seconds. */
export const letTakeCall = letOther('call', 1500, (world, room, other) =>
  signal(world, room, other, 'CALLEE_ANSWERED'),
);
