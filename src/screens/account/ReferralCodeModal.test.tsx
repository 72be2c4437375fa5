import { act, fireEvent, screen } from '@testing-library/react';
import { createRef } from 'react';
import { connect } from '@/api/endpoint';
import { labels } from '@/i18n/labels';
import { ReferralCodeModal } from './ReferralCodeModal';
import { renderInApp } from '@dev/renderInApp';
import type { Opening } from '@/components/window/useOpening';

jest.mock('expo-font', () => ({ isLoaded: () => true }));

/** The codes that the server was asked for, with what answers them. */
let questions: { code: string; answer: (value: unknown) => void; fail: (reason: unknown) => void }[];
let confirmed: string[];

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  questions = [];
  confirmed = [];
  connect(
    (_, __, body) =>
      new Promise((answer, fail) => {
        questions.push({ code: (body as { code: string }).code, answer, fail });
      }),
  );
});

function open(code?: string) {
  const modal = createRef<Opening>();
  renderInApp(<ReferralCodeModal ref={modal} code={code} onCodeConfirmed={record => confirmed.push(record.code)} />);
  act(() => modal.current!.open());
}
const type = (text: string) => fireEvent.change(screen.getByRole('textbox'), { target: { value: text } });
const pass = (time: number) => act(() => jest.advanceTimersByTime(time));
const asked = () => questions.map(({ code }) => code);

test('a code is checked once the typing has paused, and an emptied field never', () => {
  open();
  type('AB');
  pass(1000);
  type('ABC');
  pass(1249);
  expect(asked()).toEqual([]);
  pass(1);
  expect(asked()).toEqual(['ABC']);
  type('ABCD');
  type('');
  pass(5000);
  expect(asked()).toEqual(['ABC']);
});

test('the answer for an earlier text is ignored, and a valid code handed over', async () => {
  open('OLD');
  type('NEW');
  pass(1250);
  const [old, latest] = questions;
  await act(async () => old.answer({ referralCode: {} }));
  expect(screen.queryByText(labels.validCode)).toBeNull();
  await act(async () => latest.answer({ referralCode: {} }));
  fireEvent.click(screen.getByText(labels.useCode));
  expect(confirmed).toEqual(['NEW']);
});

test.each([
  [
    'the reason of the server',
    (question: (typeof questions)[0]) => question.answer({ error: { message: 'Too late.' } }),
    'Too late.',
    false,
  ],
  ['a refusal without a reason', question => question.answer({ error: {} }), labels.invalidCode, false],
  ['a status', question => question.fail(500), labels.unableToVerifyCode, true],
  ['a lost connection', question => question.fail(new TypeError('Failed to fetch')), labels.unableToVerifyCode, true],
] as [string, (question: (typeof questions)[0]) => void, string, boolean][])(
  '%s is shown, and asked again where that may help',
  async (_, answer, text, canRetry) => {
    open('CODE');
    await act(async () => answer(questions[0]));
    expect(screen.getByText(text)).toBeTruthy();
    const retry = screen.queryByText(labels.retry);
    expect(Boolean(retry)).toBe(canRetry);
    if (retry) fireEvent.click(retry);
    expect(asked()).toEqual(canRetry ? ['CODE', 'CODE'] : ['CODE']);
  },
);
