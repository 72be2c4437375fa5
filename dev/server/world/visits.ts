import type { Session, World } from './world';

/** That somebody was in a room, with how many devices, and until when. */
export type Visit = { roomId: string; personId: number; devices: Set<Session>; from: Date; until?: Date };

/** Somebody who comes back after an interruption, or leaves with a second device only, has been there all the time. */
export function noteVisit(world: World, roomId: string, device: Session, hasCome: boolean) {
  const { personId } = device;
  let current = world.visits.find(each => each.roomId === roomId && each.personId === personId && !each.until);
  if (hasCome && !current) {
    current = { roomId, personId, devices: new Set(), from: new Date() };
    world.visits.push(current);
  }
  if (hasCome) current!.devices.add(device);
  else if (current?.devices.delete(device) && !current.devices.size) current.until = new Date();
}

const timeOf = (date: Date) => date.toLocaleTimeString('en', { hour: 'numeric', minute: '2-digit', second: '2-digit' });

/** "in the room from 3:00:12 PM until 3:44:50 PM" */
export const visitsOf = (world: World, roomId: string, personId: number) =>
  world.visits
    .filter(each => each.roomId === roomId && each.personId === personId)
    .map(({ from, until }) => `in the room from ${timeOf(from)}${until ? ` until ${timeOf(until)}` : ''}`)
    .join(', ');
