import { act } from '@testing-library/react';
import { result } from '@/actions/results';
import { renderInApp } from '@/components/renderInApp';
import type { LessonOffer, LessonTerms } from '@/utils/lesson/lessonTerms';
import { useLessonForm, type LessonFormState } from './useLessonForm';

const at = (time: string) => new Date(`2026-03-05T${time}`);
const terms = { limits: { min: 10, max: 100, canBeZero: true }, defaultFee: 60, fixedFee: null } as LessonTerms;
const first: LessonOffer = {
  plan: { start: at('10:05'), minutes: 60, repeat: 0, until: null },
  fee: 60,
  minutes: 60,
};

const send = jest.fn((offer: LessonOffer) => async () => result('success', '', String(offer.fee)));
let form: LessonFormState;
function Form(options: { isOffered?: boolean; canBeFree?: () => boolean }) {
  form = useLessonForm({ terms, first, send, onDone: () => {}, ...options });
  return null;
}
const submit = () => act(async () => form.submit());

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
  renderInApp(<Form />);
  act(() => form.change({ fee }));
  await submit();
  expect(form.faults.fee).not.toBe('');
  expect(form.offer.fee).toBe(right);
  expect(send).not.toHaveBeenCalled();
  await submit();
  expect(send).toHaveBeenCalledWith(expect.objectContaining({ fee: right }));
});

test('a start that has passed while the form was open moves on, unless it is offered already', async () => {
  renderInApp(<Form />);
  jest.setSystemTime(at('23:58'));
  await submit();
  expect(send).not.toHaveBeenCalled();
  expect(form.offer.plan.start).toEqual(new Date('2026-03-06T00:00'));
  await submit();
  expect(send).toHaveBeenCalledTimes(1);

  renderInApp(<Form isOffered />);
  await submit();
  expect(send).toHaveBeenLastCalledWith(expect.objectContaining({ plan: first.plan }));
});

test('a free lesson waits until all chosen students may book it', async () => {
  renderInApp(<Form canBeFree={() => false} />);
  act(() => form.change({ fee: '0' }));
  await submit();
  expect(send).not.toHaveBeenCalled();
});
