import { useState } from 'react';
import { act, fireEvent, screen } from '@testing-library/react';
import { timeChangesOfLesson, timeChangesOfMeet } from '@/actions/lesson/timeChange';
import { connect } from '@/api/endpoint';
import { renderInApp } from '@dev/renderInApp';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { AlertHost } from '@/utils/platform/alert';
import { noWish, TimeChangeForm } from './TimeChangeForm';

jest.mock('expo-font', () => ({ isLoaded: () => true }));

const at = (time: string) => new Date(`2026-03-05T${time}:00`);
const clash = {
  id: 9,
  booking_slot_status_id: 'CF',
  start_date_time: at('14:00').toISOString(),
  end_date_time: at('15:00').toISOString(),
  otherUserFirstName: 'Noah',
  otherUserLastName: 'Williams',
  otherUserAvatarUrl: null,
};

/** Each check of lessons by the start that it asks about, to be answered when the test likes. */
const checks = new Map<string, { answer: (clash: object | null) => Promise<void>; fail: () => Promise<void> }>();

beforeEach(() => {
  jest.useFakeTimers({ now: at('10:20') });
  jest.spyOn(console, 'warn').mockImplementation();
  HTMLDialogElement.prototype.showModal = jest.fn();
  checks.clear();
  connect(({ path }, _, body) =>
    path === 'meet/overlap'
      ? Promise.resolve({ overlappedBookingSlot: null, overlappedMeet: null })
      : new Promise((resolve, reject) => {
          const { start } = body as { start: Date };
          checks.set(start.toTimeString().slice(0, 5), {
            answer: overlappedBookingSlot => act(async () => resolve({ overlappedBookingSlot })),
            fail: () => act(async () => reject(500)),
          });
        }),
  );
});

function open({ subject } = timeChangesOfLesson(7)) {
  const sent: unknown[] = [];
  const Owner = () => {
    const [wish, setWish] = useState(noWish);
    return (
      <TimeChangeForm
        wish={wish}
        change={part => setWish({ ...wish, ...part })}
        minutes={45}
        subject={subject}
        send={request => sent.push(request)}
        close={() => {}}
      />
    );
  };
  renderInApp(
    <>
      <Owner />
      <AlertHost />
    </>,
  );
  return sent;
}
const choose = (time: string) =>
  fireEvent.change(screen.getByLabelText(/^Start Date/), { target: { value: `2026-03-05T${time}` } });
const send = () => fireEvent.click(screen.getByText(labels.sendRequest));

test('only the time that is chosen last tells of a clash, which is asked about', async () => {
  const sent = open();
  choose('14:15');
  choose('16:00');
  await checks.get('16:00')!.answer(null);
  await checks.get('14:15')!.answer(clash);
  expect(screen.getByText(labels.youHaveNoLessonAtThisTime)).toBeTruthy();

  choose('14:30');
  await checks.get('14:30')!.answer(clash);
  expect(screen.getByText('Noah Williams')).toBeTruthy();
  send();
  expect(screen.getByText(messages.overlapBookingExistCreateRequestConfirmation)).toBeTruthy();
  expect(sent).toEqual([]);
  fireEvent.click(screen.getAllByText(labels.requestTimeChange).at(-1)!);
  expect(sent).toEqual([{ startDateTime: at('14:30'), endDateTime: at('15:15'), notes: '' }]);
});

test('without an answer the request can be sent, but not for a time that has passed meanwhile', async () => {
  const sent = open();
  await checks.get('11:00')!.fail();
  expect(screen.getByText(/^Unable to check/)).toBeTruthy();
  jest.setSystemTime(at('11:05'));
  send();
  expect(screen.getByText(messages.thisLessonHasExpired)).toBeTruthy();
  choose('12:00');
  send();
  expect(sent).toHaveLength(1);
});

test('while it stays open it proposes the next hour, until one is chosen', () => {
  open();
  const inAnHour = () => {
    act(() => jest.advanceTimersByTime(3_600_000));
    return screen.getByLabelText(/^Start Date/).getAttribute('value');
  };
  expect(inAnHour()).toBe('2026-03-05T12:00');
  choose('14:30');
  fireEvent.blur(screen.getByLabelText(/^Start Date/));
  expect(inAnHour()).toBe('2026-03-05T14:30');
});

test.each([
  ['lesson', timeChangesOfLesson(7)],
  ['meet', timeChangesOfMeet(7)],
])('a %s that is moved a little does not clash with itself', async (kind, changes) => {
  connect(async (_, __, body) => {
    const { exbsid, exmid } = body as { exbsid?: number; exmid?: number };
    return {
      overlappedBookingSlot: kind === 'lesson' && exbsid !== 7 ? clash : null,
      overlappedMeet: kind === 'meet' && exmid !== 7 ? { ...clash, meet_id: 7, meet_status_id: 'CF' } : null,
    };
  });
  open(changes);
  expect(await screen.findByText(labels.youHaveNoLessonAtThisTime)).toBeTruthy();
});
