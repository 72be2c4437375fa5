import {
  CalendarAccessLevel,
  createCalendarAsync,
  createEventAsync,
  createEventInCalendarAsync,
  EntityTypes,
  getCalendarsAsync,
  getEventAsync,
  getEventsAsync,
  openEventInCalendarAsync,
  requestCalendarPermissionsAsync,
} from 'expo-calendar/legacy';
import { COLOR } from '@/constants/theme';
import { os } from './device';

type Event = { title: string; startDate: Date; endDate: Date };

/** Names the calendar that the app makes where there is none. */
const OWN = 'LUMARIS';

/**
 * Opens the calendar's form with the event filled in. Gives the id under which it was saved, or null if the person
 * gave up. Fails with "permissionNotGranted" if the calendar may not be used.
 */
export async function addEvent(times: Event) {
  await askForCalendar();
  const event = { ...times, alarms: [{ relativeOffset: -15 }] };
  const fillForm = () => createEventInCalendarAsync(event, { startNewActivityTask: false });
  if (os === 'ios') {
    const { action, id } = await fillForm();
    return action === 'saved' ? id : null;
  }

  const calendars = await getCalendarsAsync(EntityTypes.EVENT);
  const own = calendars.find(({ source }) => source.name === OWN);
  // Without an account Android has no calendar to write into, and its form saves nothing.
  if (!calendars.some(one => one !== own && one.allowsModifications))
    return createEventAsync(own?.id ?? (await createOwnCalendar()), event);

  // Android never tells how its form ended: a new event at that time tells it.
  const findIds = async () => {
    const ids = calendars.map(({ id }) => id);
    return (await getEventsAsync(ids, times.startDate, times.endDate)).map(({ id }) => id);
  };
  const before = await findIds();
  await fillForm();
  return (await findIds()).find(id => !before.includes(id)) ?? null;
}

const createOwnCalendar = () =>
  createCalendarAsync({
    name: OWN,
    title: OWN,
    source: { name: OWN, type: 'LOCAL', isLocalAccount: true },
    ownerAccount: OWN,
    accessLevel: CalendarAccessLevel.OWNER,
    entityType: EntityTypes.EVENT,
    color: COLOR.LUMARIS_RED,
    isVisible: true,
    isSynced: true,
  });

/** Shows the event in the calendar and tells what became of it. Fails as above. */
export async function openEvent(id: string): Promise<'kept' | 'deleted' | 'lost'> {
  await askForCalendar();
  const isThere = () =>
    getEventAsync(id).then(
      () => true,
      () => false,
    );
  if (!(await isThere())) return 'lost';
  const { action } = await openEventInCalendarAsync({ id }, { startNewActivityTask: false });
  // Android doesn't tell.
  return action === 'deleted' || !(await isThere()) ? 'deleted' : 'kept';
}

async function askForCalendar() {
  if (!(await requestCalendarPermissionsAsync()).granted) throw new Error('permissionNotGranted');
}
