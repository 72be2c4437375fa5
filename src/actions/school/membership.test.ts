import type { SchoolProfile } from '@/api/organisation';
import { connect } from '@/api/endpoint';
import { organisation } from '@/reducers/organisation';
import { user } from '@/reducers/user';
import { store } from '@/store';
import { alert } from '@/utils/platform/alert';
import { joinSchool } from './membership';
import { getSchoolPage } from './profile';

jest.mock('@/utils/platform/alert', () => ({ alert: jest.fn() }));

const { dispatch, getState } = store;
const shown = () => getState().organisation;
const school = (id: number, more: Partial<SchoolProfile> = {}) =>
  ({
    id,
    profitPercentage: 15,
    organisation_memberships: [],
    otherGroupMembership: [],
    ...more,
  }) as unknown as SchoolProfile;
const asked = () => jest.mocked(alert).mock.lastCall?.[1];

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
  jest.mocked(alert).mockReset();
  dispatch(organisation.actions.showSchool(0));
});

const elsewhere = { otherGroupMembership: [{ oid: 3, organisation_name: 'Harbour' }] };
test.each([
  ['a student', { vmxRole: ['Student'] }, {}, undefined],
  ['a student of another school', { vmxRole: ['Student'] }, elsewhere, undefined],
  ['a basic account', { vmxRole: ['Student'], basic: 1 }, {}, /complete your profile/],
  ['a teacher', { vmxRole: ['Teacher'] }, {}, /take 15% as commission/],
  ['a teacher of another school', { vmxRole: ['Teacher'] }, elsewhere, /leave 'Harbour' before/],
])('%s joins a school', (_, viewer, membership, question) => {
  const sent: string[] = [];
  connect(async ({ method }, path) => void (method === 'POST' && sent.push(path)));
  dispatch(user.actions.setUserProfile({ id: 1, email: '', firstName: 'Mia', lastName: 'Chen', ...viewer }));
  dispatch(joinSchool(school(2, membership)));
  expect(sent).toEqual(question ? [] : ['organisation/2/join']);
  if (question) expect(asked()).toMatch(question);
});

test('what comes of one school never shows for the next', async () => {
  const arrive: Record<string, () => void> = {};
  connect((_, path) => {
    const id = Number(/(?:organisation\/|orgId=)(\d)/.exec(path)![1]);
    const answer = path.startsWith('organisation/') ? { schoolProfile: school(id) } : { items: [{ id }], maxPage: 1 };
    return new Promise(resolve => {
      const before = arrive[id];
      arrive[id] = () => {
        before?.();
        resolve(answer);
      };
    });
  });
  const pages = [1, 2].map(orgId => dispatch(getSchoolPage({ orgId, page: 1 })));
  arrive[1]();
  await pages[0];
  expect(shown()).toMatchObject({ schoolProfile: { profileAnswers: [] }, schoolAchievements: { achievementList: [] } });
  expect(shown().schoolProfile.id).toBeUndefined();
  arrive[2]();
  await pages[1];
  expect(shown()).toMatchObject({ schoolProfile: { id: 2 }, schoolAchievements: { achievementList: [{ id: 2 }] } });
});
