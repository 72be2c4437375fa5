import type { ChatRoom, ChatUser } from '@/api/chat';
import type { ChatMessage, NewChatMessage } from '@/api/chatEvents';
import { STRING } from '@/constants/values';
import { holdsRole } from '@/utils/people/roles';
import { notify, type When } from './notices';
import { isStaff, learnIdOf, nameOf, type Person } from './people';
import { inLang, type Lang, type Texts } from './texts';
import { proposalsOf } from './privateLessons';
import { acquaintancesOf } from './relations';
import { MINUTE } from './times';
import type { World } from './world';

/** What somebody writes: a text, or a kind of message with what it is about. */
export type Words = Pick<NewChatMessage, 'message' | 'msg_type_id' | 'data' | 'system'>;
export type Message = Words & { id: number; personId: number; time: number };

/** A conversation of two, or of somebody with all who answer for the platform. */
export type Room = {
  id: string;
  memberIds: number[];
  openedAt: number;
  /** Oldest first. */
  messages: Message[];
  /** The latest message that each has read. */
  readUpTo: Partial<Record<number, number>>;
};

/** Who answers for the platform. */
export const administratorOf = (world: World) =>
  world.people.find(person => isStaff(person) && holdsRole(person.record.vmxRole, STRING.ROLE.ADMIN))!;

const joinedAt = ({ record }: Person) => Date.parse(`${record.createdAt?.date.slice(0, 19)}Z`);

/** The room of two people, as old as the younger account. Whoever else is staff is in it if one of them is. */
export function roomWith(world: World, one: Person, other: Person) {
  const colleagues = isStaff(one) === isStaff(other) ? [] : world.people.filter(isStaff);
  const ids = [one, other, ...colleagues].map(({ record }) => record.id);
  const memberIds = [...new Set(ids)].sort((first, second) => first - second);
  const id = `chat-${memberIds.join('-')}`;
  const known = world.chatRooms.find(room => room.id === id);
  const room: Room = known ?? {
    id,
    memberIds,
    openedAt: Math.max(joinedAt(one), joinedAt(other)),
    messages: [],
    readUpTo: {},
  };
  if (!known) world.chatRooms.push(room);
  return room;
}

const latestIn = ({ messages, openedAt }: Room) => messages.at(-1)?.time ?? openedAt;

/** Teachers and their students have a room, and everybody has one with the administrators. */
export function roomsOf(world: World, person: Person) {
  const staff = isStaff(person) ? [] : [administratorOf(world)];
  for (const other of [...acquaintancesOf(world, person), ...staff]) roomWith(world, person, other);
  return world.chatRooms
    .filter(({ memberIds }) => memberIds.includes(person.record.id))
    .toSorted((one, other) => latestIn(other) - latestIn(one));
}

export const roomOf = (world: World, person: Person, roomId: string) =>
  roomsOf(world, person).find(({ id }) => id === roomId);

const membersOf = (world: World, { memberIds }: Room) => memberIds.map(id => world.personById(id)!);

/** With whom the person talks there: the other one, or for somebody who isn't staff all who are. */
export function othersIn(world: World, room: Room, person: Person) {
  const all = membersOf(world, room).filter(member => member !== person);
  return all.length > 1 ? all.filter(member => isStaff(member) !== isStaff(person)) : all;
}
export const otherIn = (world: World, room: Room, person: Person) => othersIn(world, room, person)[0];

/** The person has seen everything that was said, also where a notification tells of it. */
export function readAll(room: Room, { record, notices }: Person) {
  room.readUpTo[record.id] = room.messages.at(-1)?.id;
  for (const notice of notices) if (notice.subject.chat_room === room.id) notice.isRead = true;
}

/** How soon an app says that it shows a message. */
const GLANCE = 2000;

/**
 * Somebody writes. The others are told, unless they read it at once. What one of the staff has answered is done for all.
 * Without `hasRead` it was written earlier, by somebody who doesn't look at the room now.
 */
export function post(
  world: World,
  room: Room,
  from: Person,
  words: Words,
  { date, isRead, hasRead = true }: When & { hasRead?: boolean } = {},
) {
  const time = date ? Date.parse(`${date}Z`) : Date.now();
  const message: Message = { ...words, id: world.newId(), personId: from.record.id, time };
  room.messages.push(message);
  const others = othersIn(world, room, from);
  for (const member of membersOf(world, room))
    if (isRead || (hasRead && !others.includes(member))) readAll(room, member);
  world.news.emit('message', room, message);
  const isThere = (other: Person) =>
    [...world.openChats].some(({ person, roomId }) => person === other && roomId === room.id);
  for (const other of others) {
    const tell = () => {
      if ((room.readUpTo[other.record.id] ?? 0) < message.id) tellOf(world, room, words, from, other, date);
    };
    if (isThere(other)) setTimeout(tell, GLANCE).unref();
    else tell();
  }
  return message;
}

/** One notification tells of all that is unread. */
function tellOf(world: World, room: Room, { system }: Words, from: Person, other: Person, date?: string) {
  other.notices = other.notices.filter(({ subject, isRead }) => isRead || subject.chat_room !== room.id);
  const name = nameOf(from);
  const says: Texts = system
    ? [`${name} started a video call.`, `${name} 发起了视频通话。`, `${name} 發起了視訊通話。`]
    : isStaff(other)
      ? [`${name} sent a message to the support.`, `${name} 给客服发了一条消息。`, `${name} 給客服傳了一則訊息。`]
      : [`${name} sent you a message.`, `${name} 给您发了一条消息。`, `${name} 給您傳了一則訊息。`];
  notify(world, other, 'chat', says, { date, from, chat_room: room.id });
}

/** A message as it is sent; pictures of this server get its address. */
export const messageOf = (room: Room, { personId, time, ...words }: Message, origin: string): ChatMessage => ({
  ...words,
  message: words.message.replace(/(?<!\S)\/(?=drawings\/)/, `${origin}/`),
  room_id: room.id,
  user_id: personId,
  time_stamp: time,
});

/** A student's requests that wait for this teacher's answer. */
export const requestsTo = (world: World, { record: { id } }: Person, other: Person) =>
  world.lessonRequests.filter(
    ({ teacherId, studentId, status, start_date_time }) =>
      teacherId === id &&
      studentId === other.record.id &&
      status === 1 &&
      Date.parse(start_date_time) > Date.now() - 15 * MINUTE,
  );

/** Another member, as the list of rooms shows one. */
const userOf = (person: Person): ChatUser => {
  const { record } = person;
  return {
    ID: record.id,
    FirstName: record.firstName,
    LastName: record.lastName,
    avatarUrl: record.avatarUrl ?? null,
    teachId: record.teachId,
    learnId: learnIdOf(person),
    basic: Number(record.basic) || null,
  };
};

/** The room as one of its members sees it: first with whom, then any colleagues. */
export function roomFor(world: World, room: Room, viewer: Person, lang: Lang): ChatRoom {
  const others = new Set([...othersIn(world, room, viewer), ...membersOf(world, room)]);
  others.delete(viewer);
  const [other] = others;
  const hasAdmin = isStaff(other) && !isStaff(viewer);
  const lastRead = room.readUpTo[viewer.record.id] ?? 0;
  return {
    room_id: room.id,
    room_name: hasAdmin ? inLang(lang, ['LUMARIS Support', 'LUMARIS 客服', 'LUMARIS 客服']) : nameOf(other),
    users: [...others].map(userOf),
    has_admin: hasAdmin,
    updated_at: new Date(latestIn(room)).toISOString(),
    unread_msg_count: room.messages.filter(({ id, personId }) => id > lastRead && personId !== viewer.record.id).length,
    requireAction: requestsTo(world, viewer, other).length > 0 || proposalsOf(world, other, viewer).length > 0,
  };
}
