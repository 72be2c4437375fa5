import { addEvent } from '@/utils/platform/calendar';
import { addToCalendar } from './addToCalendar';

jest.mock('@/utils/platform/calendar', () => ({ addEvent: jest.fn() }));

test('a lesson stands in the calendar from its beginning to its end', async () => {
  const lesson = {
    reference_id: 'L7',
    firstName: 'Daniel',
    lastName: 'Okafor',
    start_date_time: '2026-03-02 23:30:00',
    end_date_time: '2026-03-03 00:15:00',
  };
  await addToCalendar(lesson, false);
  expect(addEvent).toHaveBeenCalledWith({
    title: 'LUMARIS Lesson - Daniel Okafor (Teacher)',
    startDate: new Date('2026-03-02T23:30:00Z'),
    endDate: new Date('2026-03-03T00:15:00Z'),
  });
});
