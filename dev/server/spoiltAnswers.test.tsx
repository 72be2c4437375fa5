import { Fragment, type ReactNode } from 'react';
import type { FlashListProps } from '@shopify/flash-list';
import { act, fireEvent, render, waitFor } from '@testing-library/react';
import { loginUserAndSaveTokenV2 } from '@/actions/account/session';
import { logoutUserSuccess, updateCommonStates } from '@/actions/common';
import { connect, type Row, type Send } from '@/api/endpoint';
import { inShape } from '@/api/inShape';
import { answers as answerShapes, records, type Shape } from '@/api/shapes';
import { AppShell } from '@/app/AppShell';
import { messages } from '@/i18n/messages';
import { store, type Thunk } from '@/store';
import { backTo, open, type SceneKey, type SceneParams } from '@/utils/navigation';
import { saveToken } from '@/utils/platform/credentials';
import { saveItem } from '@/utils/platform/storage';
import { findRoute } from './answer';
import './answers';
import { callsOf } from './world/calls';
import { offersOf } from './world/offers';
import { schoolsManagedBy } from './world/schools';
import { createWorld } from './world/world';

jest.mock('@/utils/splashTime');
jest.mock('@/utils/platform/push', () => ({ startPush: () => () => {}, showPushesInFront: () => () => {} }));
jest.mock('expo-font', () => ({ isLoaded: () => true, loadAsync: async () => {} }));

jest.mock('@shopify/flash-list', () => ({ FlashList: mockList }));

/** The tests' browser has no sizes, in which no row would be in sight. */
const mockList = ({ data, renderItem, ListHeaderComponent, ListEmptyComponent }: FlashListProps<unknown>) => (
  <>
    {ListHeaderComponent as ReactNode}
    {data?.length
      ? data
          .slice(0, 3)
          .map((item, index) => <Fragment key={index}>{renderItem?.({ item, index, target: 'Cell' })}</Fragment>)
      : (ListEmptyComponent as ReactNode)}
  </>
);

type Nested = Record<string | number, unknown>;
type Way = (string | number)[];

const isNested = (value: unknown): value is Nested => typeof value === 'object' && value !== null;

/** The ways to all records and lists of an answer; in a list only to its first entry. */
function waysThrough(value: unknown, way: Way = []): Way[] {
  if (!isNested(value)) return [];
  const keys = Array.isArray(value) ? [0] : Object.keys(value);
  return [way, ...keys.flatMap(key => waysThrough(value[key], [...way, key]))];
}

/** A value that is null, missing or of another kind. Faults take turns, or the homes would be started for minutes. */
const faults = [null, undefined, { text: '' }];
let turn = 0;

/** An answer again and again, each time with a fault in place of one record or list, or of a record's simple values. */
function* spoil(answer: string) {
  for (const way of waysThrough(JSON.parse(answer)))
    for (const place of ['', '.*']) {
      const whole = { answer: JSON.parse(answer) };
      const path = ['answer', ...way];
      const last = path.pop()!;
      const holder = path.reduce<Nested>((record, key) => record[key] as Nested, whole);
      const fault = faults[turn++ % faults.length];
      if (!place) holder[last] = Array.isArray(holder[last]) ? fault : fault && 'text';
      else
        for (const [key, value] of Object.entries(holder[last] as Nested))
          // A server that says that the app is too old locks it with good reason.
          if (!isNested(value)) (holder[last] as Nested)[key] = typeof value === 'boolean' ? null : fault && 'text';
      yield { fault: `${way.join('.')}${place} ${JSON.stringify(fault)}`, answer: JSON.stringify(whole.answer) };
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
  // React notes one with each element, and nobody reads them here.
  Error.stackTraceLimit = 0;
  for (const method of ['log', 'warn', 'error'] as const) jest.spyOn(console, method).mockImplementation();
  await saveItem('alreadyLaunched', 'true');
  await saveItem('RN_KEYCHAIN_DOWNGRADE_FIXED', 'true');
});

/** The menu of a home, which also signs out; the same on the page that stands for a faulty home; or the login. */
const findWayOn = () =>
  waitFor(
    () => {
      const buttons = [...document.querySelectorAll('button, [role=button]')];
      const names = buttons.map(button => button.getAttribute('aria-label') ?? button.textContent);
      expect(names).toContainEqual(expect.stringMatching(/^(menu|logout|login)$/i));
    },
    { timeout: 30_000 },
  );

/** Something of the app couldn't be drawn. */
const isClosed = () => document.body.textContent!.includes(messages.somethingWrong);

/** Starts the app, looks at each page of the home, and tells whether the person can go on. */
async function canBeUsed(signIn?: Thunk<unknown>) {
  const { unmount } = render(<AppShell />);
  try {
    await findWayOn();
    if (signIn) {
      await act(async () => void (await store.dispatch(signIn)));
      await findWayOn();
    }
    for (const tab of document.querySelectorAll('[role=tab]')) {
      fireEvent.click(tab);
      await act(async () => {});
    }
    await findWayOn();
    return !isClosed();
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
    let spoilt = new Map<string, string>();
    connect(async (row, path, body) => {
      if (!answers.has(path)) answers.set(path, JSON.stringify(await ask(row, path, body)));
      return inShape(row, JSON.parse(spoilt.get(path) ?? answers.get(path)!));
    });
    // The others are still signed in.
    const signIn = email.startsWith('support') ? loginUserAndSaveTokenV2(email) : undefined;
    expect(await canBeUsed(signIn)).toBe(true);

    const needed = [...answers].filter(([path]) => which.test(path));
    expect(needed).not.toEqual([]);
    const isUsableWith = (faulty: { path: string; answer: string }[]) => {
      spoilt = new Map(faulty.map(({ path, answer }) => [path, answer]));
      return canBeUsed(signIn);
    };
    const locked: string[] = [];
    // Nothing else is asked for after a faulty start, so its faults come one by one. The others come together, and are
    // told apart only if something goes wrong.
    const all = needed.map(([path, whole]) => [...spoil(whole)].map(each => ({ ...each, path })));
    const [first, others] = [/init/, /^(?!.*init)/].map(part => all.filter(([{ path }]) => part.test(path)));
    const rounds = Array.from({ length: Math.max(0, ...others.map(({ length }) => length)) }, (_, round) =>
      others.flatMap(faulty => faulty[round] ?? []),
    );
    for (const faulty of [...first.flat().map(each => [each]), ...rounds]) {
      if (await isUsableWith(faulty)) continue;
      for (const each of faulty) if (!(await isUsableWith([each]))) locked.push(`${each.path}: ${each.fault}`);
    }
    expect(locked).toEqual([]);
  },
  300_000,
);

type Visit = { [Key in SceneKey]: [Key, ...SceneParams<Key>] }[SceneKey];

/** What the scenes below are opened with. Each start of the stand-in server begins with the same world. */
const world = createWorld();
const [student, teacher] = ['student', 'teacher'].map(name => world.personByEmail(`${name}@example.com`)!);
const booked = callsOf(world, teacher).filter(({ seats }) =>
  seats.some(({ personId }) => personId === student.record.id),
);
const lastOf = (type: 'bs' | 'm') => booked.findLast(call => call.type === type && call.status === 'CP')!.id;
const exam = world.examBoard.exams.find(({ byId }) => byId === student.record.id)!;
const school = schoolsManagedBy(world, teacher)[0];
const offers = offersOf(world, teacher);

const people: [string, string, Visit[]][] = [
  [
    'a teacher',
    'teacher@example.com',
    [
      ['teacherLessonBookingListScreen'],
      ['teacherLessonBookingDetailScreen', { id: lastOf('bs') }],
      ['scheduledMeetDetailScreen', { meetId: lastOf('m') }],
      ['createMeetScheduleScreen'],
      ['createLessonScreen'],
      ['teacherEditLessonScreen', { lessonId: offers.find(({ lesson_id }) => lesson_id)!.lesson_id! }],
      ['editMeetScheduleScreen', { meetScheduleId: offers.find(({ slot_type }) => slot_type === 'ms')!.id }],
      ['profilePreviewScreen', { learnId: student.record.lumarisProfileId! }],
      ['achievementScreen'],
      ['teacherProfileScreen'],
      ['studentProfileEditScreen', { studentId: student.record.id }],
      ['teacherExamListScreen'],
      ['chatListScreen'],
      ['schoolAdminProfileScreen', { orgId: school.id }],
      ['schoolTeacherListScreen', { organisationId: school.id }],
      ['schoolFeeCategoryEditScreen', { orgId: school.id, orgFeeCategoryId: school.feeCategories[0].id }],
    ],
  ],
  [
    'a student',
    'student@example.com',
    [
      ['studentLessonBookingDetailScreen', { id: lastOf('bs') }],
      ['profilePreviewScreen', { teachId: teacher.record.teachId! }],
      ['achievementPreviewScreen', { uid: teacher.record.id }],
      ['editSubjectCriteriaScreen', { selected: 'any' }],
      ['wizardResultScreen', { searchType: 'by_name', q: 'a' }],
      ['myReferralCodeScreen'],
      ['editEmailScreen'],
      ['candidateNewPieceEvaluationScreen'],
      ['candidateEditExamScreen', { examId: exam.id }],
      ['schoolProfilePreviewScreen', { orgId: school.id }],
    ],
  ],
];

type Change = (answer: string, row: Row) => string;
const asItIs: Change = answer => answer;

/** Starts the app for a person, perhaps with changed answers, and gives what visits a scene with others. */
async function startAs(email: string, change = asItIs) {
  await saveToken(email);
  const ask = askAs(email);
  const answers = new Map<string, string>();
  let asked = new Map<string, string>();
  let count = 0;
  connect(async (row, path, body) => {
    count++;
    if (!answers.has(path)) answers.set(path, JSON.stringify(await ask(row, path, body)));
    asked.set(path, answers.get(path)!);
    return inShape(row, JSON.parse(change(answers.get(path)!, row)));
  });
  const settle = async () => {
    for (let seen = -1; seen !== count;) {
      seen = count;
      for (let turn = 0; turn < 5; turn++) await act(() => new Promise(resolve => setTimeout(resolve)));
    }
  };
  render(<AppShell />);
  await findWayOn();
  await settle();
  return async ([key, params]: [SceneKey, object?], changed = asItIs) => {
    change = changed;
    asked = new Map();
    act(() => open(key, params as never));
    await settle();
    const typed = [...document.querySelectorAll('input')].map(({ value }) => value);
    const met = { isUsable: !isClosed(), text: [document.body.textContent, ...typed].join(' '), asked };
    for (let button; (button = document.querySelector('[role=alertdialog] button'));) fireEvent.click(button);
    act(() => backTo('landingScreen'));
    return met;
  };
}

test.each(people)(
  'every scene of %s can be used whatever is wrong with an answer',
  async (_, email, visits) => {
    const visit = await startAs(email);
    const closed: string[] = [];
    for (const scene of visits) {
      const { isUsable, asked } = await visit(scene);
      expect(isUsable).toBe(true);
      const spoilt = [...asked.values()].map(answer => ({ answer, faults: [...spoil(answer)] }));
      const rounds = Math.max(...spoilt.map(({ faults }) => faults.length));
      for (let round = 0; round < rounds; round++) {
        const now = new Map(spoilt.flatMap(({ answer, faults }) => (faults[round] ? [[answer, faults[round]]] : [])));
        if ((await visit(scene, answer => now.get(answer)?.answer ?? answer)).isUsable) continue;
        for (const [whole, { answer, fault }] of now)
          if (!(await visit(scene, each => (each === whole ? answer : each))).isUsable)
            closed.push(`${scene[0]}: ${fault} in ${whole.slice(0, 200)}`);
      }
    }
    expect(closed).toEqual([]);
  },
  300_000,
);

/** The same answer as other servers write it: 45.5 as "0,045.5", false as "0", and a list as a record. */
const writeOtherwise: Change = answer =>
  JSON.stringify(JSON.parse(answer), (_, value) => {
    if (typeof value === 'number')
      return value.toLocaleString('en', { minimumIntegerDigits: 4, maximumFractionDigits: 20 });
    if (typeof value === 'boolean') return String(Number(value));
    return Array.isArray(value) ? { ...value } : value;
  });

/** An answer with those texts, numbers, lists and records alone that its type says are always there. */
const leaveOut: Change = (answer, { method, path }) => {
  const cut = (value: unknown, shape: Shape): unknown => {
    if (Array.isArray(value) && Array.isArray(shape)) return value.map(entry => cut(entry, shape[0]));
    if (!isNested(value) || typeof shape !== 'number') return value;
    const rest = { ...value };
    for (const [name, kind, lack] of records[shape])
      if (lack) delete rest[name];
      else rest[name] = cut(rest[name], kind);
    return rest;
  };
  return JSON.stringify(cut(JSON.parse(answer), answerShapes[`${method} ${path}`] ?? 't'));
};

/** Other main pages, which ask for little. */
const pages = {
  both: [
    'homeScreen',
    'walletSummaryScreen',
    'fundTransactionListScreen',
    'fundWithdrawalListScreen',
    'topUpFundScreen',
    'notificationListScreen',
    'musicPieceListScreen',
    'eventEnrolmentListScreen',
    'teacherProfileScreen',
  ],
  teacher: [
    'teacherPieceEvaluationListScreen',
    'teacherPaymentHistoryListScreen',
    'teacherStudentListScreen',
    'myCalendarScreen',
    'selectLessonTypeScreen',
    'immediateMeetScreen',
    'hostedMeetScheduleListScreen',
    'teacherEditLessonListScreen',
    'managingSchoolListScreen',
  ],
  student: [
    'candidateExamListScreen',
    'candidatePieceEvaluationListScreen',
    'candidatePaymentHistoryListScreen',
    'studentLessonBookingListScreen',
    'myLessonTeacherListScreen',
  ],
} satisfies Record<string, SceneKey[]>;

test.each(people)(
  '%s reads the same whichever way answers are written, and no nonsense where nothing comes that may lack',
  async (_, email, visits) => {
    const visit = await startAs(email, writeOtherwise);
    const others = [...pages.both, ...(email.startsWith('teacher') ? pages.teacher : pages.student)];
    for (const scene of [...visits, ...others.map((key): [SceneKey] => [key])]) {
      const before = await visit(scene);
      const written = await visit(scene, writeOtherwise);
      // Meanwhile a minute may have gone by.
      const after = await visit(scene);
      expect([before.text, after.text]).toContain(written.text);
      const least = await visit(scene, leaveOut);
      expect({ scene, ...least }).toMatchObject({
        isUsable: true,
        text: expect.not.stringMatching(/NaN|undefined|null|Invalid|\[object/),
      });
    }
  },
  300_000,
);
