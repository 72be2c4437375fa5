import { CHANGE_REQUEST } from '@/constants/values';
import type { Period } from '@/api/lesson';
import type { IconName } from '@/components/basics/Icon';
import { COLOR } from '@/constants/theme';
import { labels } from '@/i18n/labels';

/** Somebody's request to move a lesson or a meet. */
export type TimeChange = Period & {
  id: number;
  change_request_status_id: number;
  description: string | null;
  request_date_time: string;
  isOwn: boolean;
  /** Whether it waits for this user's answer. */
  canAnswer: boolean;
  name: string;
  /** What the user calls that person, where it isn't the name: "You", "Your teacher". */
  who?: string;
  avatarUrl: string | null;
};

export const isPending = ({ change_request_status_id: status }: TimeChange) => status === CHANGE_REQUEST.PENDING;

type Look = { text: string; icon: IconName; color: string };

/** How a request stands, in a word and a sign. */
export function lookOf(request: TimeChange): Look | undefined {
  const looks: Record<number, Look> = {
    [CHANGE_REQUEST.PENDING]: {
      text: labels.pendingRequest,
      icon: request.isOwn ? 'progress-clock' : 'bell',
      color: COLOR.WARNING,
    },
    [CHANGE_REQUEST.APPROVED]: { text: labels.requestApproved, icon: 'check', color: COLOR.SUCCESS },
    [CHANGE_REQUEST.REJECTED]: { text: labels.requestDeclined, icon: 'close', color: COLOR.FAILED },
  };
  return looks[request.change_request_status_id];
}
