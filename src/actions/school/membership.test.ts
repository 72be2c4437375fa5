import { waitFor } from '@testing-library/react';
import type { SchoolProfile } from '@/api/organisation';
import { giveUp } from '@/api/client';
import { connect } from '@/api/endpoint';
import { messages } from '@/i18n/messages';
import { organisation } from '@/reducers/organisation';
import { user } from '@/reducers/user';
import { store } from '@/store';
import { alert } from '@/utils/platform/alert';
import { joinSchool, unjoinSchool } from './membership';

jest.mock('@/utils/platform/alert', () => ({ alert: jest.fn() }));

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
});

const elsewhere = { otherGroupMembership: [{ oid: 3, organisation_name: 'Harbour' }] };
test.each([
  ['a student', { vmxRole: ['Student'] }, {}, undefined],
  ['a student of another school', { vmxRole: ['Student'] }, elsewhere, undefined],
  ['a basic account', { vmxRole: ['Student'], basic: 1 }, {}, /complete your profile/],
  ['a teacher', { vmxRole: ['Teacher'] }, {}, /take 15% as commission/],
  ['a teacher of another school', { vmxRole: ['Teacher'] }, elsewhere, /leave 'Harbour' before/],
])('%s would like to join a school', (_, viewer, membership, question) => {
  const sent: string[] = [];
  connect(async ({ method }, path) => void (method === 'POST' && sent.push(path)));
  store.dispatch(user.actions.setUserProfile({ id: 1, email: '', firstName: 'Mia', lastName: 'Chen', ...viewer }));
  store.dispatch(joinSchool(school(2, membership)));
  expect(sent).toEqual(question ? [] : ['organisation/2/join']);
  if (question) expect(asked()).toMatch(question);
});

test('a request that the school has declined is over, also where the school can no longer be seen', async () => {
  connect(() => Promise.reject(404));
  const asked = { organisation_memberships: [{ id: 8, membership_status_id: 2, org_membership_type_id: 1 }] };
  store.dispatch(organisation.actions.showSchool(2));
  store.dispatch(organisation.actions.keepSchoolProfile(school(2, asked)));
  await store.dispatch(unjoinSchool(school(2, asked)));
  expect(store.getState().organisation.schoolProfile.organisation_memberships).toEqual([]);
  expect(alert).not.toHaveBeenCalled();
});

test('of several memberships only the one that shows is ended', async () => {
  const sent: string[] = [];
  connect(async ({ method }, path) => void (method === 'POST' && sent.push(path)));
  const member = { membership_status_id: 1, org_membership_type_id: 1 };
  await store.dispatch(
    unjoinSchool(
      school(2, {
        organisation_memberships: [
          { id: 8, ...member },
          { id: 9, ...member },
        ],
      }),
    ),
  );
  expect(sent).toEqual(['organisation-membership/8/delete']);
});

test('who has left a school needn’t wait for its page', async () => {
  connect(({ method }) => (method === 'POST' ? Promise.resolve({}) : new Promise(() => {})));
  const left = store.dispatch(unjoinSchool(school(2)));
  await new Promise(resolve => setTimeout(resolve));
  giveUp();
  await left;
  expect(store.getState().common.loading).toBe(false);
});

test('who has asked to join, but can not be shown so, hears that something went wrong', async () => {
  connect(async ({ method }) => (method === 'POST' ? {} : Promise.reject(500)));
  store.dispatch(
    user.actions.setUserProfile({ id: 1, email: '', firstName: 'Mia', lastName: 'Chen', vmxRole: ['Student'] }),
  );
  store.dispatch(joinSchool(school(2)));
  await waitFor(() => expect(asked()).toBe(messages.somethingWrong));
});
