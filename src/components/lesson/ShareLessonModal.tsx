import { getSingleLessonSlot, updateShareLessonModal } from '@/actions/lesson/sharedLesson';
import { messages } from '@/i18n/messages';
import { useAppDispatch, useAppSelector } from '@/store';
import { toChosen } from '@/utils/lesson/freeTimes';
import { day } from '@/utils/time/day';
import { trimLessonUrl } from '@/utils/links';
import { open } from '@/utils/navigation';
import { InvitationModal } from './InvitationModal';

/** Lies over every scene and shows a lesson that was opened by its link or code. */
export function ShareLessonModal() {
  const dispatch = useAppDispatch();
  const { visible, loading, mode, teachProfile, bookingSlot, slot } = useAppSelector(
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
          go: () => open('studentLessonBookingDetailScreen', { id: bookingSlot.id }),
        }
      }
      offer={
        slot &&
        toChosen({
          start: day(slot.start_time).toDate(),
          end: day(slot.end_time).toDate(),
          slot: { ...slot, slot_id: slot.id, slot_type: 's', meet_schedule_id: null },
        })
      }
      example={messages.lessonShareUrlEx}
      find={find}
    />
  );
}
