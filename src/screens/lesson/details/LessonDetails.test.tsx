import { act, screen } from '@testing-library/react';
import type { BookingStatus } from '@/api/lesson';
import { renderInApp } from '@dev/renderInApp';
import { labels } from '@/i18n/labels';
import { LessonDetails, type LessonDetailsProps } from './LessonDetails';

jest.mock('expo-font', () => ({ isLoaded: () => true }));
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}));

const start = new Date('2026-03-05T14:00:00');
const show = (viewer: LessonDetailsProps['viewer'], status: BookingStatus) =>
  renderInApp(
    <LessonDetails
      viewer={viewer}
      call={{
        status,
        startDateTime: start,
        endDateTime: new Date('2026-03-05T15:00:00'),
        startMinuteAllowance: 10,
        endMinuteAllowance: 10,
        completeMinuteAllowance: 15,
      }}
      change={() => {}}
      enter={() => {}}
      openTimeChanges={() => {}}
      newRequest={{ id: 1, name: 'Mia' }}
      head={null}
      gifts={null}
      afterwards={null}
    />,
  );
const buttons = () => screen.queryAllByRole('button');

beforeEach(() => jest.useFakeTimers({ now: new Date('2026-03-05T13:49:58') }));

test.each<[string, LessonDetailsProps['viewer'], BookingStatus, first: string[]]>([
  ['a teacher who has to answer does so first', 'teacher', 'RQ', [labels.reject, labels.approve, labels.enterLesson]],
  ['a student still sees the boards of a lesson that is over', 'student', 'CP', [labels.smartBoard]],
])('%s', (_, viewer, status, first) => {
  show(viewer, status);
  const titles = buttons().map(({ textContent }) => textContent);
  expect(titles.slice(0, first.length)).toEqual(first);
});

test('who waits with a finger on "Enter Lesson" hits it as soon as the room opens, and later', () => {
  show('teacher', 'CF');
  const [door] = buttons();
  expect(door.textContent).toBe(labels.enterLesson);
  expect(door).toHaveProperty('ariaDisabled', 'true');
  act(() => jest.advanceTimersByTime(3000));
  expect(door.getAttribute('aria-disabled')).not.toBe('true');
  expect(buttons()[0]).toBe(door);
  // By now the lesson can be completed, too.
  act(() => jest.advanceTimersByTime(27 * 60_000));
  screen.getByText(labels.completeLessonBooking);
  expect(buttons()[0]).toBe(door);
});
