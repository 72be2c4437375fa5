import { addEvent, openEvent } from './calendar.ts';

/** An Android phone: its form never tells how it ended, and it saves nothing where no calendar can be written. */
const phone = {
  calendars: [] as { id: string; allowsModifications: boolean; source: { name: string } }[],
  events: [] as string[],
  form: () => {},
};
const save = () => phone.events[phone.events.push(`event ${phone.events.length}`) - 1];

jest.mock('./device', () => ({ os: 'android' }));
jest.mock('expo-calendar/legacy', () => ({
  EntityTypes: {},
  CalendarAccessLevel: {},
  requestCalendarPermissionsAsync: async () => ({ granted: true }),
  getCalendarsAsync: async () => phone.calendars,
  createCalendarAsync: async ({ source }: { source: { name: string } }) => {
    phone.calendars.push({ id: 'own', allowsModifications: true, source });
    return 'own';
  },
  createEventAsync: async (calendarId: string) => `${save()} in ${calendarId}`,
  createEventInCalendarAsync: async () => phone.form(),
  openEventInCalendarAsync: async () => (phone.form(), {}),
  getEventsAsync: async () => phone.events.map(id => ({ id })),
  getEventAsync: async (id: string) => {
    if (!phone.events.includes(id)) throw new Error('There is no such event.');
  },
}));

const add = () => addEvent({ title: 'Lesson', startDate: new Date(), endDate: new Date() });

test('without an account events go into a calendar of the app', async () => {
  phone.calendars = [{ id: 'holidays', allowsModifications: false, source: { name: 'Holidays' } }];
  expect(await add()).toBe('event 0 in own');
  expect(await add()).toBe('event 1 in own');
  expect(phone.calendars).toHaveLength(2);
});

test('what became of an event is seen in the calendar', async () => {
  phone.calendars.push({ id: 'mine', allowsModifications: true, source: { name: 'me@example.com' } });
  expect(await add()).toBeNull();
  phone.form = save;
  expect(await add()).toBe('event 2');
  phone.form = () => {};
  expect(await openEvent('event 2')).toBe('kept');
  phone.form = () => phone.events.pop();
  expect(await openEvent('event 2')).toBe('deleted');
  expect(await openEvent('event 2')).toBe('lost');
});
