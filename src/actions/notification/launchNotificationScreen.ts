import type { AppNotification } from '@/api/notification';
import type { NotificationRecord } from '@/reducers/common';
import type { Thunk } from '@/store';
import { isVMXTeacher } from '@/store/selectors';
import { back, backTo, currentScene, open, wayTo, type SceneKey, type SceneParams } from '@/utils/navigation';
import { notificationType, type NotificationType } from '@/utils/notifications';
import { closeWindows } from '@/utils/openWindows';
import { getChatRoom } from '@/actions/chat/rooms';
import { getMeetDetailForModal } from '@/actions/lesson/sharedMeet';
import { changeNotificationReadStatus } from './notification';

/** An opened push, or an entry of a list, which tells more. */
type Notification = NotificationRecord &
  Partial<Pick<AppNotification, 'read_status' | 'endorsement_id' | 'lesson_request' | 'from_user'>>;
type Viewer = { isTeacher: boolean; userId: number };

/** Where a notification leads. Without `go` that is nowhere, and everything stays as it is. */
type Way = {
  go: (() => Thunk<unknown> | void) | undefined;
  /** One after the other these scenes close first, if they are in front: what opens would come to lie over them. */
  close?: SceneKey[];
  /** From these the way leads over the home. */
  closeAll?: SceneKey[];
};

const isOn = (...scenes: SceneKey[]) => scenes.includes(currentScene()!);

const teacherBooking = 'teacherLessonBookingDetailScreen';
const studentBooking = 'studentLessonBookingDetailScreen';
const bookingFor = ({ isTeacher }: Viewer) => (isTeacher ? teacherBooking : studentBooking);
const newTimes = 'bookingSlotChangeRequestListScreen';
const meet = 'scheduledMeetDetailScreen';

const wayToMeet = ({ meet_id: meetId }: Notification): Way | null =>
  meetId ? { go: wayTo(meet, { meetId }), closeAll: [meet] } : null;

const wayToBooking = (
  key: typeof teacherBooking | typeof studentBooking,
  record: Notification,
  over: Omit<Way, 'go'> = { closeAll: [key] },
) => (record.booking_slot_id ? { go: wayTo(key, { id: record.booking_slot_id }), ...over } : wayToMeet(record));

function wayToNewTime(record: Notification, viewer: Viewer): Way | null {
  const {
    booking_slot_id: id,
    booking_slot_change_request_id: bookingSlotChangeRequestId,
    meet_id: meetId,
    meet_change_request_id: meetChangeRequestId,
  } = record;
  const booking = bookingFor(viewer);
  if (id && bookingSlotChangeRequestId)
    return { go: wayTo(booking, { id, bookingSlotChangeRequestId }), close: [booking, newTimes, booking] };
  return meetId && meetChangeRequestId
    ? { go: wayTo(meet, { meetId, meetChangeRequestId }), closeAll: [meet, 'meetChangeRequestListScreen'] }
    : null;
}

const wayToTeacher = (params: SceneParams<'profilePreviewScreen'>[0] | null | undefined): Way => ({
  go: params ? wayTo('profilePreviewScreen', params) : wayTo('notificationListScreen'),
  close: ['profilePreviewScreen'],
});

/** Where each type leads: nowhere, if it is for somebody else or doesn't name what it is about. */
const ways: { [Type in NotificationType]?: (record: Notification, viewer: Viewer) => Way | null } = {
  video: ({ video_id: videoId }) => (videoId ? { go: wayTo('watchVideoByDeepLinkScreen', { videoId }) } : null),
  hostedMeet: record => (record.meet_id ? wayToMeet(record) : { go: wayTo('teacherLessonBookingListScreen') }),
  studentBooking: record => wayToBooking(studentBooking, record),
  teacherBooking: record => wayToBooking(teacherBooking, record),
  booking: (record, viewer) =>
    wayToBooking(bookingFor(viewer), record, { closeAll: [teacherBooking, studentBooking, newTimes] }),
  lessonToReview: (record, { isTeacher }) =>
    isTeacher ? null : wayToBooking(studentBooking, record, { close: [studentBooking] }),
  newTime: wayToNewTime,
  otherNewTime: wayToNewTime,
  wallet: () => ({ go: wayTo('walletSummaryScreen') }),
  withdrawal: () => (isOn('fundWithdrawalListScreen') ? null : { go: wayTo('fundWithdrawalListScreen') }),
  managedSchool: ({ organisation_id: orgId }) => (orgId ? { go: wayTo('schoolAdminProfileScreen', { orgId }) } : null),
  school: ({ organisation_id: orgId }) => (orgId ? { go: wayTo('schoolProfilePreviewScreen', { orgId }) } : null),
  schoolApplicants: ({ organisation_id: id }) =>
    id
      ? {
          go: () => {
            open('schoolAdminProfileScreen', { orgId: id });
            open('schoolPendingMembershipListScreen', { organisationId: id });
          },
        }
      : null,
  review: (_, { userId }) => ({ go: wayTo('viewReviewScreen', { userId }) }),
  lessonRequest: ({ lesson_request: lessonRequest, from_user: fromUser }, { isTeacher }) =>
    isTeacher
      ? {
          go:
            lessonRequest && fromUser
              ? wayTo('createMeetScheduleScreen', { lessonRequest, fromUser })
              : wayTo('notificationListScreen'),
          closeAll: ['createMeetScheduleScreen'],
        }
      : null,
  answeredLessonRequest: ({ lesson_request: lessonRequest }, { isTeacher }) =>
    isTeacher ? null : wayToTeacher(lessonRequest && { teachId: lessonRequest.teach_profile_id, lessonRequest }),
  freeTeacher: ({ meet_id: meetId, from_user: fromUser }, { isTeacher }) => {
    if (isTeacher) return null;
    // A meet that has begun isn't in its teacher's calendar any more.
    if (meetId) return { go: () => getMeetDetailForModal({ meetId }) };
    return wayToTeacher(fromUser && { teachId: fromUser.teachId, popToBook: true });
  },
  endorsement: ({ endorsement_id: eId }) =>
    eId
      ? { go: wayTo('openedReviewScreen', { eId }) }
      : isOn('notificationListScreen')
        ? null
        : { go: wayTo('notificationListScreen') },
  chat: () => (isOn('chatScreen', 'chatListScreen', 'videoCallChatScreen') ? null : { go: wayTo('chatListScreen') }),
};

/** Marks a notification as read and opens what it is about. Windows give way to that, and stay where nothing opens. */
export const launchNotificationScreen =
  (record: Notification): Thunk =>
  (dispatch, getState) => {
    if (record.id && !Number(record.read_status))
      void dispatch(changeNotificationReadStatus({ notificationId: record.id }));
    const state = getState();
    const type = notificationType(record.notification_type_id);
    const way = type && ways[type]?.(record, { isTeacher: isVMXTeacher(state), userId: state.user.user.id });
    if (way?.go) {
      closeWindows();
      for (const scene of way.close ?? []) if (isOn(scene)) back();
      if (isOn(...(way.closeAll ?? []))) backTo('landingScreen');
      const work = way.go();
      if (work) dispatch(work);
    } else if (type === 'chat') void dispatch(getChatRoom());
  };
