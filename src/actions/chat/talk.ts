import type { ChatAlert, NewChatMessage } from '@/api/chatEvents';
import { STRING } from '@/constants/values';
import { chat } from '@/reducers/chat';
import type { Thunk } from '@/store';
import { getChatServerUrl } from '@/store/selectors';
import { joinChat } from '@/utils/chat/joinChat';
import { talkIn, type Talks, type WaitingMessage } from '@/utils/chat/talks';
import { formatName } from '@/utils/people/names';
import { isAppInFront, onAppState } from '@/utils/platform/appState';
import { connectSocket } from '@/utils/platform/socket';
import { saveItem } from '@/utils/platform/storage';
import { makeid } from '@/utils/random';
import { orNull, untilSignOut } from '@/actions/request';
import { getChatRoom } from './rooms';

const { hearMessages, keepWaiting, updateChatState } = chat.actions;

/** How long a room that nobody looks at may take what waits for it while others wait too. */
const TURN = 30_000;

type Line = ReturnType<typeof joinChat> & { roomId: string; close: () => void };
/** The connection of the open room, and one for what waits to be sent elsewhere, as long as there is any. */
let line: Line | undefined;
let errand: Line | undefined;

type AlertListener = (alert: ChatAlert, isOwn: boolean) => void;
/** Hear the alerts of the open room. The account's own come from its other phones, and may come back to this one. */
const alertListeners = new Set<AlertListener>();
export const hearAlerts = (listener: AlertListener) => {
  alertListeners.add(listener);
  return () => void alertListeners.delete(listener);
};

const newestIn = (talks: Talks, roomId: string) => talkIn(talks, roomId).messages.at(-1)?.key;

/** The rooms in sight. One can appear before the last one is gone. */
const inSight: string[] = [];
/** While a room is in sight, and the app in front, what is said there counts as read. */
export function showChat(roomId: string) {
  inSight.push(roomId);
  line?.look();
  return () => void inSight.splice(inSight.indexOf(roomId), 1);
}

const connect =
  (roomId: string, isQuiet: boolean): Thunk =>
  (dispatch, getState) => {
    if (isQuiet || errand?.roomId === roomId) errand?.close();
    if (!isQuiet) line?.close();
    const { session } = getState().auth;
    const socket = connectSocket(getChatServerUrl(getState()));
    const joined = joinChat({
      socket,
      roomId,
      isQuiet,
      isSeen: () => !isQuiet && isAppInFront() && inSight.includes(roomId),
      userId: getState().user.user.id,
      // Nothing goes out under the account that signs in next.
      getToken: () => (getState().auth.session === session ? getState().auth.token : ''),
      getTalks: () => getState().chat,
      onMessages: (told, page) => {
        const before = getState().chat;
        dispatch(hearMessages({ roomId, told, page }));
        const { chat } = getState();
        if (before.waiting.length !== chat.waiting.length) dispatch(storeWaiting());
        // The list tells of the newest message, and of what was read.
        if (newestIn(before, roomId) !== newestIn(chat, roomId)) void dispatch(getChatRoom());
        // The room goes on with what it has heard, and may be closed only then.
        if (isQuiet) setTimeout(() => dispatch(sendWaiting()));
      },
      // Also after the app has closed it is looked for before it is sent again.
      onSent: message => {
        dispatch(keepWaiting(message));
        dispatch(storeWaiting());
      },
      onAlert: alert => {
        const isOwn = Number(alert.user.id) === getState().user.user.id;
        if (!isQuiet && String(alert.room_id) === roomId) for (const listener of alertListeners) listener(alert, isOwn);
      },
      onState: value => {
        if (!isQuiet) dispatch(updateChatState({ prop: 'line', value }));
      },
    });
    const forget = untilSignOut(() => close());
    const stopFollowing = onAppState(() => joined.look());
    const turn = isQuiet ? setInterval(() => dispatch(sendWaiting(roomId)), TURN) : undefined;
    const close = () => {
      forget();
      stopFollowing();
      clearInterval(turn);
      joined.stop();
      socket.off();
      // What was said last would be dropped with the connection. Until it has ended nobody else tells of what comes here.
      setTimeout(() => {
        socket.disconnect();
        if (!isQuiet && getState().auth.token) void dispatch(getChatRoom());
      }, 300);
      if (errand?.close === close) errand = undefined;
      if (line?.close !== close) return;
      line = undefined;
      dispatch(updateChatState({ prop: 'line', value: { isJoined: false, isLoading: false, isBroken: false } }));
    };
    const opened = { ...joined, roomId, close };
    if (isQuiet) errand = opened;
    else line = opened;
  };

/** The rooms that scenes stand for, the one in front last. */
const visits: { roomId: string }[] = [];

/** Opens a room, from which its messages come until the answer leaves it. Then the one below it is open again. */
export const enterChat =
  (roomId: string): Thunk<() => void> =>
  dispatch => {
    const visit = { roomId };
    visits.push(visit);
    dispatch(connect(roomId, false));
    dispatch(sendWaiting());
    return () => {
      const isInFront = visits.at(-1) === visit;
      visits.splice(visits.indexOf(visit), 1);
      // Signing out has closed it before.
      if (!isInFront || !line) return;
      const below = visits.at(-1);
      if (below) dispatch(connect(below.roomId, false));
      else line.close();
      dispatch(sendWaiting());
      // What was unread has been read.
      void dispatch(getChatRoom());
    };
  };

export const loadOlder = () => line?.loadOlder();

/** Tells the open room something that counts only now. */
export const sendAlert =
  (kind: ChatAlert['msg_type_id']): Thunk =>
  (_, getState) => {
    const { id, firstName, lastName, avatarUrl = null } = getState().user.user;
    const user = { id, name: formatName(firstName, lastName), avatar: avatarUrl };
    if (line) line.alert({ room_id: line.roomId, user, msg_type_id: kind, message: kind });
  };

/** Writes into a room. Without a connection the message waits for one, also while the app is closed. */
export const say =
  (roomId: string, words: Omit<NewChatMessage, 'room_id' | 'user_id'>): Thunk =>
  (dispatch, getState) => {
    const message: WaitingMessage = {
      ...words,
      room_id: roomId,
      user_id: getState().user.user.id,
      key: makeid() + makeid(),
      writtenAt: Date.now(),
    };
    dispatch(keepWaiting(message));
    dispatch(storeWaiting());
    const taker = [line, errand].find(each => each?.roomId === roomId);
    if (taker) taker.send(message);
    else dispatch(sendWaiting());
  };

const storeWaiting = (): Thunk => (_, getState) => {
  saveItem(STRING.AS_KEY.MSG, JSON.stringify(getState().chat.waiting)).catch(orNull);
};

/** Sends what was written in rooms that aren't open now. A room that doesn't take it lets the next one have its turn. */
export const sendWaiting =
  (stuck?: string): Thunk =>
  (dispatch, getState) => {
    const { auth, chat, user } = getState();
    // The open room takes its own.
    const isElsewhere = ({ user_id, room_id }: WaitingMessage) => user_id === user.user.id && room_id !== line?.roomId;
    const own = auth.token ? chat.waiting.filter(isElsewhere) : [];
    // It comes back in a moment. Looked for later, it would count the room as read.
    if (!stuck && errand?.isSending()) return;
    // What may have arrived has to be waited for. What was never sent hasn't.
    const unsent = own.filter(({ sentAfter }) => sentAfter === undefined);
    const rooms = [...new Set([...unsent, ...own].map(({ room_id }) => room_id))];
    if (!stuck && (unsent.length ? unsent : own).some(({ room_id }) => room_id === errand?.roomId)) return;
    const next = rooms[(rooms.indexOf(stuck ?? '') + 1) % rooms.length];
    if (!next) errand?.close();
    else if (errand?.roomId !== next) dispatch(connect(next, true));
  };
