import { choose } from './choose';

type Event = { title: string; startDate: Date; endDate: Date };

export async function addEvent(_event: Event) {
  const outcome = await choose('Calendar', { saved: 'Saved', cancelled: 'Cancelled', refused: 'Not allowed' });
  if (outcome === 'refused') throw new Error('permissionNotGranted');
  return outcome === 'saved' ? `event-${Date.now()}` : null;
}

export const openEvent = (_id: string) =>
  choose('Calendar', { kept: 'Closed', deleted: 'Event deleted', lost: 'Event not found' });
