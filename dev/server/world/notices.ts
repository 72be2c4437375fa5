import type { AppNotification } from '@/api/notification';
import { notificationTypeId, type NotificationType } from '@/utils/notifications';
import { lessonRequestOf } from './lessonRequests';
import type { Person } from './people';
import { inLang, type Lang, type Texts } from './texts';
import { timestamp } from './times';
import type { World } from './world';

/** What a notification can be about besides its text, with the name of each in a push. */
export const subjects = {
  video_id: 'v',
  booking_slot_id: 'bs',
  fund_txn_id: 'ft',
  organisation_id: 'o',
  lesson_request_id: 'lr',
  chat_room: 'cr',
  booking_slot_change_request_id: 'bscr',
  meet_id: 'm',
  meet_change_request_id: 'mcr',
  endorsement_id: null,
} as const;
type Subject = { [Name in keyof typeof subjects]?: Name extends 'chat_room' ? string : number };

/** When something happened, if not just now, and whether the person has read of it. */
export type When = { date?: string; isRead?: boolean };

export type Notice = {
  id: number;
  type: NotificationType;
  texts: Texts;
  isRead: boolean;
  date: string;
  fromId?: number;
  subject: Subject;
};

/** Tells a person something. `from` is whose picture stands beside it. */
export function notify(
  world: World,
  person: Person,
  type: NotificationType,
  texts: Texts,
  { date = timestamp(), isRead = false, from, ...subject }: Subject & When & { from?: Person } = {},
) {
  const notice = { id: world.newId(), type, texts, isRead, date, fromId: from?.record.id, subject };
  person.notices.push(notice);
  world.news.emit('notice', person, notice);
}

export const newestFirst = <Entry extends { date: string; id: number }>(entries: Entry[]) =>
  entries.toSorted((one, other) => other.date.localeCompare(one.date) || other.id - one.id);

export function notificationOf(
  world: World,
  { id, type, texts, isRead, date, fromId, subject }: Notice,
  lang: Lang,
): AppNotification {
  const from = fromId && world.personById(fromId)?.record;
  const request = world.lessonRequests.find(asked => asked.id === subject.lesson_request_id);
  return {
    ...subject,
    lesson_request: request && lessonRequestOf(world, request),
    id,
    notification_type_id: notificationTypeId(type),
    read_status: isRead,
    parsed_message: inLang(lang, texts),
    created_at: date,
    thumbnail_path: from ? (from.avatarUrl ?? null) : null,
    from_user: from ? { ID: from.id, teachId: from.teachId } : null,
  };
}
