import type { BookingStatus } from '@/api/lesson';
import type { IconName } from '@/components/basics/Icon';

/** Beside a picture: where a booking stands. */
export const statusSigns: Partial<Record<BookingStatus, IconName>> = {
  CF: 'check',
  CP: 'check',
  IP: 'autorenew',
  RQ: 'question-mark',
  RJ: 'close',
  CL: 'close',
  CT: 'close',
  CTT: 'close',
  CSM: 'close',
  CSE: 'close',
  CSL: 'close',
};
