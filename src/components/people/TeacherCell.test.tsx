import { StackActions } from '@react-navigation/native';
import { fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import type { FoundSchool, FoundTeacher } from '@/api/findTeacher';
import { store } from '@/store';
import { navigation, startNavigation } from '@/utils/navigation';
import { membershipBadge, TeacherCell } from './TeacherCell';

jest.mock('expo-font', () => ({ isLoaded: () => true }));

const teacher: FoundTeacher = {
  id: 5,
  firstname: 'Ada',
  lastname: 'Byron',
  avatarURL: null,
  user_level_id: 0,
  profile_status_id: 1,
  languages: [],
  subjects: [],
  average_rating: '0.0',
};
const school: FoundSchool = {
  id: 6,
  organisation_status_id: 1,
  name: 'North',
  avatar_url: null,
  active_teach_profiles_count: 2,
  subjects: [null],
  organisation_memberships: [],
};
const press = jest.spyOn(navigation, 'dispatch').mockImplementation();

const show = (cell: Parameters<typeof TeacherCell>[0]) =>
  render(
    <Provider store={store}>
      <TeacherCell {...cell} />
    </Provider>,
  );

test.each([
  [
    'a teacher',
    { ...teacher, featuredArticles: [] },
    'profilePreviewScreen',
    { teachId: 5, known: expect.objectContaining({ firstName: 'Ada', lastName: 'Byron' }) },
  ],
  [
    'a featured teacher',
    {
      ...teacher,
      featuredArticles: [
        { id: 3, sources: [] },
        { id: 4, sources: [] },
      ],
    },
    'articleScreen',
    { id: 3 },
  ],
  ['a school', school, 'schoolProfilePreviewScreen', { orgId: 6 }],
  ['a request, whatever else it holds', { ...school, message: 'Teach!' }, 'subjectRequestScreen', { selectedIndex: 1 }],
  ['the call for help', { id: 'HELP_SHORTCUT' }, 'chatListScreen', { shouldLaunchAdmin: true }],
])('%s leads on, unless the list has other plans', (_, item, scene, params) => {
  startNavigation(() => true);
  const { unmount } = show({ item });
  fireEvent.click(screen.getByRole('button'));
  expect(press).toHaveBeenLastCalledWith(StackActions.push(scene, params));
  unmount();

  press.mockClear();
  const onPress = jest.fn();
  show({ item, onPress });
  fireEvent.click(screen.getByRole('button'));
  expect([onPress.mock.calls.length, press.mock.calls.length]).toEqual([1, 0]);
});

test.each([
  [1, 2, 'Admin'],
  [1, 1, 'Joined'],
  [2, 2, 'Request Sent'],
  [3, 2, undefined],
])('a membership with the status %i and type %i shows as %s', (membership_status_id, org_membership_type_id, text) => {
  expect(membershipBadge({ membership_status_id, org_membership_type_id })?.text).toBe(text);
});
