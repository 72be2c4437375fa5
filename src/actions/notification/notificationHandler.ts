import type { NotificationRecord } from '@/reducers/common';
import type { Thunk } from '@/store';
import { currentScene, refresh, type SceneKey } from '@/utils/navigation';
import { notificationType, type NotificationType } from '@/utils/notifications';
import { getChatRoom } from '@/actions/chat/rooms';
import { getFundBalance, getFundTxnHistoryListByPage, getRecentTxnList } from '@/actions/wallet/fund';
import { refreshMeetLists } from '@/actions/lesson/meetLists';
import { refreshSchools } from '@/actions/school/profile';
import { heldIn } from '@/actions/pages';
import { renewNotifications } from './notification';

type Concern = {
  /** The notification is about this if it names one of them. */
  names: (keyof NotificationRecord)[];
  /** … or, where it names nothing, if it is of this type. */
  type?: NotificationType;
  /** Loads what has changed. */
  lists: (() => Thunk<unknown>)[];
  /** These show it too. */
  scenes?: SceneKey[];
};

const concerns: Concern[] = [
  {
    names: ['booking_id', 'booking_slot_id', 'booking_slot_change_request_id', 'lesson_request_id'],
    lists: [refreshMeetLists],
    scenes: [
      'teacherLessonBookingDetailScreen',
      'studentLessonBookingDetailScreen',
      'bookingSlotChangeRequestListScreen',
      'selectLessonTypeScreen',
    ],
  },
  {
    names: ['fund_txn_id'],
    lists: [
      getFundBalance,
      getRecentTxnList,
      () => getFundTxnHistoryListByPage({ page: heldIn('fundTransactionListScreen') }),
    ],
  },
  { names: ['organisation_id'], lists: [refreshSchools], scenes: ['schoolPendingMembershipListScreen'] },
  { names: ['chat_room'], lists: [getChatRoom] },
  {
    names: ['meet_id', 'meet_schedule_id'],
    type: 'freeTeacher',
    lists: [refreshMeetLists],
    scenes: ['scheduledMeetDetailScreen', 'immediateMeetScreen', 'meetChangeRequestListScreen', 'meetRoomScreen'],
  },
];

/** Brings up to date what the user sees of the things that a notification is about. */
export const refreshForNotification =
  (record: NotificationRecord): Thunk =>
  (dispatch, getState) => {
    if (!getState().common.isLoggedInScreen) return;
    void dispatch(renewNotifications());
    const recordType = notificationType(record.notification_type_id);
    const concern = concerns.find(
      ({ names, type }) => names.some(name => record[name]) || (type && type === recordType),
    );
    if (concern) dispatch(refreshFor(concern));
  };

/** The same where the push doesn't tell what it is about. */
export const refreshForEverything = (): Thunk => (dispatch, getState) => {
  if (getState().common.isLoggedInScreen) dispatch(refreshFor(...concerns));
};

const refreshFor =
  (...those: Concern[]): Thunk =>
  dispatch => {
    // What several of them name loads once.
    new Set(those.flatMap(({ lists }) => lists)).forEach(load => void dispatch(load()));
    const scene = currentScene();
    if (scene && those.some(({ scenes }) => scenes?.includes(scene))) refresh();
  };

// No screen uses these names: what takes the pushes in calls them by what they do.
export {
  refreshForNotification as actionOnReceivedNotification,
  refreshForEverything as actionOnReceivedGetuiNotification,
};
