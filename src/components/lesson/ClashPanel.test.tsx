import { screen } from '@testing-library/react';
import type { Clash } from '@/actions/lesson/clash';
import { renderInApp } from '@dev/renderInApp';
import { labels } from '@/i18n/labels';
import { user } from '@/reducers/user';
import { store } from '@/store';
import { ClashPanel } from './ClashPanel';

jest.mock('expo-font', () => ({ isLoaded: () => true }));

const clash: Clash = {
  meet_id: 3,
  people: [{ firstName: 'Daniel', lastName: 'Okafor', avatarUrl: null }],
  status: 'CF',
  start_date_time: '2026-03-05T14:00:00',
  end_date_time: '2026-03-05T15:00:00',
};

test.each([
  ['a student with its host', 'Student', 'Daniel Okafor'],
  ['its host, but not with himself', 'Teacher', labels.groupLesson],
])('another meet at that time is shown to %s', (_, value, name) => {
  store.dispatch(user.actions.updateUserState({ prop: 'vmxRole', value }));
  const idle = { isChecking: false, hasFailed: false, check: () => {}, close: () => {} };
  renderInApp(<ClashPanel {...idle} clash={clash} />);
  expect(screen.getByText(name)).toBeTruthy();
});
