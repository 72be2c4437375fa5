import * as api from '@/api';
import { answer } from '../answer';

answer(api.getChatRoomList, () => ({ chatRooms: [] }));
