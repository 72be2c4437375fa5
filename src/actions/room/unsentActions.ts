import { STRING } from '@/constants/values';
import type { BoardAction } from '@/utils/board/boardActions';
import { getItemKeys, readItem, removeItem, saveItem } from '@/utils/platform/storage';
import { orNull } from '@/actions/request';

/** Keeps on the phone what a user did to a room's boards until the server has it, also when the app closes before. */
export function unsentActions(roomId: string, userId: number) {
  const prefix = `${STRING.AS_KEY.BOARD_ACTION}@${userId}@${roomId}@`;
  return {
    keep: (key: string, action: BoardAction) => {
      saveItem(prefix + key, JSON.stringify(action)).catch(orNull);
    },
    drop: (key: string) => {
      removeItem(prefix + key).catch(orNull);
    },
    read: async () => {
      const keys = (await getItemKeys()).filter(key => key.startsWith(prefix));
      const texts = await Promise.all(keys.map(readItem));
      return texts.flatMap(text => (text ? [JSON.parse(text) as BoardAction] : []));
    },
  };
}
