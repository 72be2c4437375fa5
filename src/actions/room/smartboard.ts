import { lessonSession } from '@/reducers/lessonSession';
import type { Thunk } from '@/store';
import { annotationSocket } from '@/utils/board/annotationSocket';
import { joinBoards } from '@/utils/board/joinBoards';
import { connectSocket } from '@/utils/platform/socket';

const { changeBoards, resetAnnotationSessionsState, updateAnnotationSessionState } = lessonSession.actions;

type Room = { url: string; roomId: string; history: 'serverresume' | 'serverresumeall' };

let room: ReturnType<typeof joinBoards> | undefined;

/** Shares the boards of a call's room. The answer leaves it. */
export const enterRoom =
  ({ url, roomId, history }: Room): Thunk<() => void> =>
  (dispatch, getState) => {
    const socket = connectSocket(url);
    annotationSocket.current = socket;
    room = joinBoards({
      socket,
      roomId,
      history,
      userId: getState().user.user.id,
      getBoards: () => getState().lessonSession,
      changeBoards: actions => dispatch(changeBoards(actions)),
    });
    return () => {
      socket.disconnect();
      // A scene may go after the next one has come.
      if (annotationSocket.current !== socket) return;
      annotationSocket.current = null;
      dispatch(resetAnnotationSessionsState());
    };
  };

/** What the canvas of a board paints and draws on. */
export const drawingOf = (subSessionId: string) => room!.drawingOf(subSessionId);
export const refreshBoard = (subSessionId: string) => room!.refresh(subSessionId);

/** Without a picture it is a blank page. */
export const addBoard = (subSessionId: string, fileUrl: string | null) =>
  room!.act('image', { subSessionId, fileUrl, noPhoto: fileUrl ? undefined : true });
export const arrangeBoards = (order: string[]) => room!.act('arrange_sub_session', { subSessionId: null, order });

/** Takes the tab of a closed board away. */
export const leaveBoard = (subSessionId: string) =>
  updateAnnotationSessionState({ subSessionId, prop: 'state', value: 'gone' });

/** Closes a board for everybody. */
export const closeBoard =
  (subSessionId: string): Thunk =>
  dispatch => {
    room!.act('remove_sub', { subSessionId });
    dispatch(leaveBoard(subSessionId));
  };
