import type { AppNotification } from '@/api/notification';
import type { NotificationRecord } from '@/reducers/common';
import type { Thunk } from '@/store';
import { isVMXTeacher } from '@/store/selectors';
import { back, backTo, canOpen, currentScene, open, type SceneKey, type SceneParams } from '@/utils/navigation';
import { notificationType, type NotificationType } from '@/utils/notifications';
import { getChatRoom } from '@/actions/chat/rooms';
import { openLinkedVideo } from '@/actions/content/videos';
import { getMeetDetailForModal } from '@/actions/lesson/sharedMeet';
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

const openUnlessThere = (key: 'fundWithdrawalListScreen' | 'notificationListScreen') => {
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

function openNewTime(record: Notification, { isTeacher }: Viewer) {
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
}

function openTeacher(params: SceneParams<'profilePreviewScreen'>[0] | null | undefined, { isTeacher }: Viewer) {
  if (isTeacher) return;
  if (isOn('profilePreviewScreen')) back();
  if (params) open('profilePreviewScreen', params);
  else open('notificationListScreen');
}

/** What each type of notification opens, or does in its place. */
const launches: { [Type in NotificationType]?: (record: Notification, viewer: Viewer) => Thunk<unknown> | void } = {
  video: ({ video_id }) => {
    if (video_id) openLinkedVideo({ videoId: video_id });
  },
  hostedMeet: record => (record.meet_id ? openMeet(record) : open('teacherLessonBookingListScreen')),
  studentBooking: record => openBooking(studentBooking, record),
  teacherBooking: record => openBooking(teacherBooking, record),
  booking: (record, { isTeacher }) => openBooking(isTeacher ? teacherBooking : studentBooking, record),
  lessonToReview: (record, { isTeacher }) => {
    if (!isTeacher) openBooking(studentBooking, record);
  },
  newTime: openNewTime,
  otherNewTime: openNewTime,
  wallet: () => open('walletSummaryScreen'),
  withdrawal: () => openUnlessThere('fundWithdrawalListScreen'),
  managedSchool: ({ organisation_id }) => {
    if (organisation_id) open('schoolAdminProfileScreen', { orgId: organisation_id });
  },
  school: ({ organisation_id }) => {
    if (organisation_id) open('schoolProfilePreviewScreen', { orgId: organisation_id });
  },
  schoolApplicants: ({ organisation_id }) => {
    if (!organisation_id) return;
    open('schoolAdminProfileScreen', { orgId: organisation_id });
    open('schoolPendingMembershipListScreen', { organisationId: organisation_id });
  },
  review: (_, { userId }) => open('viewReviewScreen', { userId }),
  lessonRequest: ({ lesson_request: lessonRequest, from_user: fromUser }, { isTeacher }) => {
    if (!isTeacher) return;
    if (lessonRequest && fromUser) openFresh([], 'createMeetScheduleScreen', { lessonRequest, fromUser });
    else open('notificationListScreen');
  },
  answeredLessonRequest: ({ lesson_request: lessonRequest }, viewer) =>
    openTeacher(lessonRequest && { teachId: lessonRequest.teach_profile_id, lessonRequest }, viewer),
  freeTeacher: ({ meet_id: meetId, from_user: fromUser }, viewer) => {
    // A meet that has begun isn't in its teacher's calendar any more.
    if (meetId && !viewer.isTeacher) return getMeetDetailForModal({ meetId });
    openTeacher(fromUser && { teachId: fromUser.teachId, popToBook: true }, viewer);
  },
  endorsement: ({ endorsement_id }) =>
    endorsement_id ? open('openedReviewScreen', { eId: endorsement_id }) : openUnlessThere('notificationListScreen'),
  chat: () => (isOn('chatScreen', 'chatListScreen', 'videoCallChatScreen') ? getChatRoom() : open('chatListScreen')),
};

/** Opens what a notification is about and marks it as read. */
export const launchNotificationScreen =
  (record: Notification): Thunk =>
  (dispatch, getState) => {
    if (record.id && !Number(record.read_status))
      void dispatch(changeNotificationReadStatus({ notificationId: record.id }));
    const state = getState();
    const type = notificationType(record.notification_type_id);
    const work = type && launches[type]?.(record, { isTeacher: isVMXTeacher(state), userId: state.user.user.id });
    if (work) dispatch(work);
  };
