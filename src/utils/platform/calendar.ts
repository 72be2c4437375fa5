import { os } from './device';

type Event = { title: string; startDate: Date; endDate: Date };

/**
 * Opens the calendar's form with the event filled in. Gives the id under which it was saved, or null if the person
 * gave up. Fails with "permissionNotGranted" if the calendar may not be used.
 */
export async function addEvent({ title, startDate, endDate }: Event) {
  const { createEventInCalendarAsync, EntityTypes, getCalendarsAsync, getEventsAsync } = await openCalendar();

  const findIds = async () => {
    const calendars = await getCalendarsAsync(EntityTypes.EVENT);
    const events = await getEventsAsync(
      calendars.map(calendar => calendar.id),
      startDate,
      endDate,
    );
    return events.filter(event => event.title === title).map(event => event.id);
  };
  const create = () =>
    createEventInCalendarAsync(
      { title, startDate, endDate, alarms: [{ relativeOffset: -15 }] },
      { startNewActivityTask: false },
    );

  if (os === 'ios') {
    const { action, id } = await create();
    return action === 'saved' ? id : null;
  }
  // Android never tells how its form ended: a new event of that title and time tells it.
  const before = await findIds();
  await create();
  return (await findIds()).find(id => !before.includes(id)) ?? null;
}

/** Shows the event in the calendar and tells whether it was deleted there. Fails as above, or if there is no such event. */
export async function openEvent(id: string) {
  const { getEventAsync, openEventInCalendarAsync } = await openCalendar();
  await getEventAsync(id);
  const { action } = await openEventInCalendarAsync({ id }, { startNewActivityTask: false });
  if (os === 'ios') return action === 'deleted';
  return getEventAsync(id).then(
    () => false,
    () => true,
  );
}

async function openCalendar() {
  const calendar = await import('expo-calendar/legacy');
  if (!(await calendar.requestCalendarPermissionsAsync()).granted) throw new Error('permissionNotGranted');
  return calendar;
}
