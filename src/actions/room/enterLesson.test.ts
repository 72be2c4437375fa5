import { connect } from '@/api/endpoint';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { store } from '@/store';
import { currentGroup, enterGroup, navigation, startNavigation } from '@/utils/navigation';
import { alert } from '@/utils/platform/alert';
import { requestPrerequiredVideoChatRoomPermissions as askForDevices } from '@/utils/platform/permissions';
import { enterLesson, getRoomIdV2, resetLessonRoomInfoState } from './enterLesson';
import { enterMeet } from './enterMeet';
import type { RoomMode } from './openCall';

jest.mock('@/utils/platform/alert', () => ({ alert: jest.fn() }));
jest.mock('@/utils/platform/permissions', () => ({ requestPrerequiredVideoChatRoomPermissions: jest.fn() }));

const roomOf = () => store.getState().lessonSession.lessonRoomInfo.room_id;
const asked: string[] = [];

/** What the server and then the phone say to somebody who wants to enter. */
async function enter(refusal: number | null, isAllowed = true, mode?: RoomMode) {
  jest.mocked(askForDevices).mockResolvedValue(isAllowed);
  connect(async ({ path }) => {
    asked.push(path);
    if (!path.startsWith('v2/room-id')) return Promise.reject(404);
    return refusal ? Promise.reject(refusal) : { lessonSession: { id: 5, room_id: 'lesson-7' } };
  });
  await store.dispatch(enterLesson({ bookingSlotId: 7 }, mode));
}

beforeEach(() => {
  jest.clearAllMocks();
  jest.spyOn(console, 'warn').mockImplementation();
  jest.spyOn(navigation, 'dispatch').mockImplementation();
  asked.length = 0;
  startNavigation(() => true);
  enterGroup('loggedInCandidate');
  store.dispatch(resetLessonRoomInfoState());
});

test.each([
  [304, messages.itsTooEarlyToEnterLessonRoom],
  [305, messages.lessonTimeEndedUnableToEnterRoom],
  [404, messages.unableToEnterLessonRoom],
])('a room that is refused with %s stays closed, and the lesson is loaded anew', async (refusal, text) => {
  await enter(refusal);
  expect(alert).toHaveBeenCalledWith(labels.enterLessonRoom, text);
  expect({ group: currentGroup(), room: roomOf() }).toEqual({ group: 'loggedInCandidate', room: '' });
  expect(asked).toContain('learn-profile/booking-slot/{id}');
});

test('a room that tells neither settings nor a limit of boards gets the usual ones', async () => {
  await enter(null);
  const usual = { jitsi_config_param_string: '' };
  expect(store.getState().lessonSession.lessonRoomInfo).toMatchObject({ ...usual, maxSmartboardTab: 20 });
  const bare = { meet_id: 7, room_id: 'meet-7', jitsi_config_param_string: null };
  connect(async () => ({ meetConfig: bare }));
  await store.dispatch(enterMeet({ meetId: 7 }));
  expect(store.getState().meet.meetConfig).toMatchObject({ ...bare, ...usual, maxSmartboardTab: 9 });
});

test('a call opens only with camera and microphone, its boards alone without asking for them', async () => {
  await enter(null, false);
  expect(alert).toHaveBeenCalledWith(labels.permission, expect.anything(), expect.anything());
  expect(currentGroup()).toBe('loggedInCandidate');

  await enter(null, true);
  expect({ group: currentGroup(), room: roomOf() }).toEqual({ group: 'ongoingLesson', room: 'lesson-7' });

  enterGroup('loggedInCandidate');
  jest.mocked(askForDevices).mockClear();
  await enter(null, false, 'smartboard');
  expect(askForDevices).not.toHaveBeenCalled();
  expect(navigation.dispatch).toHaveBeenLastCalledWith(
    expect.objectContaining({ payload: expect.objectContaining({ name: 'liveLessonRoomScreen' }) }),
  );
});

test('a room that is only asked for is kept and stays closed', async () => {
  await enter(null);
  enterGroup('loggedInCandidate');
  store.dispatch(resetLessonRoomInfoState());
  await store.dispatch(getRoomIdV2({ lessonSessionId: 5 }));
  expect({ group: currentGroup(), room: roomOf() }).toEqual({ group: 'loggedInCandidate', room: 'lesson-7' });
});
