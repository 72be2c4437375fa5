import { boardEvents, type BoardAction, type BoardRecord } from '@/utils/board/boardActions';
import type { World } from './world';

/** Stores what is done to the boards of a room before the others there hear of it. `from` is the connection that knows already. */
export function changeBoard(world: World, room: string, event: BoardAction['event'], data: BoardRecord, from?: string) {
  const place = boardEvents.findIndex(each => each.event === event);
  world.boardActions.push({
    room,
    action: place + 1,
    action_data: JSON.stringify(data),
    order: Number.parseInt(data.subSessionId ?? '', 10) || null,
  });
  world.news.emit('board', room, boardEvents[place].told, data, from);
}
