import type { ChatMessage, NewChatMessage } from '@/api/chatEvents';

/** A message with the name that its row in a list keeps, also when it is no longer on its way. */
export type HeardMessage = ChatMessage & { key: string };

/** What was said in a room as far as it has been loaded, the oldest first. */
export type Talk = { messages: HeardMessage[]; hasOlder: boolean };

/** A message that hasn't come back from the server yet. */
export type WaitingMessage = NewChatMessage & {
  key: string;
  writtenAt: number;
  /** Once it was sent: the newest message that the room had then, if any. */
  sentAfter?: ChatMessage['id'] | null;
  /** When the server had given its last sign of life by then. */
  silentSince?: number;
  /** How often it was sent. */
  times?: number;
};

export type Talks = {
  /** By the id of the room. */
  talks: Record<string, Talk | undefined>;
  /** Of all rooms, in the order in which they were written. */
  waiting: WaitingMessage[];
};

const silence: Talk = { messages: [], hasOlder: true };
export const talkIn = ({ talks }: Talks, roomId: string) => talks[roomId] ?? silence;
export const waitingIn = ({ waiting }: Talks, roomId: string) => waiting.filter(({ room_id }) => room_id === roomId);

export const idOf = ({ seq_id, id }: ChatMessage) => seq_id ?? id;
const nameOf = (message: ChatMessage) => String(idOf(message));

const kindOf = ({ msg_type_id, data }: NewChatMessage) =>
  [msg_type_id, data?.lesson_id, data?.lesson_request_id].join();
/** Not every server keeps signs and pictures as they were written: "<" may come back as "&lt;". */
const wordsOf = ({ message }: NewChatMessage) => message.replace(/&#?\w+;|[^\p{L}\p{N}]/gu, '');

/** A message that comes back in other words each time would be sent for ever. After so many times any of its kind is it. */
const MOST_TIMES = 5;

/** What the server tells at once: the last page of a talk, whatever is known of it, or the one before the known messages. */
export type Page = { kind: 'last' | 'older'; hasOlder: boolean };

/** Adds what the server has told of a room, newest first, perhaps not for the first time. What waited and is among it has arrived. */
export function hear({ talks, waiting }: Talks, roomId: string, told: ChatMessage[], page?: Page): Talks {
  const { messages, hasOlder } = talkIn({ talks, waiting }, roomId);
  const known = new Set(messages.map(nameOf));
  const inOrder = told.toReversed();
  const news = inOrder.filter(message => {
    const isNew = String(message.room_id) === roomId && !known.has(nameOf(message));
    known.add(nameOf(message));
    return isNew;
  });

  const onTheWay = [...waiting];
  const names = inOrder.map(nameOf);
  const arrivalOf = (message: ChatMessage) => {
    // What is older than something known was there before.
    if (page?.kind === 'older') return;
    const candidates = onTheWay.filter(
      ({ sentAfter, ...written }) =>
        written.room_id === roomId &&
        Number(written.user_id) === Number(message.user_id) &&
        kindOf(written) === kindOf(message) &&
        sentAfter !== undefined &&
        names.indexOf(nameOf(message)) > names.indexOf(String(sentAfter)),
    );
    const arrived =
      candidates.find(written => wordsOf(written) === wordsOf(message)) ??
      candidates.find(({ times = 0 }) => times >= MOST_TIMES);
    if (!arrived) return;
    const found = onTheWay.indexOf(arrived);
    onTheWay.splice(found, 1);
    // What was sent later comes later. In the same words it may be what has come, and the other one still on its way.
    for (const [at, later] of onTheWay.entries())
      if (at >= found && later.room_id === roomId && later.sentAfter !== undefined) {
        const { silentSince } = wordsOf(later) === wordsOf(arrived) ? arrived : later;
        onTheWay[at] = { ...later, sentAfter: idOf(message), silentSince };
      }
    return arrived;
  };
  const heard = news.map(message => ({ ...message, key: arrivalOf(message)?.key ?? nameOf(message) }));
  const all = page?.kind === 'older' ? [...heard, ...messages] : [...messages, ...heard];
  const byName = new Map(all.map(message => [nameOf(message), message]));
  // What the last page lacks was deleted, or loads again with the pages before it.
  const lastPage = new Set(inOrder.flatMap(message => byName.get(nameOf(message)) ?? []));
  // What had been missed stands where it was said, if all that is known since has been told with it.
  const before = messages.filter(message => !names.includes(nameOf(message)));
  const isBetween = !page && before.at(-1) === messages[before.length - 1];
  const talk: Talk = {
    messages: page?.kind === 'last' ? [...lastPage] : isBetween ? [...before, ...lastPage] : all,
    hasOlder: page?.hasOlder ?? hasOlder,
  };
  return { talks: { ...talks, [roomId]: talk }, waiting: onTheWay };
}
