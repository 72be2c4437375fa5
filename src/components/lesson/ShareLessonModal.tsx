import { getSingleLessonSlot, isLessonOffered, updateShareLessonModal } from '@/actions/lesson/sharedLesson';
import type { LessonSlot } from '@/api/lesson';
import { messages } from '@/i18n/messages';
import { useAppDispatch, useAppSelector } from '@/store';
import { besideMeets, proposedLength, toChosen } from '@/utils/lesson/freeTimes';
import { endOf } from '@/utils/lesson/lessonPlan';
import { day } from '@/utils/time/day';
import { trimLessonUrl } from '@/utils/links';
import { wayTo } from '@/utils/navigation';
import { InvitationModal } from './InvitationModal';

/** Lies over every scene and shows a lesson that was opened by its link or code. */
export function ShareLessonModal() {
  const dispatch = useAppDispatch();
  const { visible, loading, mode, teachProfile, bookingSlot, slot, hashedLessonId } = useAppSelector(
    state => state.lesson.shareLessonModal,
  );

  const find = (text: string) => {
    const code = trimLessonUrl(text);
    if (code) void dispatch(getSingleLessonSlot(code));
    return Boolean(code);
  };

  return (
    <InvitationModal
      isVisible={visible}
      onClose={() => dispatch(updateShareLessonModal({ prop: 'visible', value: false }))}
      isLoading={loading}
      mode={mode}
      host={teachProfile}
      booking={
        bookingSlot && {
          status: bookingSlot.booking_slot_status_id,
          go: wayTo('studentLessonBookingDetailScreen', { id: bookingSlot.id }),
        }
      }
      offer={slot && offerOf(slot)}
      isOffered={time => isLessonOffered(hashedLessonId, time)}
      example={messages.lessonShareUrlEx}
      find={find}
    />
  );
}

/** What the calendar would propose of the same time: one lesson. */
function offerOf(slot: LessonSlot) {
  const free = { start: day(slot.start_time).toDate(), end: day(slot.end_time).toDate(), slot: besideMeets(slot) };
  return toChosen({ ...free, end: endOf({ ...free, minutes: proposedLength(free) }) });
}
