import type { FromChatServer, ToChatServer } from '@/api/chatEvents';
import type { State, Thunk } from '@/store';
import { getChatServerUrl } from '@/store/selectors';
import { loadPart } from '@/utils/loadPart';
import { getAppLocaleCodeForApi } from '@/utils/place/region';
import type { Socket } from '@/utils/platform/socket';
import { load, ours, untilSignOut } from '@/actions/request';

/** The room in which the user talks with the administrators. */
export const getAdminChatRoom = ({ chat }: State) => chat.chatRoom.list.find(({ has_admin }) => has_admin);

/** Has the administrators greet the user in their room, over a connection that lasts no longer. */
const greeting = (type: 'NEW_USER' | 'NEW_TEACHER' | 'NEW_STUDENT') => (): Thunk<Promise<boolean>> =>
  load(async (dispatch, getState) => {
    const room_id = getAdminChatRoom(getState())?.room_id;
    if (!room_id) return;
    const { connectSocket } = await dispatch(ours(loadPart(() => import('@/utils/platform/socket'))));
    const socket: Socket<FromChatServer, ToChatServer> = connectSocket(getChatServerUrl(getState()), {
      reconnectionAttempts: 5,
    });
    const close = () => {
      forget();
      socket.disconnect();
    };
    const forget = untilSignOut(close);
    socket.on('reconnect_failed', close);
    socket.on('connect', () => socket.emit('join-room', room_id));
    socket.once('Start_Chat', () => {
      const { auth, user } = getState();
      socket.emit('Register_Name', user.user.id);
      socket.emit('auto_msg', { data: { room_id, type, lang: getAppLocaleCodeForApi() }, token: auth.token });
      // The server may drop what arrives together with a goodbye. So the greeting is heard first.
      socket.on('msg3', close);
      setTimeout(close, 10_000);
    });
  });

export const sendNewUserAutoMessage = greeting('NEW_USER');
export const sendNewTeacherAutoMessage = greeting('NEW_TEACHER');
export const sendNewStudentAutoMessage = greeting('NEW_STUDENT');
