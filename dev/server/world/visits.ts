import type { World } from './world';

/** That somebody was in a room, and until when. */
export type Visit = { roomId: string; personId: number; from: Date; until?: Date };

/** Somebody who comes back after an interruption has been there all the time. */
export function noteVisit(world: World, roomId: string, personId: number, hasCome: boolean) {
  const current = world.visits.find(each => each.roomId === roomId && each.personId === personId && !each.until);
  if (!hasCome && current) current.until = new Date();
  if (hasCome && !current) world.visits.push({ roomId, personId, from: new Date() });
}

const timeOf = (date: Date) => date.toLocaleTimeString('en', { hour: 'numeric', minute: '2-digit', second: '2-digit' });

/** "in the room from 3:00:12 PM until 3:44:50 PM" */
export const visitsOf = (world: World, roomId: string, personId: number) =>
  world.visits
    .filter(each => each.roomId === roomId && each.personId === personId)
    .map(({ from, until }) => `in the room from ${timeOf(from)}${until ? ` until ${timeOf(until)}` : ''}`)
    .join(', ');
