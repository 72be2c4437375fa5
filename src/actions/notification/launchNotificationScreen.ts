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

const isOn = (...scenes: SceneKey[]) => scenes.includes(currentScene()!);

/** Leads to a scene, once `leave` has closed what it would come to lie over. */
function wayAfter<Key extends SceneKey>(leave: () => void, key: Key, ...params: SceneParams<Key>) {
  const go = wayTo(key, ...params);
  return (
    go &&
    (() => {
      leave();
      go();
    })
  );
}

const leaveFor = (goBack: () => void, scenes: SceneKey[]) => () => {
  if (isOn(...scenes)) goBack();
};
const leaveOne = (...scenes: SceneKey[]) => leaveFor(back, scenes);
const leaveAll = (...scenes: SceneKey[]) => leaveFor(() => backTo('landingScreen'), scenes);

const wayUnlessThere = (key: 'fundWithdrawalListScreen' | 'notificationListScreen') =>
  isOn(key) ? undefined : wayTo(key);

const teacherBooking = 'teacherLessonBookingDetailScreen';
const studentBooking = 'studentLessonBookingDetailScreen';
const newTimes = 'bookingSlotChangeRequestListScreen';
const meet = 'scheduledMeetDetailScreen';

const wayToMeet = ({ meet_id: meetId }: Notification) =>
  meetId ? wayAfter(leaveAll(meet), meet, { meetId }) : undefined;

const wayToBooking = (key: typeof teacherBooking | typeof studentBooking, record: Notification) =>
  record.booking_slot_id ? wayAfter(leaveAll(key, newTimes), key, { id: record.booking_slot_id }) : wayToMeet(record);

function leaveNewTimes() {
  if (isOn(teacherBooking, studentBooking)) back();
  if (!isOn(newTimes)) return;
  back();
  // They lay over their lesson.
  back();
}

function wayToNewTime(record: Notification, { isTeacher }: Viewer) {
  const {
    booking_slot_id: id,
    booking_slot_change_request_id: bookingSlotChangeRequestId,
    meet_id: meetId,
    meet_change_request_id: meetChangeRequestId,
  } = record;
  if (id && bookingSlotChangeRequestId)
    return wayAfter(leaveNewTimes, isTeacher ? teacherBooking : studentBooking, { id, bookingSlotChangeRequestId });
  return meetId && meetChangeRequestId
    ? wayAfter(leaveAll(meet, 'meetChangeRequestListScreen'), meet, { meetId, meetChangeRequestId })
    : undefined;
}

const wayToTeacher = (params: SceneParams<'profilePreviewScreen'>[0] | null | undefined) => {
  const leave = leaveOne('profilePreviewScreen');
  return params ? wayAfter(leave, 'profilePreviewScreen', params) : wayAfter(leave, 'notificationListScreen');
};

type Way = () => Thunk<unknown> | void;

/** Where each type of notification leads: nowhere, if it is for somebody else or doesn't name what it is about. */
const ways: { [Type in NotificationType]?: (record: Notification, viewer: Viewer) => Way | undefined } = {
  video: ({ video_id: videoId }) => (videoId ? wayTo('watchVideoByDeepLinkScreen', { videoId }) : undefined),
  hostedMeet: record => (record.meet_id ? wayToMeet(record) : wayTo('teacherLessonBookingListScreen')),
  studentBooking: record => wayToBooking(studentBooking, record),
  teacherBooking: record => wayToBooking(teacherBooking, record),
  booking: (record, { isTeacher }) => wayToBooking(isTeacher ? teacherBooking : studentBooking, record),
  lessonToReview: (record, { isTeacher }) => {
    if (isTeacher) return undefined;
    const { booking_slot_id: id } = record;
    return id ? wayAfter(leaveOne(studentBooking), studentBooking, { id }) : wayToMeet(record);
  },
  newTime: wayToNewTime,
  otherNewTime: wayToNewTime,
  wallet: () => wayTo('walletSummaryScreen'),
  withdrawal: () => wayUnlessThere('fundWithdrawalListScreen'),
  managedSchool: ({ organisation_id: orgId }) => (orgId ? wayTo('schoolAdminProfileScreen', { orgId }) : undefined),
  school: ({ organisation_id: orgId }) => (orgId ? wayTo('schoolProfilePreviewScreen', { orgId }) : undefined),
  schoolApplicants: ({ organisation_id: id }) =>
    id
      ? () => {
          open('schoolAdminProfileScreen', { orgId: id });
          open('schoolPendingMembershipListScreen', { organisationId: id });
        }
      : undefined,
  review: (_, { userId }) => wayTo('viewReviewScreen', { userId }),
  lessonRequest: ({ lesson_request: lessonRequest, from_user: fromUser }, { isTeacher }) => {
    if (!isTeacher) return undefined;
    const leave = leaveAll('createMeetScheduleScreen');
    return lessonRequest && fromUser
      ? wayAfter(leave, 'createMeetScheduleScreen', { lessonRequest, fromUser })
      : wayAfter(leave, 'notificationListScreen');
  },
  answeredLessonRequest: ({ lesson_request: lessonRequest }, { isTeacher }) =>
    isTeacher ? undefined : wayToTeacher(lessonRequest && { teachId: lessonRequest.teach_profile_id, lessonRequest }),
  freeTeacher: ({ meet_id: meetId, from_user: fromUser }, { isTeacher }) => {
    if (isTeacher) return undefined;
    // A meet that has begun isn't in its teacher's calendar any more.
    if (meetId) return () => getMeetDetailForModal({ meetId });
    return wayToTeacher(fromUser && { teachId: fromUser.teachId, popToBook: true });
  },
  endorsement: ({ endorsement_id: eId }) =>
    eId ? wayTo('openedReviewScreen', { eId }) : wayUnlessThere('notificationListScreen'),
  chat: () => (isOn('chatScreen', 'chatListScreen', 'videoCallChatScreen') ? undefined : wayTo('chatListScreen')),
};

/** Marks a notification as read and opens what it is about. Windows give way to that, and stay where nothing opens. */
export const launchNotificationScreen =
  (record: Notification): Thunk =>
  (dispatch, getState) => {
    if (record.id && !Number(record.read_status))
      void dispatch(changeNotificationReadStatus({ notificationId: record.id }));
    const state = getState();
    const type = notificationType(record.notification_type_id);
    const go = type && ways[type]?.(record, { isTeacher: isVMXTeacher(state), userId: state.user.user.id });
    if (go) {
      closeWindows();
      const work = go();
      if (work) dispatch(work);
    } else if (type === 'chat') void dispatch(getChatRoom());
  };
