import type { BookingStatus } from '@/api/lesson';
import type { IconName } from '@/components/basics/Icon';

/** Beside a picture: where a booking stands. Of what has ended the colour alone tells. */
export const statusSigns: Partial<Record<BookingStatus, IconName>> = {
  CF: 'check',
  IP: 'autorenew',
  RQ: 'question-mark',
};
