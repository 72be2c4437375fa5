import { connect } from '@/api/endpoint';
import { NoAnswer } from '@/api/failures';
import { inShape } from '@/api/inShape';
import type { SchoolProfile } from '@/api/organisation';
import { messages } from '@/i18n/messages';
import { organisation } from '@/reducers/organisation';
import { store } from '@/store';
import { applyNewOrganisation, editSchool, saveSchoolOrgProfile, schoolForm } from './founding';

const { dispatch, getState } = store;
const school = {
  id: 5,
  avatarUrl: 'https://lumaris.example/dawn.png',
  schoolName: 'Dawn Chorus',
  description: 'We sing.',
  address: '1 Lark Lane',
  countryId: 'NZ',
  yearFounded: '2011',
} as SchoolProfile;

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
  dispatch(editSchool(school));
});

test.each([
  ['2011', true],
  [String(new Date().getFullYear()), true],
  [String(new Date().getFullYear() + 1), false],
  ['then', false],
  ['', false],
])('founded in "%s"', async (yearFounded, isGood) => {
  dispatch(editSchool({ ...school, yearFounded }));
  expect(await dispatch(schoolForm.check('yearFounded'))).toBe(isGood);
});

const taken = { mode: 'success', content: messages.applySchoolSuccess };
const lost = () => Promise.reject(new NoAnswer());
const saved = { ...school, schoolName: 'Dusk Chorus' };
test.each([
  ['an application that is taken', async () => ({}), [], taken],
  ['a refusal', () => Promise.reject(422), [], { mode: 'error', content: messages.applySchoolFail }],
  ['an answer lost behind the application', lost, [{ id: 9, name: school.schoolName }], taken],
  ['a connection lost for good', lost, null, { mode: 'alert', canRepeat: true }],
])('%s', async (_, send, managed, outcome) => {
  let isSent = false;
  connect(async ({ method }) => {
    if (method === 'GET') return isSent && !managed ? lost() : { organisations: isSent ? managed : [] };
    isSent = true;
    return send();
  });
  expect(await dispatch(applyNewOrganisation())).toMatchObject(outcome);
});

test.each([
  ['', async () => ({ schoolProfile: saved })],
  [', also when the answer is lost', lost],
])('what was saved shows at the school it belongs to%s', async (_, save) => {
  connect(({ method }) => (method === 'POST' ? save() : Promise.resolve({ schoolProfile: saved, organisations: [] })));
  for (const [shown, name] of [
    [4, undefined],
    [5, 'Dusk Chorus'],
  ] as const) {
    dispatch(organisation.actions.showSchool(shown));
    await dispatch(saveSchoolOrgProfile());
    await new Promise(resolve => setTimeout(resolve));
    expect(getState().organisation.schoolProfile.schoolName).toBe(name);
  }
});

test('an answer with no more than what was saved leaves the rest of the school in place', async () => {
  connect(async row => inShape(row, { schoolProfile: { schoolName: 'Dusk Chorus', countryId: 'NZ' } }));
  dispatch(organisation.actions.showSchool(5));
  dispatch(organisation.actions.keepSchoolProfile(school));
  await dispatch(saveSchoolOrgProfile());
  expect(getState().organisation.schoolProfile).toMatchObject({ ...school, schoolName: 'Dusk Chorus' });
});
