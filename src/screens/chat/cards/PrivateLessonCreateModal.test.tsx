import { createRef } from 'react';
import { act, fireEvent, screen } from '@testing-library/react';
import { connect } from '@/api/endpoint';
import { renderInApp } from '@dev/renderInApp';
import type { Opening } from '@/components/window/useOpening';
import { labels } from '@/i18n/labels';
import { fund } from '@/reducers/fund';
import { store } from '@/store';
import { PrivateLessonCreateModal } from './PrivateLessonCreateModal';

jest.mock('expo-font', () => ({ isLoaded: () => true }));

const at = (time: string) => new Date(`2026-03-05T${time}:00`);
const durations = [30, 45, 60].map(key => ({ key, label: '' }));
const free = { min_fee: 10, max_fee: 500, default_price: 60, can_set_zero_fee: true, durations, default_duration: 60 };
const school = {
  ...free,
  price_fixed: true,
  default_price: 80,
  default_currency_code: 'CNY',
  fixedTeacherPrice: 64,
  fixed_base_rate_duration: 60,
};

beforeEach(() => {
  jest.useFakeTimers({ now: at('10:07') });
  jest.spyOn(console, 'warn').mockImplementation();
  HTMLDialogElement.prototype.showModal = jest.fn();
});

test.each([
  ['the fee of the teacher pays for the whole lesson', free, 45, { fee: '60.00', currencyCode: 'AUD', duration: 45 }],
  [
    'the rate of a school for its own length',
    school,
    45,
    { fee: 80, currencyCode: 'CNY', duration: 60, fixedTeacherPrice: 64 },
  ],
  [
    'the rate of a school for the chosen length',
    { ...school, fixed_base_rate_duration: null },
    45,
    { fee: 80, duration: 45 },
  ],
  ['a fixed length stands', { ...free, duration_fixed: true }, 60, { duration: 60 }],
])('%s', async (_, details, minutes, expected) => {
  store.dispatch(fund.actions.updateFundSummaryState({ prop: 'currencyCode', value: 'AUD' }));
  let sent: unknown;
  connect(async ({ method }, path, body) => {
    if (path.includes('lesson-types')) return { details };
    if (method === 'POST') sent = body;
    return method === 'POST' ? { lessonId: 'c7' } : { lessons: [] };
  });
  const onCreated = jest.fn();
  const dialog = createRef<Opening>();
  renderInApp(<PrivateLessonCreateModal ref={dialog} roomId="chat-1-2" onCreated={onCreated} />);

  await act(async () => dialog.current?.open());
  if (minutes === 45) {
    fireEvent.click(screen.getByText('30 minutes'));
    fireEvent.click(screen.getByText('45 minutes'));
  }
  await act(async () => fireEvent.click(screen.getByText(labels.createLesson)));

  const [startTime, endTime] = [at('10:15'), at(minutes === 45 ? '11:00' : '11:15')];
  expect(sent).toMatchObject({ ...expected, roomId: 'chat-1-2', slot: { startTime, endTime } });
  expect(onCreated).toHaveBeenCalledWith('c7');
});
