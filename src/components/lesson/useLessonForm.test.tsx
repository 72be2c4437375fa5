import { act, renderHook } from '@testing-library/react';
import { Provider } from 'react-redux';
import { result } from '@/actions/results';
import { store } from '@/store';
import { planOn, type Plan } from '@/utils/lesson/lessonPlan';
import type { LessonOffer, LessonTerms } from '@/utils/lesson/lessonTerms';
import { moveTo } from '@/utils/time/moveTo';
import { useLessonForm } from './useLessonForm';

const at = (time: string) => new Date(`2026-03-05T${time}`);
const terms = {
  limits: { min: 10, max: 100, canBeZero: true },
  defaultFee: '60.00',
  defaultMinutes: 60,
  perMinutes: null,
  fixedFee: null,
} as Partial<LessonTerms> as LessonTerms;
const first: LessonOffer = {
  plan: { start: at('10:05'), minutes: 60, repeat: 0, until: null },
  fee: 60,
  minutes: 60,
};

const send = jest.fn((offer: LessonOffer) => async () => result('success', '', String(offer.fee)));
const open = (options: Partial<Parameters<typeof useLessonForm>[0]> = {}) => {
  const { result: shown } = renderHook(() => useLessonForm({ terms, first, send, onDone: () => {}, ...options }), {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  return { shown, submit: () => act(async () => shown.current.submit()) };
};

beforeEach(() => {
  jest.clearAllMocks();
  jest.useFakeTimers({ now: at('10:02'), doNotFake: ['queueMicrotask', 'setTimeout'] });
});
afterEach(() => jest.useRealTimers());

test.each([
  ['too low', '5', '10.00'],
  ['too high', '500', '100.00'],
  ['empty', '', '10.00'],
])('a fee that is %s is put right and seen before it is sent', async (_, fee, right) => {
  const { shown, submit } = open();
  act(() => shown.current.change({ fee }));
  await submit();
  expect(shown.current.faults.fee).not.toBe('');
  expect(shown.current.offer.fee).toBe(right);
  expect(send).not.toHaveBeenCalled();
  await submit();
  expect(send).toHaveBeenCalledWith(expect.objectContaining({ fee: right }));
});

test('a start that has passed while the form was open moves on, unless it is offered already', async () => {
  const { shown, submit } = open();
  jest.setSystemTime(at('23:58'));
  await submit();
  expect(send).not.toHaveBeenCalled();
  expect(shown.current.offer.plan.start).toEqual(new Date('2026-03-06T00:00'));
  await submit();
  expect(send).toHaveBeenCalledTimes(1);

  const plan: Plan = { ...first.plan, offered: 'once' };
  await open({ first: { ...first, plan } }).submit();
  expect(send).toHaveBeenLastCalledWith(expect.objectContaining({ plan }));
});

test('a series that has begun can get an hour that is over today', async () => {
  const plan: Plan = { ...first.plan, repeat: null, until: at('23:59'), offered: 'series' };
  const { shown, submit } = open({ first: { ...first, plan } });
  act(() => shown.current.change({ plan: { ...plan, start: at('08:00') } }));
  await submit();
  expect(send).toHaveBeenCalledWith(expect.objectContaining({ plan: expect.objectContaining({ start: at('08:00') }) }));
});

test.each([
  ['in the minute that was proposed', '10:05:40', '10:10'],
  ['later', '10:08', '10:10'],
])('a start that nobody has chosen moves on by itself: sent %s', async (_, now, start) => {
  const { shown, submit } = open({ first: { ...first, plan: { ...first.plan, isProposed: true } } });
  jest.setSystemTime(at(now));
  await submit();
  expect(shown.current.faults.start).toBe('');
  expect(send).toHaveBeenCalledWith(expect.objectContaining({ plan: expect.objectContaining({ start: at(start) }) }));
});

test('a start is proposed in the hour that comes twice when clocks go back', () => {
  moveTo('Australia/Melbourne');
  jest.setSystemTime(new Date('2026-04-04T16:42:00Z'));
  const { shown } = open({ first: { ...first, plan: planOn(new Date(), 60, new Date()) } });
  expect(shown.current.offer.plan.start).toEqual(new Date('2026-04-04T16:45:00Z'));
});

test('the fee stays as it is for another length, and is the proposed one again when it is no longer free', () => {
  const { shown } = open({ first: { ...first, fee: 45 } });
  act(() => shown.current.change({ minutes: 30 }));
  expect(shown.current.offer.fee).toBe('45.00');
  act(() => shown.current.makeFree(true));
  expect(shown.current.isFree).toBe(true);
  act(() => shown.current.makeFree(false));
  expect(shown.current.offer.fee).toBe('60.00');
});

test('a weekday that never comes up before the last day is told in place of sent', async () => {
  const { shown, submit } = open();
  // From a Thursday to the Saturday after it.
  const plan = { ...first.plan, until: new Date('2026-03-07T23:59:59.999') };
  act(() => shown.current.change({ plan: { ...plan, repeat: 2 } }));
  await submit();
  expect(shown.current.faults.until).toContain('Monday');
  expect(send).not.toHaveBeenCalled();
  act(() => shown.current.change({ plan: { ...plan, repeat: 7 } }));
  await submit();
  expect(send).toHaveBeenCalledTimes(1);
});

test('a free lesson waits until all chosen students may book it', async () => {
  const { shown, submit } = open({ canBeFree: () => false });
  act(() => shown.current.change({ fee: '0' }));
  await submit();
  expect(send).not.toHaveBeenCalled();
});
