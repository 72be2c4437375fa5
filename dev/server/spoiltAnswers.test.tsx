import { act, fireEvent, render, screen } from '@testing-library/react';
import { logoutUserSuccess, updateCommonStates } from '@/actions/common';
import { connect, type Send } from '@/api/endpoint';
import { AppShell } from '@/app/AppShell';
import { store } from '@/store';
import { saveToken } from '@/utils/platform/credentials';
import { saveItem } from '@/utils/platform/storage';
import { findRoute } from './answer';
import './answers';
import { createWorld } from './world/world';

jest.mock('@/utils/splashTime');
jest.mock('@/utils/platform/push', () => ({ startPush: () => () => {} }));
jest.mock('expo-font', () => ({ isLoaded: () => true }));

type Nested = Record<string | number, unknown>;
type Way = (string | number)[];

const isNested = (value: unknown): value is Nested => typeof value === 'object' && value !== null;

/** The ways to all values of an answer; in a list only to those of its first entry. */
function waysThrough(value: unknown, way: Way = []): Way[] {
  const keys = Array.isArray(value) ? [0].slice(0, value.length) : isNested(value) ? Object.keys(value) : [];
  return [way, ...keys.flatMap(key => waysThrough((value as Nested)[key], [...way, key]))];
}

/** An answer again and again, each time with one value null, missing or of another kind. Simple values take turns in that. */
function* spoil(answer: string) {
  let turn = 0;
  for (const way of waysThrough(JSON.parse(answer))) {
    const whole: Nested = { answer: JSON.parse(answer) };
    const path = ['answer', ...way];
    const last = path.pop()!;
    const holder = path.reduce((record, key) => record[key] as Nested, whole);
    const value = holder[last];
    const faults = [null, undefined, isNested(value) ? 'text' : typeof value === 'boolean' ? 0 : {}];
    for (const fault of isNested(value) ? faults : [faults[turn++ % 3]]) {
      holder[last] = fault;
      yield { fault: `${way.join('.')} ${JSON.stringify(fault)}`, answer: JSON.stringify(whole.answer) };
    }
  }
}

/** Asks the stand-in server as the person with that address. */
function askAs(email: string): Send {
  const world = createWorld();
  const user = world.people.find(({ record }) => record.email === email);
  const token = user && world.signIn(user.record.id);
  return async ({ server, method }, path, body) => {
    const [route, query] = path.split('?');
    const found = findRoute(server, method, route, new URLSearchParams(query));
    if (!found) throw 501;
    const request = {
      world,
      user,
      token,
      args: found.args,
      body,
      lang: 'en',
      origin: 'http://x',
      renewToken: () => {},
    };
    return found.handler(request as never);
  };
}

const { common } = store.getState();

beforeAll(async () => {
  global.ResizeObserver = class {
    observe() {}
    unobserve() {}
    disconnect() {}
  };
  HTMLDialogElement.prototype.showModal = function showModal() {
    this.open = true;
  };
  for (const method of ['log', 'warn', 'error'] as const) jest.spyOn(console, method).mockImplementation();
  await saveItem('alreadyLaunched', 'true');
  await saveItem('RN_KEYCHAIN_DOWNGRADE_FIXED', 'true');
});

/** The menu of a home, which also signs out; the same on the page that stands for a faulty home; or the login. */
const findWayOn = () => screen.findByRole('button', { name: /^(menu|logout|login)$/i, hidden: true });

/** Starts the app, looks at each page of the home, and tells whether the person can go on. */
async function canBeUsed() {
  const { unmount } = render(<AppShell />);
  try {
    await findWayOn();
    for (const tab of screen.queryAllByRole('tab', { hidden: true })) {
      fireEvent.click(tab);
      await act(async () => {});
    }
    return Boolean(await findWayOn());
  } catch {
    return false;
  } finally {
    for (let button; (button = document.querySelector('[role=alertdialog] button'));) fireEvent.click(button);
    unmount();
    store.dispatch(logoutUserSuccess());
    for (const [prop, value] of Object.entries(common)) store.dispatch(updateCommonStates({ prop, value } as never));
  }
}

test.each([
  ['the login', '', /init/],
  ["a teacher's home", 'teacher@example.com', /^/],
  // All homes begin with the same data.
  ["a student's home", 'student@example.com', /^(?!v2.init)/],
  ["an administrator's home", 'admin@example.com', /^(?!v2.init)/],
  ["a support person's home", 'support@example.com', /^(?!v2.init)/],
])(
  '%s can be used or left whatever is wrong with an answer',
  async (_, email, which) => {
    await saveToken(email);
    const ask = askAs(email);
    const answers = new Map<string, string>();
    let spoilt: { path: string; answer: string } | undefined;
    connect(async (row, path, body) => {
      if (!answers.has(path)) answers.set(path, JSON.stringify(await ask(row, path, body)));
      return JSON.parse(path === spoilt?.path ? spoilt.answer : answers.get(path)!);
    });
    expect(await canBeUsed()).toBe(true);

    const locked: string[] = [];
    const needed = [...answers].filter(([path]) => which.test(path));
    expect(needed).not.toEqual([]);
    for (const [path, whole] of needed)
      for (const { answer, fault } of spoil(whole)) {
        spoilt = { path, answer };
        if (!(await canBeUsed())) locked.push(`${path}: ${fault}`);
      }
    expect(locked).toEqual([]);
  },
  300_000,
);
