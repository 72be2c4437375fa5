import type { ChatAlert, ChatMessage, FromChatServer, ToChatServer } from '@/api/chatEvents';
import type { Socket } from '@/utils/platform/socket';
import { idOf, talkIn, waitingIn, type Page, type Talks, type WaitingMessage } from './talks';

type Options = {
  socket: Pick<Socket<FromChatServer, ToChatServer>, 'emit' | 'on'>;
  roomId: string;
  userId: number;
  getToken: () => string;
  getTalks: () => Talks;
  /** Nobody is in the room: it only takes what waits to be sent. */
  isQuiet: boolean;
  /** Whether somebody looks at the room now. What is said there isn't read before. */
  isSeen: () => boolean;
  onMessages: (told: ChatMessage[], page?: Page) => void;
  onSent: (message: WaitingMessage) => void;
  onAlert: (alert: ChatAlert) => void;
  /**
   * Whether the room can be heard, whether older messages are on their way, and whether there is no connection, rather than
   * none yet.
   */
  onState: (state: { isJoined: boolean; isLoading: boolean; isBroken: boolean }) => void;
};

/**
 * After this time what the server hasn't answered is asked again. As the line may only be slow, each time takes longer than the
 * one before.
 */
const PATIENCE = 10_000;
const MOST_PATIENCE = 80_000;

/** After so long of silence the server, too, has given a line up, with all that may still come over it. */
const GIVEN_UP = 120_000;

const PAGE = 20;

/** Without what is no message. Some servers send a text that is a number as one. */
const readable = (messages?: ChatMessage[] | null) =>
  (messages ?? []).filter(Boolean).map(message => ({ ...message, message: String(message.message ?? '') }));

/** Whether the caller can be shown. Without a picture there is none. */
const isReadable = ({ user: { name, avatar } }: ChatAlert) =>
  typeof name === 'string' && typeof (avatar ?? '') === 'string';

/** Keeps the talk of a room whole over a connection that may break at any time. */
export function joinChat({
  socket,
  roomId,
  userId,
  getToken,
  getTalks,
  isQuiet,
  isSeen,
  onMessages,
  onSent,
  onAlert,
  onState,
}: Options) {
  /** What is said while the room is still to tell what came before. */
  let early: ChatMessage[] = [];
  let [isJoined, isLoading, isBroken, isCurrent] = [false, false, false, false];
  /** What was said while nobody looked, newest first. */
  let unread: ChatMessage[] = [];
  /** Nothing is known of the room yet, or some of it may have been deleted since it was last open. */
  let isOutdated = !isQuiet || !talkIn(getTalks(), roomId).messages.length;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let patience = PATIENCE;
  /** Since when the line is there, and when the server gave its last two signs of life over it. */
  let [connectedAt, heardBefore, heardAt] = [0, 0, 0];

  const signed = <Data extends object>(data: Data) => ({ ...data, token: getToken() });
  const tell = (state: Partial<Parameters<typeof onState>[0]>) => {
    ({ isJoined, isLoading, isBroken } = { isJoined, isLoading, isBroken, ...state });
    onState({ isJoined, isLoading, isBroken });
  };
  const onTheWay = () => waitingIn(getTalks(), roomId).filter(({ sentAfter }) => sentAfter !== undefined);
  /**
   * Whether a message that nobody has heard of can't come any more: not over this line, on which the server was asked for a sign
   * of life after it and has given one; nor over an earlier one. What that held when it broke still arrives later: it is repeated
   * ever more rarely, at the latest after as long again as nothing came through. What gets lost each time is sent more rarely, too.
   */
  const isLost = ({ silentSince = 0, times = 1 }: WaitingMessage) =>
    silentSince + (times - 1) * PATIENCE < heardBefore &&
    Date.now() >= Math.min(2 * connectedAt - silentSince, silentSince + GIVEN_UP);
  const haveAnswered = () => {
    clearTimeout(timer);
    timer = setTimeout(() => {
      if (isCurrent && !isLoading) return;
      patience = Math.min(patience * 2, MOST_PATIENCE);
      if (!isJoined) return join();
      catchUp();
    }, patience);
  };
  const join = () => {
    socket.emit('join-room', roomId);
    haveAnswered();
  };
  const loadPage = () => {
    tell({ isLoading: true });
    haveAnswered();
    const [oldest] = isOutdated ? [] : talkIn(getTalks(), roomId).messages;
    socket.emit('chat-old', signed({ oldestMsgId: oldest && idOf(oldest), room_id: roomId }));
  };
  const catchUp = () => {
    const newest = talkIn(getTalks(), roomId).messages.at(-1);
    const [sent] = onTheWay();
    isCurrent = false;
    isOutdated ||= !newest || sent?.sentAfter === null;
    // What has arrived after all may lie many pages back, or before what was heard since.
    const newestMsgId = sent?.sentAfter ?? (isOutdated ? undefined : newest && idOf(newest));
    if (!newestMsgId) return loadPage();
    tell({ isLoading: isOutdated });
    haveAnswered();
    socket.emit('chat-new', signed({ newestMsgId, room_id: roomId }));
  };
  const send = (written: WaitingMessage) => {
    if (!isCurrent) return;
    const { key, writtenAt, silentSince, sentAfter, times = 0, ...msg } = written;
    const newest = talkIn(getTalks(), roomId).messages.at(-1);
    onSent({ ...written, silentSince: heardAt, sentAfter: newest ? idOf(newest) : null, times: times + 1 });
    socket.emit('Send_msg', signed({ msg }));
  };
  const goOn = () => {
    // On a slow line the answer to a question that was asked twice comes twice.
    if (isCurrent) return;
    if (early.length) onMessages(early);
    early = [];
    isCurrent = true;
    waitingIn(getTalks(), roomId)
      .filter(message => message.sentAfter === undefined || isLost(message))
      .forEach(send);
  };
  const look = () => {
    if (!isJoined || !unread.length || !isSeen()) return;
    socket.emit('read', signed({ msg: unread }));
    unread = [];
  };
  const begin = () => {
    socket.emit('Register_Name', userId);
    // Asked twice, a slow server answers twice.
    if (isJoined) return;
    tell({ isJoined: true, isLoading: false, isBroken: false });
    look();
    // What was said before must be known to tell later whether a message has arrived.
    if (isQuiet && !isOutdated && !onTheWay().length) goOn();
    else catchUp();
  };
  const say = (told: ChatMessage[]) => {
    const messages = readable(told);
    if (!messages.length) return;
    unread.unshift(...messages);
    look();
    if (isCurrent) onMessages(messages);
    else early.unshift(...messages);
  };

  socket.on('connect', () => {
    patience = PATIENCE;
    connectedAt = heardBefore = heardAt = Date.now();
    join();
  });
  socket.on('pong', () => {
    [heardBefore, heardAt] = [heardAt, Date.now()];
    // It is looked for before it is sent again.
    if (isCurrent && onTheWay().some(isLost)) catchUp();
  });
  socket.on('Start_Chat', begin);
  socket.on('connect_error', () => tell({ isBroken: true }));
  socket.on('disconnect', () => {
    clearTimeout(timer);
    // It comes again with all that was missed.
    early = [];
    isCurrent = false;
    tell({ isJoined: false, isLoading: false, isBroken: true });
  });
  socket.on('msg', say);
  socket.on('msg3', message => say([message]));
  const hearPage = (messages: ChatMessage[], hasOlder: boolean) => {
    const isLast = isOutdated;
    onMessages(messages, { kind: isLast ? 'last' : 'older', hasOlder });
    isOutdated = false;
    tell({ isLoading: false });
    if (isLast) goOn();
  };
  socket.on('msg-new', told => {
    const messages = readable(told);
    if (isOutdated && messages.length >= PAGE) return hearPage(messages, true);
    onMessages(messages);
    if (isOutdated) loadPage();
    else goOn();
  });
  socket.on('msg-old', (told, hasOlder) => {
    const messages = readable(told);
    hearPage(messages, messages.length >= (hasOlder ? 1 : PAGE));
  });
  socket.on('alert-msg', alert => {
    if (isReadable(alert)) onAlert(alert);
  });

  return {
    send,
    /** Whether something is still to come back that went over this very line. What was sent again may never do so. */
    isSending: () =>
      isCurrent && onTheWay().some(({ silentSince = 0, times }) => times === 1 && silentSince >= connectedAt),
    loadOlder: () => {
      if (isJoined && !isLoading) loadPage();
    },
    /** For whenever somebody comes back to the room. */
    look,
    stop: () => clearTimeout(timer),
    /** An alert counts only at its time: without a connection it is never sent. */
    alert: (msg: ChatAlert) => {
      if (isJoined) socket.emit('Send_alert_msg', signed({ msg }));
    },
  };
}
