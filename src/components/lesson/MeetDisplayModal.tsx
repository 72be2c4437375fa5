import { openUpShareLesson } from '@/actions/lesson/sharedLesson';
import { getMeetDetailForModal, isMeetOffered, updateMeetDetailModalState } from '@/actions/lesson/sharedMeet';
import type { Meet } from '@/api/meet';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import { useAppDispatch, useAppSelector } from '@/store';
import { getLumarisWebUrl } from '@/store/selectors';
import { toChosen } from '@/utils/lesson/freeTimes';
import { day } from '@/utils/time/day';
import { wayTo } from '@/utils/navigation';
import { readInvitation } from '@/utils/lesson/readInvitation';
import { InvitationModal } from './InvitationModal';

/** Lies over every scene and shows a meet that was opened by its invitation, or asks for one. */
export function MeetDisplayModal() {
  const dispatch = useAppDispatch();
  const { visible, loading, mode, creatorProfile, meet, meetSchedule, invitation } = useAppSelector(
    state => state.meet.meetDetailModal,
  );
  const webUrl = useAppSelector(getLumarisWebUrl);
  const close = () => {
    dispatch(updateMeetDetailModalState({ prop: 'visible', value: false }));
  };

  const find = (text: string) => {
    const invitation = readInvitation(text);
    if (!invitation) return false;
    if ('query' in invitation) void dispatch(getMeetDetailForModal(invitation));
    else {
      close();
      dispatch(openUpShareLesson(invitation.lesson));
    }
    return true;
  };

  return (
    <InvitationModal
      isVisible={visible}
      onClose={close}
      isLoading={loading}
      mode={mode}
      host={creatorProfile}
      booking={
        meet && {
          status: statusOf(meet),
          go: wayTo('scheduledMeetDetailScreen', { meetId: meet.meet_id }),
        }
      }
      offer={
        meetSchedule &&
        toChosen({
          start: day(meetSchedule.start_time).toDate(),
          end: day(meetSchedule.end_time).toDate(),
          slot: { ...meetSchedule, slot_id: null, slot_type: 'ms', lesson_id: null },
        })
      }
      isOffered={time => isMeetOffered(invitation, time)}
      example={fillIn(messages.meetShareUrlPlaceholder, webUrl)}
      find={find}
    />
  );
}

/** A confirmed booking stands where its meet does. */
const statusOf = ({ meet_booking_status_id, meet_status_id }: Meet) =>
  meet_booking_status_id === 'RQ' ? 'RQ' : meet_booking_status_id === 'CF' ? meet_status_id : null;
