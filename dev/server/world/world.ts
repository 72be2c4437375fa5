import { randomUUID } from 'node:crypto';
import type { StoredFile } from '../answer';
import { startingPeople, type Person } from './people';

export type Mail = { to: string; subject: string; text: string; link?: string };

export type World = ReturnType<typeof createWorld>;

/** Everything the stand-in server remembers, in memory. Each start begins with the same small world. */
export function createWorld() {
  const people = startingPeople();
  const sessions = new Map<string, { personId: number; previousId?: number }>();
  const files = new Map<string, StoredFile>();
  const mails: Mail[] = [];
  let lastId = 1000;

  const personById = (id: number) => people.find(({ record }) => record.id === id);

  return {
    people, files, mails,
    newId: () => ++lastId,
    personById,
    personByEmail: (email: string) => people.find(({ record }) => record.email.toLowerCase() === email.trim().toLowerCase()),
    personByToken: (token: string): Person | undefined => personById(sessions.get(token)?.personId ?? 0),

    /** Starts a session. `previousId` is the person who acts as this one. */
    signIn: (personId: number, previousId?: number) => {
      const token = randomUUID();
      sessions.set(token, { personId, previousId });
      return token;
    },
    sessionOf: (token: string) => sessions.get(token),
    signOut: (token: string) => sessions.delete(token),
    signOutEverywhere: (personId: number) => {
      for (const [token, session] of sessions) if (session.personId === personId) sessions.delete(token);
    },

    /** Keeps an uploaded file and gives its address. */
    keepFile: (file: StoredFile) => {
      const id = randomUUID();
      files.set(id, file);
      return `/files/${id}`;
    },
  };
}
