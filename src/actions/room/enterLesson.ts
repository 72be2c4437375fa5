import * as api from '@/api/lessonSession';
import type { ImmediateLesson } from '@/api/lesson';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { lessonSession, noRoom } from '@/reducers/lessonSession';
import type { Thunk } from '@/store';
import { enterGroup, open } from '@/utils/navigation';
import { getLessonBookingSlotDetails } from '@/actions/lesson/lesson';
import { refreshMeetLists } from '@/actions/lesson/meetLists';
import { load, wait } from '@/actions/request';
import { alone, endWith } from '@/actions/results';
import { openCall, withSettings, type RoomMode } from './openCall';
import { tellVisit } from './tellVisit';

export const { resetLessonRoomInfoState } = lessonSession.actions;
export const keepRoom = (room: api.LessonRoom) =>
  lessonSession.actions.updateLessonSessionState({ prop: 'lessonRoomInfo', value: withSettings(room, noRoom) });

/** One that was booked, or else one that its teacher has begun. */
type Lesson = { bookingSlotId: number } | { lessonSessionId: number };

const reasonFor = (refusal: unknown) =>
  refusal === 304
    ? messages.itsTooEarlyToEnterLessonRoom
    : refusal === 305
      ? messages.lessonTimeEndedUnableToEnterRoom
      : messages.unableToEnterLessonRoom;

/** Shows the lesson as it now stands at the server. */
const renew =
  (id?: number | null): Thunk =>
  dispatch => {
    if (id) void dispatch(getLessonBookingSlotDetails({ id }));
    dispatch(refreshMeetLists());
  };

/** Waits for the room of a lesson, and keeps it. */
const find =
  (room: ReturnType<typeof api.getLessonSessionRoomId>, bookingSlotId: number | null): Thunk<Promise<void>> =>
  async dispatch => {
    const { lessonSession } = await dispatch(wait(room)).catch(refusal => {
      dispatch(renew(bookingSlotId));
      return endWith(labels.enterLessonRoom, reasonFor)(refusal);
    });
    dispatch(keepRoom(lessonSession));
  };

type Opening = { startVideoCall?: boolean; startSmartboardOnly?: boolean; isViewSmartboardOnly?: boolean };

/** Asks for a lesson's room and opens the call or its boards alone, if one of them is wanted. */
const enterBy =
  <Entry extends Lesson & Opening>(ask: (entry: Entry) => ReturnType<typeof api.getLessonSessionRoomIdV2>) =>
  (entry: Entry) =>
    alone(async dispatch => {
      const { startVideoCall, startSmartboardOnly, isViewSmartboardOnly = false } = entry;
      const bookingSlotId = 'bookingSlotId' in entry ? entry.bookingSlotId : null;
      await dispatch(find(ask(entry), bookingSlotId));
      if (startVideoCall) await dispatch(openCall(() => enterGroup('ongoingLesson', { bookingSlotId })));
      else if (startSmartboardOnly)
        open('liveLessonRoomScreen', { bookingSlotId, isSmartboardOnly: true, isViewSmartboardOnly });
      return null;
    });
export const getRoomIdV2 = enterBy<Lesson & Opening & { isSilentMode?: boolean }>(api.getLessonSessionRoomIdV2);
/** For a parent, who watches. */
export const getParentRoomId = enterBy<Lesson & Opening>(api.getParentLessonSessionRoomId);

export function enterLesson(lesson: Lesson, mode: RoomMode = 'call', { isViewSmartboardOnly = false } = {}) {
  if (mode === 'smartboard') return getRoomIdV2({ ...lesson, startSmartboardOnly: true, isViewSmartboardOnly });
  const call = { ...lesson, startVideoCall: true };
  return mode === 'spectator' ? getParentRoomId(call) : getRoomIdV2({ ...call, isSilentMode: mode === 'secondCamera' });
}

/** Enters the lesson that a teacher has just begun. */
export const enterImmediateRoom =
  ({ slot, lessonSession: room }: Pick<ImmediateLesson, 'slot' | 'lessonSession'>): Thunk<Promise<void>> =>
  dispatch => {
    dispatch(keepRoom(room));
    return dispatch(openCall(() => enterGroup('ongoingLesson', { bookingSlotId: null, slotId: slot.id })));
  };

/** Tells the server when somebody comes and goes. */
const log =
  (send: typeof api.enterLessonRoom) =>
  ({ roomId, bookingSlotId }: { roomId: string; bookingSlotId?: number | null }) =>
    load(async (dispatch, getState) => {
      const {
        id,
        jitsi_server_url: serverUrl,
        annot_server_url: annotServerUrl,
      } = getState().lessonSession.lessonRoomInfo;
      // Whoever has signed out meanwhile can't tell any more.
      if (id === '') return;
      await dispatch(tellVisit(() => send({ roomId, serverUrl, annotServerUrl }))).finally(
        () => bookingSlotId && dispatch(renew(bookingSlotId)),
      );
    });
export const enterLessonSession = log(api.enterLessonRoom);
export const exitLessonSession = log(api.exitLessonRoom);

/** The older way, over the scene in front and without asking for what a call needs. No screen goes it. */
export const getRoomId = ({ bookingSlotId, startVideoCall }: { bookingSlotId: number; startVideoCall?: boolean }) =>
  alone(async dispatch => {
    await dispatch(find(api.getLessonSessionRoomId({ bookingSlotId }), bookingSlotId));
    if (startVideoCall) open('liveLessonRoomScreen', { bookingSlotId });
    return null;
  });
