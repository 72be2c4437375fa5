import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { UnknownAction } from '@reduxjs/toolkit';
import { act, render } from '@testing-library/react';
import { connect } from '@/api/endpoint';
import { GivenUp, NoAnswer } from '@/api/failures';
import { settings } from '@/constants/settings';
import { user } from '@/reducers/user';
import { store, type Thunk } from '@/store';
import { back, enterGroup, navigation, open, startNavigation, type GroupKey, type SceneKey } from '@/utils/navigation';
import { addWindow } from '@/utils/openWindows';
import { notificationTypeId } from '@/utils/notifications';
import { updateCommonStates } from '@/actions/common';
import { endSession } from '@/actions/request';
import { launchNotificationScreen } from '@/actions/notification/launchNotificationScreen';
import { launchWaiting, takeLink, takeNotification } from './launcher';
import { refreshForNotification } from '@/actions/notification/notificationHandler';

const scenes = [
  'splashScreen',
  'loginScreen',
  'landingScreen',
  'videoCallChatScreen',
  'videoRecorderScreen',
  'resetPasswordTokenScreen',
  'profilePreviewScreen',
  'watchVideoByDeepLinkScreen',
  'schoolProfilePreviewScreen',
  'walletSummaryScreen',
  'notificationListScreen',
  'teacherLessonBookingListScreen',
  'studentLessonBookingDetailScreen',
  'teacherLessonBookingDetailScreen',
  'bookingSlotChangeRequestListScreen',
  'scheduledMeetDetailScreen',
  'schoolAdminProfileScreen',
  'schoolPendingMembershipListScreen',
  'createMeetScheduleScreen',
] as const satisfies SceneKey[];

const Stack = createNativeStackNavigator();
const Empty = () => null;

const paths: string[] = [];
const dispatch = (...actions: (Thunk | UnknownAction)[]) =>
  act(() => actions.forEach(action => store.dispatch(action as Thunk)));
const go = (group: GroupKey) => act(() => enterGroup(group, {} as never));
/** What lies over the first scene of the group. */
const opened = () =>
  navigation
    .getRootState()!
    .routes.slice(1)
    .map(({ name, params }) => [name, params]);
const settle = (time = 500) => act(() => jest.advanceTimersByTimeAsync(time));

beforeEach(async () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation();
  paths.length = 0;
  connect(async (_, path) => {
    paths.push(path);
    return { oid: 7 };
  });
  // Teachers have no scene for a student's bookings.
  startNavigation((group, key) => !(group === 'loggedInTeacher' && key === 'studentLessonBookingDetailScreen'));
  render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        {scenes.map(key => (
          <Stack.Screen key={key} name={key} component={Empty} />
        ))}
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await settle(0);
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

const site = settings.webUrl;

test.each([
  [`${site}video/a%2Fb`, ['watchVideoByDeepLinkScreen', { videoCode: 'a/b' }]],
  [
    'lumarisapp://applink/t/abcdefghij?x=1',
    ['profilePreviewScreen', { tidHashed: 'abcdefgh', shouldPromptAddRelation: true }],
  ],
  [`${site}s/abc#top`, ['profilePreviewScreen', { lidHashed: 'abc', shouldPromptAddRelation: true }]],
  [`${site}exr/0f-1`, ['profilePreviewScreen', { exploredReferralUuid: '0f-1' }]],
  [`${site}school/abcdefghij`, ['schoolProfilePreviewScreen', { orgId: 7 }]],
  [`${site}t/`, undefined],
  [`${site}unknown/abc`, undefined],
  ['lumarisapp://applink/constructor/abc', undefined],
  ['https://evil.example/t/abc', undefined],
])('the link %s', async (url, scene) => {
  go('loggedInCandidate');
  dispatch(takeLink(url));
  await settle(0);
  expect(opened()).toEqual(scene ? [scene] : []);
});

test('an invitation to a meet goes to the server with all its fields', async () => {
  go('loggedInCandidate');
  dispatch(takeLink(`${site}invite/meet?u=abcd1234&s=1`));
  await settle(0);
  expect(paths).toEqual(['invitation/meet?u=abcd1234&s=1']);
});

const lessonRequest = { id: 1, teach_profile_id: 5 } as never;

test.each([
  [
    'loggedInCandidate',
    { notification_type_id: notificationTypeId('studentBooking'), booking_slot_id: 8 },
    [['studentLessonBookingDetailScreen', { id: 8 }]],
  ],
  [
    'loggedInCandidate',
    { notification_type_id: notificationTypeId('booking'), meet_id: 9 },
    [['scheduledMeetDetailScreen', { meetId: 9 }]],
  ],
  [
    'loggedInCandidate',
    { notification_type_id: notificationTypeId('answeredLessonRequest'), lesson_request: lessonRequest },
    [['profilePreviewScreen', { teachId: 5, lessonRequest }]],
  ],
  [
    'loggedInCandidate',
    { notification_type_id: notificationTypeId('answeredLessonRequest') },
    [['notificationListScreen', undefined]],
  ],
  ['loggedInCandidate', { notification_type_id: notificationTypeId('lessonRequest') }, []],
  [
    'loggedInTeacher',
    { notification_type_id: notificationTypeId('hostedMeet') },
    [['teacherLessonBookingListScreen', undefined]],
  ],
  [
    'loggedInTeacher',
    { notification_type_id: notificationTypeId('newTime'), booking_slot_id: 2, booking_slot_change_request_id: 3 },
    [['teacherLessonBookingDetailScreen', { id: 2, bookingSlotChangeRequestId: 3 }]],
  ],
  [
    'loggedInTeacher',
    { notification_type_id: notificationTypeId('schoolApplicants'), organisation_id: 3 },
    [
      ['schoolAdminProfileScreen', { orgId: 3 }],
      ['schoolPendingMembershipListScreen', { organisationId: 3 }],
    ],
  ],
  ['loggedInTeacher', { notification_type_id: notificationTypeId('announcement') }, []],
] as const)('in %s the notification %j', async (group, record, expected) => {
  dispatch(
    user.actions.updateUserState({ prop: 'vmxRole', value: group === 'loggedInTeacher' ? 'Teacher' : 'Student' }),
  );
  go(group);
  dispatch(launchNotificationScreen(record));
  expect(opened()).toEqual(expected);
});

describe('a notification takes the place of the lesson that shows', () => {
  const list = 'teacherLessonBookingListScreen';
  const lesson = 'teacherLessonBookingDetailScreen';
  const times = 'bookingSlotChangeRequestListScreen';
  test.each([
    ['newTime', [list, lesson], [list, lesson]],
    ['newTime', [list, lesson, times], [list, lesson]],
    ['newTime', [list, lesson, times, lesson], [list, lesson]],
    ['booking', [list, lesson, times], [lesson]],
    ['teacherBooking', [list, lesson], [lesson]],
    // What is said about a lesson leaves the requests where they are.
    ['teacherBooking', [list, lesson, times], [list, lesson, times, lesson]],
    // Nothing gives way to what can't be shown.
    ['studentBooking', [list, lesson], [list, lesson]],
  ] as const)('%s over %j', (type, before, after) => {
    dispatch(user.actions.updateUserState({ prop: 'vmxRole', value: 'Teacher' }));
    go('loggedInTeacher');
    act(() => before.forEach(key => open(key, undefined as never)));
    const record = { booking_slot_id: 2, booking_slot_change_request_id: 3 };
    dispatch(launchNotificationScreen({ ...record, notification_type_id: notificationTypeId(type) }));
    expect(opened().map(([name]) => name)).toEqual(after);
  });
});

test('only what opens something closes the window that is open', () => {
  const close = jest.fn();
  const remove = addWindow(close);
  go('loggedInCandidate');
  dispatch(takeNotification({ notification_type_id: notificationTypeId('announcement') }), takeLink(`${site}start`));
  expect(close).not.toHaveBeenCalled();
  dispatch(takeNotification({ notification_type_id: notificationTypeId('wallet') }));
  expect(close).toHaveBeenCalledTimes(1);
  remove();
});

test('what comes too early or during a call opens on the landing screen, once and one at a time', async () => {
  const land = async (group: GroupKey) => {
    go(group);
    const found = [store.dispatch(launchWaiting()), store.dispatch(launchWaiting())];
    await settle();
    return [found, opened().map(([name]) => name)];
  };
  const { wechatAppId } = settings;
  dispatch(
    takeLink(`${site}t/abc`),
    takeLink(`${wechatAppId}://oauth`),
    takeLink(`${site}${wechatAppId}/oauth?code=1`),
  );
  expect(await land('preLoggedIn')).toEqual([[false, false], []]);
  expect(await land('loggedInCandidate')).toEqual([[true, false], ['profilePreviewScreen']]);

  go('videoChat');
  dispatch(takeNotification({ notification_type_id: notificationTypeId('wallet') }), takeLink(`${site}r/1`));
  expect(opened()).toEqual([]);
  go('loggedInCandidate');
  store.dispatch(launchWaiting());
  go('videoChat');
  await settle();
  expect(opened()).toEqual([]);
  go('loggedInCandidate');
  store.dispatch(launchWaiting());
  await settle();
  expect(opened()).toEqual([['profilePreviewScreen', { referralUuid: '1' }]]);
  expect(await land('loggedInCandidate')).toEqual([[true, false], ['walletSummaryScreen']]);
});

test.each([
  ['has got no answer waits, but only for the same person', new NoAnswer('no connection'), true],
  ['is refused is over', 404, false],
  ['is given up is over', new GivenUp(), false],
])('a link to a school that %s', async (_, failure, isKept) => {
  const link = `${site}school/abc`;
  dispatch(takeLink(link));
  connect(() => Promise.reject(failure));
  go('loggedInCandidate');
  store.dispatch(launchWaiting());
  await settle();
  expect(store.getState().common.unExecutedDeepLink).toBe(isKept ? link : '');
  dispatch(endSession());
  expect(store.getState().common.unExecutedDeepLink).toBe('');
});

test('nothing leads away from the camera until it is closed', async () => {
  go('loggedInCandidate');
  act(() => open('videoRecorderScreen'));
  dispatch(takeNotification({ notification_type_id: notificationTypeId('wallet') }));
  expect(opened()).toEqual([['videoRecorderScreen', undefined]]);
  act(back);
  store.dispatch(launchWaiting());
  await settle();
  expect(opened()).toEqual([['walletSummaryScreen', undefined]]);
});

test('a reset link leads to the new password from everywhere', async () => {
  const link = `${site}password/reset/secret`;
  const goal = [['resetPasswordTokenScreen', { token: 'secret' }]];
  dispatch(takeLink(link));
  expect(opened()).toEqual([]);
  go('preLoggedIn');
  store.dispatch(launchWaiting());
  await settle();
  expect(opened()).toEqual(goal);

  dispatch(takeLink(link));
  expect(opened()).toEqual(goal);

  go('loggedInCandidate');
  dispatch(takeLink(link));
  await settle(0);
  expect(navigation.getCurrentRoute()?.name).toBe('loginScreen');
  store.dispatch(launchWaiting());
  await settle();
  expect(opened()).toEqual(goal);
});

test('a push reloads what it is about, for a signed-in user only', async () => {
  const push = { notification_type_id: notificationTypeId('wallet'), fund_txn_id: 4, meet_id: 1 };
  dispatch(updateCommonStates({ prop: 'isLoggedInScreen', value: false }), refreshForNotification(push));
  expect(paths).toEqual([]);
  dispatch(updateCommonStates({ prop: 'isLoggedInScreen', value: true }), refreshForNotification(push));
  expect(paths).toEqual(['notifications?page=1', 'fund', 'fund-txns/recent', 'fund-txns?page=1']);
});
