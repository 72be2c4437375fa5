import { connect } from '@/api/endpoint';
import type { OtherProfile } from '@/api/profile';
import { user } from '@/reducers/user';
import { store, type Thunk } from '@/store';
import { navigation, startNavigation } from '@/utils/navigation';
import { alert } from '@/utils/platform/alert';
import { bookLesson, chat, offerRelation, toggleFavourite } from './otherProfile';

jest.mock('@/utils/platform/alert', () => ({ alert: jest.fn() }));

const teacher: OtherProfile = {
  role: 'teacher',
  user: { id: 5, firstName: 'Ada', lastName: 'Byron', avatarUrl: null, level: 1, pidHashed: 'p5' },
  lumarisRoleProfile: {
    id: 50,
    user_id: 5,
    profile_status_id: 1,
    average_rating: '0.0',
    total_rating: 0,
    rating_count: 0,
    description: null,
  },
  answers: [],
  hasLesson: true,
  cr: { room_id: 'room', users: [{ id: 9 } as never] },
  canChat: true,
  shouldShowAddTeacherStudentButton: true,
};
const learner: OtherProfile = { ...teacher, role: 'learner' };
const student = { vmxRole: ['Student'] };

/** Everything that was asked, opened or changed, in order. */
let steps: unknown[];
let isOnline: boolean;

const run = async (viewer: object, action: Thunk<unknown>) => {
  store.dispatch(user.actions.setUserProfile({ id: 1, email: '', firstName: 'Mia', lastName: 'Chen', ...viewer }));
  await store.dispatch(action);
  return steps;
};
const show = (profile: OtherProfile, more = {}) => ({
  profile,
  change: (part: Partial<OtherProfile>) => void steps.push(part),
  ...more,
});

beforeEach(() => {
  steps = [];
  isOnline = true;
  startNavigation(() => true);
  jest.spyOn(console, 'warn').mockImplementation();
  jest.mocked(alert).mockImplementation(title => void steps.push(title));
  jest.spyOn(navigation, 'dispatch').mockImplementation(action => {
    steps.push((action as { payload: { name: string } }).payload.name);
  });
  connect(async ({ method }, path) => {
    await Promise.resolve();
    if (method === 'POST' || path.startsWith('favourite/new')) steps.push(path);
    if (!isOnline) throw 500;
    return { isAddedTeacherStudent: true, favourite: true };
  });
});

test.each([
  ['a teacher', { vmxRole: ['Teacher'] }, teacher, ['Please Note']],
  ['a basic account', { ...student, basic: 1 }, teacher, ['Hint']],
  ['a student', student, teacher, ['calendarSlotPickerScreen']],
])('%s begins a booking', async (_, viewer, profile, expected) => {
  expect(
    await run(
      viewer,
      bookLesson(show(profile), () => {}),
    ),
  ).toEqual(expected);
});

const idle = { ...teacher, hasLesson: false };
test.each([
  ['has lessons by now', async () => teacher, [teacher, 'calendarSlotPickerScreen']],
  ['still has none', async () => idle, [idle, 'Book Lesson']],
  ["can't be asked", () => Promise.reject(500), ['Book Lesson']],
])('booking a teacher without lessons who %s', async (_, answer, expected) => {
  connect(answer);
  expect(
    await run(
      student,
      bookLesson(show(idle), () => {}),
    ),
  ).toEqual(expected);
});

test.each([
  ['a new teacher to a student', student, teacher, ['Favourite']],
  ['a favourite', student, { ...teacher, favourite: true }, []],
  ['a new student to a teacher', { vmxRole: ['Teacher'] }, learner, ['Add Student']],
  ['a student of this teacher', { vmxRole: ['Teacher'] }, { ...learner, isAddedTeacherStudent: true }, []],
  ['somebody who can be neither', student, { ...teacher, shouldShowAddTeacherStudentButton: false }, []],
  ['the own profile', { ...student, id: 5 }, teacher, []],
])('the offer to keep %s', async (_, viewer, profile, expected) => {
  expect(await run(viewer, offerRelation(show(profile)))).toEqual(expected);
});

test.each([true, false])(
  'a teacher of the deck is noted before the chat opens, if the server answers: %s',
  async is => {
    isOnline = is;
    expect(await run(student, chat(show(teacher, { fromCarousel: true })))).toEqual(['teacher-student', 'chatScreen']);
  },
);

test('who has become a student of the teacher is written to, not the administrators', async () => {
  const cr = { room_id: 'theirs', users: [{ id: 5 } as never] };
  connect(async () => ({ ...learner, cr }));
  await run({ vmxRole: ['Teacher'] }, chat(show({ ...learner, canChat: false })));
  expect(jest.mocked(navigation.dispatch)).toHaveBeenCalledWith(
    expect.objectContaining({
      payload: { name: 'chatScreen', params: expect.not.objectContaining({ previewedUser: learner.user }) },
    }),
  );
  expect(steps).toContainEqual(expect.objectContaining({ cr }));
});

test('a heart pressed again before the answer ends as it was pressed last', async () => {
  const sent: string[] = [];
  connect(async (_, path) => {
    sent.push(path);
    await new Promise(done => setTimeout(done, 5));
    return { favourite: path.startsWith('favourite/new'), favouriteList: [] };
  });
  let profile = teacher;
  const press = () => {
    const change = (part: Partial<OtherProfile>) => (profile = { ...profile, ...part });
    return run(student, toggleFavourite({ profile, change }));
  };
  await Promise.all([press(), press()]);
  expect(profile.favourite).toBe(false);
  expect(sent.filter(path => !path.endsWith('all'))).toEqual(['favourite/new?tid=50', 'favourite/delete?tid=50']);
});

test('the heart turns back when the server refuses', async () => {
  isOnline = false;
  expect(await run(student, toggleFavourite(show(teacher)))).toEqual([
    { favourite: true },
    expect.stringContaining('favourite/new'),
    'Error',
    { favourite: false },
  ]);
});

test.each([
  ['a student keeps the teacher', student, [expect.stringContaining('favourite/new')]],
  ['a teacher only comes back', { vmxRole: ['Teacher'] }, []],
])('who completes the account for a favourite and becomes %s', async (_, become, expected) => {
  jest.mocked(alert).mockImplementation((_title, _text, buttons) => buttons?.at(-1)?.onPress?.());
  await run({ ...student, basic: 1 }, toggleFavourite(show(teacher)));
  const [upgrade] = jest.mocked(navigation.dispatch).mock.lastCall!;
  const { goOn } = (upgrade as unknown as { payload: { params: { goOn: () => Promise<void> } } }).payload.params;
  await run(become, () => goOn());
  expect(steps).toEqual(['accountUpgradeChooseRoleScreen', ...expected, 'profilePreviewScreen']);
});
