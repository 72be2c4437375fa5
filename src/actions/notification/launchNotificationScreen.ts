import type { AppNotification } from '@/api/notification';
import type { NotificationRecord } from '@/reducers/common';
import type { Thunk } from '@/store';
import { isVMXTeacher } from '@/store/selectors';
import { back, backTo, canOpen, currentScene, open, type SceneKey, type SceneParams } from '@/utils/navigation';
import { changeNotificationReadStatus } from './notification';

/** An opened push, or an entry of a list, which tells more. */
type Notification = NotificationRecord &
  Partial<Pick<AppNotification, 'read_status' | 'endorsement_id' | 'lesson_request' | 'from_user'>>;
type Viewer = { isTeacher: boolean; userId: number };

const isOn = (...scenes: SceneKey[]) => scenes.includes(currentScene()!);

/** Opens a scene, but from the landing screen if it would come to lie over one of its kin. */
function openFresh<Key extends SceneKey>(kin: SceneKey[], key: Key, ...params: SceneParams<Key>) {
  if (canOpen(key) && isOn(key, ...kin)) backTo('landingScreen');
  open(key, ...params);
}

const openUnlessThere = (key: 'fundWithdrawalListScreen' | 'notificationListScreen' | 'chatListScreen') => {
  if (!isOn(key)) open(key);
};

const teacherBooking = 'teacherLessonBookingDetailScreen';
const studentBooking = 'studentLessonBookingDetailScreen';

function openMeet({ meet_id: meetId }: Notification) {
  if (meetId) openFresh([], 'scheduledMeetDetailScreen', { meetId });
}

function openBooking(key: typeof teacherBooking | typeof studentBooking, record: Notification) {
  if (record.booking_slot_id) openFresh(['bookingSlotChangeRequestListScreen'], key, { id: record.booking_slot_id });
  else openMeet(record);
}

/** What each type of notification opens; the server sets the numbers. */
const types: [types: number[], launch: (record: Notification, viewer: Viewer) => void][] = [
  [
    [1],
    ({ video_id }) => {
      if (video_id) open('watchVideoByDeepLinkScreen', { videoId: video_id });
    },
  ],
  [[7, 11], record => (record.meet_id ? openMeet(record) : open('teacherLessonBookingListScreen'))],
  [[4, 5, 6, 8], record => openBooking(studentBooking, record)],
  [[9, 15], record => openBooking(teacherBooking, record)],
  [[12, 16, 38], (record, { isTeacher }) => openBooking(isTeacher ? teacherBooking : studentBooking, record)],
  [
    [26],
    (record, { isTeacher }) => {
      if (!isTeacher) openBooking(studentBooking, record);
    },
  ],
  [
    [34, 35, 36, 39],
    (record, { isTeacher }) => {
      const {
        booking_slot_id: id,
        booking_slot_change_request_id: bookingSlotChangeRequestId,
        meet_id: meetId,
        meet_change_request_id: meetChangeRequestId,
      } = record;
      if (id && bookingSlotChangeRequestId)
        openFresh(['bookingSlotChangeRequestListScreen'], isTeacher ? teacherBooking : studentBooking, {
          id,
          bookingSlotChangeRequestId,
        });
      else if (meetId && meetChangeRequestId)
        openFresh(['meetChangeRequestListScreen'], 'scheduledMeetDetailScreen', { meetId, meetChangeRequestId });
    },
  ],
  [[10, 17, 23, 25, 37], () => open('walletSummaryScreen')],
  [[13, 14], () => openUnlessThere('fundWithdrawalListScreen')],
  [
    [18, 19, 20],
    ({ organisation_id }) => {
      if (organisation_id) open('schoolAdminProfileScreen', { orgId: organisation_id });
    },
  ],
  [
    [21],
    ({ organisation_id }) => {
      if (organisation_id) open('schoolProfilePreviewScreen', { orgId: organisation_id });
    },
  ],
  [
    [22],
    ({ organisation_id }) => {
      if (!organisation_id) return;
      open('schoolAdminProfileScreen', { orgId: organisation_id });
      open('schoolPendingMembershipListScreen', { organisationId: organisation_id });
    },
  ],
  [[24], (_, { userId }) => open('viewReviewScreen', { userId })],
  [
    [27],
    ({ lesson_request: lessonRequest, from_user: fromUser }, { isTeacher }) => {
      if (!isTeacher) return;
      if (lessonRequest && fromUser) openFresh([], 'createMeetScheduleScreen', { lessonRequest, fromUser });
      else open('notificationListScreen');
    },
  ],
  [
    [28, 29],
    ({ notification_type_id: type, lesson_request: lessonRequest, from_user: fromUser }, { isTeacher }) => {
      if (isTeacher) return;
      if (isOn('profilePreviewScreen')) back();
      if (type === 28 && lessonRequest)
        open('profilePreviewScreen', { teachId: lessonRequest.teach_profile_id, lessonRequest });
      else if (type === 29 && fromUser) open('profilePreviewScreen', { teachId: fromUser.teachId, popToBook: true });
      else open('notificationListScreen');
    },
  ],
  [
    [30],
    ({ endorsement_id }) =>
      endorsement_id ? open('openedReviewScreen', { eId: endorsement_id }) : openUnlessThere('notificationListScreen'),
  ],
  [
    [33],
    () => {
      if (!isOn('chatScreen')) openUnlessThere('chatListScreen');
    },
  ],
];

/** Opens what a notification is about and marks it as read. */
export const launchNotificationScreen =
  (record: Notification): Thunk =>
  (dispatch, getState) => {
    if (record.id && !Number(record.read_status))
      void dispatch(changeNotificationReadStatus({ notificationId: record.id }));
    const state = getState();
    types.find(([numbers]) => numbers.includes(Number(record.notification_type_id)))?.[1](record, {
      isTeacher: isVMXTeacher(state),
      userId: state.user.user.id,
    });
  };
