import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { connect } from '@/api/endpoint';
import { renderInApp } from '@dev/renderInApp';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { alert } from '@/utils/platform/alert';
import { SchoolPendingMembershipListScreen } from './SchoolPendingMembershipListScreen';

jest.mock('@/utils/platform/alert', () => ({ alert: jest.fn() }));
jest.mock('expo-font', () => ({ isLoaded: () => true, loadAsync: async () => {} }));
const alerts = jest.mocked(alert);

const applicant = { id: 71, pid: 5, firstName: 'Ada', lastName: 'Moss', avatarUrl: null, level: 3 };

beforeEach(() => {
  jest.clearAllMocks();
  jest.spyOn(console, 'warn').mockImplementation();
});

/** Chooses from the menu of the only applicant and says yes to a question. Gives what was sent; the list can't be loaded again. */
async function choose(choice: string, profile_type: 'teach' | 'learn', decide = async (): Promise<unknown> => ({})) {
  const sent: unknown[] = [];
  let isLoaded = false;
  connect(async ({ method }, path, body) => {
    if (method === 'POST') {
      sent.push(path, JSON.parse(JSON.stringify(body)));
      return decide();
    }
    if (isLoaded) throw 500;
    isLoaded = true;
    return { pendingProfiles: [{ ...applicant, profile_type }] };
  });
  renderInApp(
    <NavigationContainer>
      <SchoolPendingMembershipListScreen route={{ params: { organisationId: 4 } }} />
    </NavigationContainer>,
  );
  fireEvent.click(await screen.findByText('Ada Moss'));
  fireEvent.click(await screen.findByRole('button', { name: choice }));
  const [question] = alerts.mock.calls;
  if (question) expect(sent).toEqual([]);
  await act(async () => question?.[2]?.at(-1)?.onPress?.());
  return { sent, isAsked: Boolean(question) };
}

test.each([
  ['Approve', 'teach', false, '71/approve', { oid: 4, omid: 71 }],
  ['Decline', 'teach', true, '71/decline', { oid: 4, omid: 71 }],
  ['Blacklist Moss', 'teach', true, 'blacklist', { oid: 4, tpid: 5 }],
  ['Blacklist Moss', 'learn', true, 'blacklist', { oid: 4, lpid: 5 }],
] as const)('%s: a %s profile leaves the list', async (choice, type, isAsked, path, body) => {
  expect(await choose(choice, type)).toEqual({ sent: [`organisation-membership/${path}`, body], isAsked });
  await waitFor(() => expect(screen.queryByText('Ada Moss')).toBeNull());
});

test('who has taken the request back leaves the list, and the administrator hears of it', async () => {
  await choose('Approve', 'teach', () => Promise.reject(404));
  await waitFor(() => expect(screen.queryByText('Ada Moss')).toBeNull());
  expect(alerts.mock.calls).toEqual([['', messages.joinRequestIsGone]]);
});

test('who could not be let in stays, and the administrator hears of it', async () => {
  await choose('Approve', 'teach', () => Promise.reject(500));
  await waitFor(() => expect(alerts.mock.calls).toEqual([[labels.error, messages.somethingWrong, undefined]]));
  expect(screen.getAllByText('Ada Moss')).not.toEqual([]);
});
