import type { Server, Socket } from 'socket.io';
import type { ChatMessage, FromChatServer, ToChatServer } from '@/api/chatEvents';
import type { StandIn } from './http';
import { letReply, letTakeCall } from './partners';
import { openApp } from './world/apps';
import { administratorOf, messageOf, otherIn, post, readAll, roomOf, type Message, type Room } from './world/chats';
import { hear } from './world/news';
import type { Person } from './world/people';
import { inLang, type Lang, type Texts } from './world/texts';

const PAGE = 20;

const welcomes: Record<'NEW_USER' | 'NEW_TEACHER' | 'NEW_STUDENT', Texts> = {
  NEW_USER: [
    'Welcome to LUMARIS! Write to us here whenever you have a question.',
    '欢迎来到 LUMARIS！如有任何问题，随时在这里联系我们。',
    '歡迎來到 LUMARIS！如有任何問題，隨時在這裡聯絡我們。',
  ],
  NEW_TEACHER: [
    'Your teacher profile is ready. We can help you to offer your first lesson.',
    '您的教师资料已完成。我们可以协助您开设第一节课。',
    '您的教師資料已完成。我們可以協助您開設第一節課。',
  ],
  NEW_STUDENT: [
    'Your student profile is ready. Tell us what you would like to learn, and we will find you a teacher.',
    '您的学生资料已完成。告诉我们您想学什么，我们会为您找到老师。',
    '您的學生資料已完成。告訴我們您想學什麼，我們會為您找到老師。',
  ],
};

/** The chat server. Whoever knows a room hears what is said there; to speak or to read back takes the token of a member. */
export const addChat = (sockets: Server, standIn: StandIn) =>
  sockets.on('connection', (socket: Socket<ToChatServer, FromChatServer>) => {
    const { world } = standIn;
    const origin = `http://${socket.handshake.headers.host}`;
    let joined = '';
    let stay: { person: Person; roomId: string } | undefined;
    let leaveApp: ReturnType<typeof openApp> | undefined;

    const asMember = (token: string, roomId: string, act: (room: Room, person: Person) => void) => {
      const person = world.personByToken(token);
      const room = person && roomOf(world, person, roomId);
      if (room) act(room, person);
      else console.warn('chat: no room of this person');
    };
    const told = (room: Room, messages: Message[]) =>
      messages.toReversed().map(message => messageOf(room, message, origin));

    const leave = () => stay && world.openChats.delete(stay);
    /** Whoever asks what was said there reads it. An app that tells only its name may have nobody before it. */
    const read = (room: Room, person: Person) => {
      leave();
      world.openChats.add((stay = { person, roomId: room.id }));
      readAll(room, person);
    };
    const stopHearing = hear(world, {
      message: (room, message) => {
        if (room.id === joined) socket.emit('msg3', messageOf(room, message, origin));
      },
      alert: (room, alert) => {
        if (room.id === joined) socket.emit('alert-msg', alert);
      },
      end: () => socket.conn.close(),
    });
    /** Others may write there without looking: what had waited for a connection. */
    const isReader = (room: Room, person: Person) => stay?.person === person && stay.roomId === room.id;
    socket.on('disconnect', reason => {
      stopHearing();
      leave();
      leaveApp?.(reason === 'client namespace disconnect');
    });

    socket.on('join-room', roomId => {
      joined = roomId;
      socket.emit('Start_Chat', roomId);
    });
    socket.on('Register_Name', id => {
      const person = world.personById(Number(id));
      leaveApp ??= openApp(world, each => each === person);
      socket.emit('r_name', id);
    });
    socket.on('chat-old', ({ oldestMsgId, room_id, token }) =>
      asMember(token, room_id, (room, person) => {
        const older = room.messages.filter(({ id }) => !oldestMsgId || id < Number(oldestMsgId));
        read(room, person);
        socket.emit('msg-old', told(room, older.slice(-PAGE)));
      }),
    );
    socket.on('chat-new', ({ newestMsgId, room_id, token }) =>
      asMember(token, room_id, (room, person) => {
        read(room, person);
        const newer = newestMsgId
          ? room.messages.filter(({ id }) => id > Number(newestMsgId))
          : room.messages.slice(-PAGE);
        socket.emit('msg-new', told(room, newer));
      }),
    );
    socket.on('Send_msg', ({ msg: { room_id, message, msg_type_id, data, system }, token }) =>
      asMember(token, room_id, (room, person) => {
        post(
          world,
          room,
          person,
          { message: String(message), msg_type_id, data, system },
          { hasRead: isReader(room, person) },
        );
        if (!system) letReply(world, room, person);
      }),
    );
    socket.on('read', ({ msg, token }) => {
      const [latest] = ([] as ChatMessage[]).concat(msg);
      if (latest) asMember(token, latest.room_id, readAll);
    });
    socket.on('Send_alert_msg', ({ msg, token }) =>
      asMember(token, msg.room_id, (room, person) => {
        world.news.emit('alert', room, msg);
        if (msg.msg_type_id === 'VIDEO_CALLING') letTakeCall(world, room, person);
      }),
    );
    socket.on('auto_msg', ({ data: { room_id, type, lang }, token }) =>
      asMember(token, room_id, (room, person) => {
        const administrator = administratorOf(world);
        if (otherIn(world, room, person) === administrator)
          post(world, room, administrator, { message: inLang(lang as Lang, welcomes[type]) });
      }),
    );
  });
