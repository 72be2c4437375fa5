import * as api from '@/api/lessonSession';
import { downloadFile } from '@/api/downloadFile';
import { GivenUp, NoAnswer } from '@/api/failures';
import { settings } from '@/constants/settings';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { lessonSession } from '@/reducers/lessonSession';
import type { Thunk } from '@/store';
import type { Board } from '@/utils/board/boards';
import { annotationSocket } from '@/utils/board/annotationSocket';
import { readHistory, type BoardAction, type BoardRecord } from '@/utils/board/boardActions';
import { joinBoards } from '@/utils/board/joinBoards';
import { confirm } from '@/utils/confirm';
import { removeFile } from '@/utils/platform/files';
import type { PickedFile } from '@/utils/platform/pickTypes';
import { connectSocket } from '@/utils/platform/socket';
import { describe, load, orNull, request, wait } from '@/actions/request';
import { carry, renewToken } from '@/actions/transfer';
import { receiveGift } from './gift';
import { unsentActions } from './unsentActions';

const { changeBoards, resetAnnotationSessionsState, updateAnnotationSessionState } = lessonSession.actions;

type Room = {
  url: string;
  roomId: string;
  history: 'serverresume' | 'serverresumeall';
  /** Somebody else has added a board. */
  onNewBoard?: () => void;
};

let room: ReturnType<typeof joinBoards> | undefined;
let leaveRoom = () => {};

/** Goes into a room, and out of the one before. */
const connect =
  ({ url, roomId, history, onNewBoard = () => {} }: Room): Thunk =>
  (dispatch, getState) => {
    leaveRoom();
    const socket = connectSocket(url || settings.annotationUrl, { transports: ['websocket'], beginsSlowly: true });
    const userId = getState().user.user.id;
    const unsent = unsentActions(roomId, userId);
    const joined = joinBoards({
      socket,
      roomId,
      history,
      userId,
      unsent,
      getBoards: () => getState().lessonSession,
      changeBoards: actions => dispatch(changeBoards(actions)),
    });
    room = annotationSocket.current = joined;
    unsent.read().then(actions => {
      if (room === joined && actions.length) joined.resume(actions);
    }, orNull);
    socket.on('client4', onNewBoard);
    socket.on('newEvent', event => dispatch(receiveGift(event)));
    leaveRoom = () => {
      if (room !== joined) return;
      joined.leave();
      room = undefined;
      annotationSocket.current = null;
      for (const { photoUrl } of Object.values(getState().lessonSession.annotationSessions))
        if (photoUrl) removeFile(photoUrl).catch(orNull);
      dispatch(resetAnnotationSessionsState());
    };
  };

/** The rooms that scenes stand for, the one in front last. */
const visits: Room[] = [];

/** Shares the boards of a call's room, and brings its gifts, until the answer leaves it. Then the one below it is open again. */
export const enterRoom =
  (visit: Room): Thunk<() => void> =>
  dispatch => {
    visits.push(visit);
    dispatch(connect(visit));
    return () => {
      const isInFront = visits.at(-1) === visit;
      visits.splice(visits.indexOf(visit), 1);
      if (!isInFront) return;
      leaveRoom();
      const below = visits.at(-1);
      if (below) dispatch(connect(below));
    };
  };

export const isRoomComing = () => room?.isComing() ?? false;

/** What the canvas of a board paints and draws on. */
export const drawingOf = (subSessionId: string) => room!.drawingOf(subSessionId);
export const refreshBoard = (subSessionId: string) => room?.refresh(subSessionId);

/** Without a picture it is a blank page. */
export const addBoard = (subSessionId: string, fileUrl: string | null) =>
  room?.act('image', { subSessionId, fileUrl, noPhoto: fileUrl ? undefined : true });
export const arrangeBoards = (order: string[]) => room?.act('arrange_sub_session', { subSessionId: null, order });

/** Takes the tab of a closed board away. */
export const leaveBoard = (subSessionId: string) =>
  updateAnnotationSessionState({ subSessionId, prop: 'state', value: 'gone' });

/** Closes a board for everybody. If somebody else has since the user was asked, whether to save it is asked next. */
export const closeBoard =
  (subSessionId: string, stateWhenAsked: Board['state']): Thunk =>
  (dispatch, getState) => {
    if (getState().lessonSession.annotationSessions[subSessionId]?.state !== stateWhenAsked) return;
    room?.act('remove_sub', { subSessionId });
    dispatch(leaveBoard(subSessionId));
  };

/** Fetches the picture under a board. Answers whether it is here. */
export const loadBackground = (subSessionId: string) =>
  load(async (dispatch, getState) => {
    const addressOf = () => getState().lessonSession.annotationSessions[subSessionId]?.remoteUrl;
    const url = addressOf();
    // The board's name comes from others, and may not lead to another folder.
    const value = await downloadFile({ url, type: 'photo', name: subSessionId.replace(/[^\w-]/g, '_') });
    if (addressOf() === url) dispatch(updateAnnotationSessionState({ subSessionId, prop: 'photoUrl', value }));
  });

/** Whose boards they are: a lesson's or a call's by its room, a meet's by its id. */
type BoardsOf = { roomId: string } | { meetId: number };
type NewBoard = { session_id: string; fileUrl: string | null };

const askToRetry = (error: unknown) =>
  new Promise<boolean>(answer => {
    const text = error instanceof NoAnswer ? messages.oopsYourInternetHasGoneToOuterSpace : messages.somethingWrong;
    confirm(labels.error, text, () => answer(true), {
      yes: labels.retry,
      no: labels.cancel,
      onNo: () => answer(false),
    });
  });

/** Shares the boards that the server makes. Gives the last one's id, or nothing if the user gave up. */
const addNewBoards =
  (make: Thunk<Promise<NewBoard[]>>): Thunk<Promise<string | undefined>> =>
  async dispatch => {
    const here = room;
    while (here && here === room) {
      try {
        const boards = await dispatch(make);
        if (here !== room) return;
        for (const { session_id, fileUrl } of boards) addBoard(session_id, fileUrl);
        return boards.at(-1)?.session_id;
      } catch (error) {
        console.warn('no new board:', describe(error));
        if (error instanceof GivenUp || !(await askToRetry(error))) return;
      }
    }
  };

export const addBlankPage = (of: BoardsOf) =>
  addNewBoards(async dispatch => {
    const { annotationSession } = await dispatch(wait(api.uploadNewSheetMusicForAnnotationSession(of)));
    return [{ session_id: annotationSession.session_id, fileUrl: null }];
  });

type Sheets = BoardsOf & { filePaths: { uri: string; mime?: string | null }[] };
const sendSheets =
  (sheets: Sheets): Thunk<Promise<NewBoard[]>> =>
  async dispatch => {
    await dispatch(renewToken());
    const { annotationSessions, statusCode = 200 } = await dispatch(
      carry(labels.uploading, transfer => api.uploadMultipleSheetMusicForAnnotationSession(sheets, transfer)),
    );
    if (statusCode !== 200 || !annotationSessions?.length) throw statusCode;
    return annotationSessions;
  };

/** Each picture, and each page of a PDF file, becomes a board. */
export const uploadSheets = (files: readonly PickedFile[], of: BoardsOf) =>
  addNewBoards(sendSheets({ ...of, filePaths: files.map(({ path, mime }) => ({ uri: path, mime })) }));

// No screen uses these names: what a server tells of the boards comes in by itself, and a new board is shared at once.

export const getSocket = () => room?.socket ?? null;
export { readHistory as getMappedActions };
export const addPendingActions = ({ event, data, subSessionId }: BoardAction & { subSessionId: string }) =>
  room?.hear(event, { ...data, subSessionId });
export const addGroupedPendingActions = (groups: Record<string, BoardAction[]>) =>
  room?.take(Object.values(groups).flat());
export const rearrangeTab = (arrangement: BoardRecord) => room?.hear('arrange_sub_session', arrangement);

export const removeAnnotationSession =
  ({ subSessionId }: { subSessionId: string }): Thunk =>
  (dispatch, getState) => {
    const { [subSessionId]: _, ...value } = getState().lessonSession.annotationSessions;
    dispatch(lessonSession.actions.updateLessonSessionState({ prop: 'annotationSessions', value }));
  };
export const uploadNewSheetMusic = (sheet: BoardsOf & { filePath?: string }) =>
  request(null, () => api.uploadNewSheetMusicForAnnotationSession(sheet));
export const uploadMultipleSheetMusic = (sheets: Sheets) => request(null, sendSheets(sheets));
