import { createRef } from 'react';
import { act, fireEvent, screen } from '@testing-library/react';
import { connect } from '@/api/endpoint';
import type { OtherProfile } from '@/api/profile';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { AlertHost } from '@/utils/platform/alert';
import { LessonRequestModal } from './LessonRequestModal';
import { renderInApp } from '@dev/renderInApp';
import type { Opening } from '@/components/window/useOpening';

jest.mock('expo-font', () => ({ isLoaded: () => true }));

const at = (time: string) => new Date(`2026-03-05T${time}:00`);
const profileOf = (user_id: number) =>
  ({ user: {}, lumarisRoleProfile: { user_id }, answers: [] }) as unknown as OtherProfile;
const press = (name: string) => fireEvent.click(screen.getByText(name));
const times = () => screen.getAllByText(/^05 Mar 2026/).map(({ textContent }) => textContent?.slice(-7));

beforeEach(() => {
  jest.useFakeTimers({ now: at('10:20') });
  jest.spyOn(console, 'warn').mockImplementation();
  HTMLDialogElement.prototype.showModal = jest.fn();
});

test('proposes the next hour, keeps what was filled in, and never asks for a time gone by', async () => {
  const dialog = createRef<Opening>();
  const open = () =>
    act(() => {
      dialog.current?.open();
    });
  const close = () => {
    press(labels.cancel);
    act(() => jest.advanceTimersByTime(1000));
  };
  const sent: unknown[] = [];
  connect(async (_, path, body) => {
    sent.push(body);
    throw 500;
  });
  const { rerender } = renderInApp(
    <>
      <LessonRequestModal ref={dialog} fullProfile={profileOf(2)} />
      <AlertHost />
    </>,
  );

  open();
  expect(times()).toEqual(['11:00AM', '11:30AM']);
  press('30 minutes');
  press('90 minutes');
  expect(times()).toEqual(['11:00AM', '12:30PM']);
  fireEvent.change(screen.getByLabelText(/^Start/), { target: { value: '2026-03-05T14:05' } });
  expect(times()).toEqual(['02:05PM', '03:35PM']);
  act(() => jest.advanceTimersByTime(1000));
  close();

  jest.setSystemTime(at('13:10'));
  open();
  expect(times()).toEqual(['02:05PM', '03:35PM']);
  close();

  jest.setSystemTime(at('14:10'));
  rerender(
    <>
      <LessonRequestModal ref={dialog} fullProfile={profileOf(3)} />
      <AlertHost />
    </>,
  );
  open();
  expect(times()).toEqual(['03:00PM', '04:30PM']);
  await act(async () => press(labels.submit));
  expect(sent).toMatchObject([{ startDate: at('15:00'), endDate: at('16:30'), duration: 90, toUid: 3 }]);
  expect(screen.getByText(messages.requestLessonFail)).toBeTruthy();
});
