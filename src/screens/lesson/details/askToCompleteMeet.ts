import type { BookingStatus } from '@/api/lesson';
import type { Meet } from '@/api/meet';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { askToChange } from '@/utils/lesson/askToChange';
import { alert } from '@/utils/platform/alert';

/** A host who completes a meet has answered all requests before, and is told when nobody will pay. */
export function askToCompleteMeet({ participants }: Meet, complete: () => void, seeRequests: () => void) {
  const has = (...wanted: BookingStatus[]) =>
    participants.some(({ meet_booking_status_id: status }) => status && wanted.includes(status));
  if (has('RQ'))
    alert(labels.attention, messages.plsActionTheRequestedBookingsBeforeCompletingMeet, [
      { text: labels.ok, onPress: seeRequests },
    ]);
  else if (has('CF', 'IP'))
    askToChange({ change: 'complete', asks: ['completeLessonBooking', 'areYouSureCompleteMeet'] }, complete);
  else
    askToChange(
      { change: 'complete', asks: ['attention', 'areYouSureCompleteMeetNoActiveBookings', 'completeLessonBooking'] },
      complete,
    );
}
