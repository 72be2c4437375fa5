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

const ask: Record<RoomMode, (lesson: Lesson) => ReturnType<typeof api.getLessonSessionRoomIdV2>> = {
  call: api.getLessonSessionRoomIdV2,
  secondCamera: lesson => api.getLessonSessionRoomIdV2({ ...lesson, isSilentMode: true }),
  spectator: api.getParentLessonSessionRoomId,
  smartboard: lesson => api.getLessonSessionRoomIdV2({ ...lesson, startSmartboardOnly: true }),
};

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

export const enterLesson = (lesson: Lesson, mode: RoomMode = 'call', { isViewSmartboardOnly = false } = {}) =>
  alone(async dispatch => {
    const bookingSlotId = 'bookingSlotId' in lesson ? lesson.bookingSlotId : null;
    await dispatch(find(ask[mode](lesson), bookingSlotId));
    if (mode === 'smartboard')
      open('liveLessonRoomScreen', { bookingSlotId, isSmartboardOnly: true, isViewSmartboardOnly });
    else await dispatch(openCall(() => enterGroup('ongoingLesson', { bookingSlotId })));
    return null;
  });

type Ways = { startSmartboardOnly?: boolean; isSilentMode?: boolean; isViewSmartboardOnly?: boolean };

// No screen uses these two names: they say how somebody comes by a mode.
export const getRoomIdV2 = ({ startSmartboardOnly, isSilentMode, isViewSmartboardOnly, ...lesson }: Lesson & Ways) =>
  enterLesson(lesson, startSmartboardOnly ? 'smartboard' : isSilentMode ? 'secondCamera' : 'call', {
    isViewSmartboardOnly,
  });
export const getParentRoomId = (lesson: Lesson) => enterLesson(lesson, 'spectator');

/** The older way, over the scene in front and without asking for what a call needs. No screen goes it. */
export const getRoomId = ({ bookingSlotId }: { bookingSlotId: number }) =>
  alone(async dispatch => {
    await dispatch(find(api.getLessonSessionRoomId({ bookingSlotId }), bookingSlotId));
    open('liveLessonRoomScreen', { bookingSlotId });
    return null;
  });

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
