import type { AppNotification } from '@/api/notification';
import { lessonRequestOf } from './lessonRequests';
import type { Person } from './people';
import { inLang, type Lang, type Texts } from './texts';
import { timestamp } from './times';
import type { World } from './world';

/** What a notification is about besides its text: the ids that open its scene or tell what to load anew. */
type Subject = {
  [
    Field in
      | 'booking_slot_id'
      | 'booking_slot_change_request_id'
      | 'meet_id'
      | 'meet_change_request_id'
      | 'lesson_request_id'
      | 'fund_txn_id'
      | 'video_id'
      | 'organisation_id'
      | 'endorsement_id'
  ]?: number;
};

/** When something happened, if not just now, and whether the person has read of it. */
export type When = { date?: string; isRead?: boolean };

export type Notice = {
  id: number;
  typeId: number;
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
  typeId: number,
  texts: Texts,
  { date = timestamp(), isRead = false, from, ...subject }: Subject & When & { from?: Person } = {},
) {
  person.notices.push({ id: world.newId(), typeId, texts, isRead, date, fromId: from?.record.id, subject });
}

export const newestFirst = <Entry extends { date: string; id: number }>(entries: Entry[]) =>
  entries.toSorted((one, other) => other.date.localeCompare(one.date) || other.id - one.id);

export function notificationOf(
  world: World,
  { id, typeId, texts, isRead, date, fromId, subject }: Notice,
  lang: Lang,
): AppNotification {
  const from = fromId && world.personById(fromId)?.record;
  const request = world.lessonRequests.find(asked => asked.id === subject.lesson_request_id);
  return {
    ...subject,
    lesson_request: request && lessonRequestOf(world, request),
    id,
    notification_type_id: typeId,
    read_status: isRead,
    parsed_message: inLang(lang, texts),
    created_at: date,
    thumbnail_path: from ? (from.avatarUrl ?? null) : null,
    from_user: from ? { ID: from.id, teachId: from.teachId } : null,
  };
}
