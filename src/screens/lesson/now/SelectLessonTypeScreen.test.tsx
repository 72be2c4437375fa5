import { act, screen } from '@testing-library/react';
import { connect } from '@/api/endpoint';
import { renderInApp } from '@dev/renderInApp';
import { labels } from '@/i18n/labels';
import { fund } from '@/reducers/fund';
import { store } from '@/store';
import { SelectLessonTypeScreen } from './SelectLessonTypeScreen';

jest.mock('expo-font', () => ({ isLoaded: () => true }));
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
  useRoute: () => ({}),
}));

const noah = { firstName: 'Noah', lastName: 'Williams', avatarUrl: null };

test.each([
  ['the student whom it was begun for', 1, null, 'Mia Chen'],
  ['the student who has booked it', -1, noah, 'Noah Williams'],
  ['a student whose name is not known', 2, null, labels.student],
  ['anyone', -1, null, labels.anyone],
])('a lesson that has begun is with %s', async (_, selectedStudentUid, otherUser, name) => {
  const answers: Record<string, object> = {
    'immediate-lesson': {
      lesson: { id: 4, duration: 30, price: 18 },
      slot: { id: 5 },
      lessonSession: { id: 6, otherUser },
      selectedStudentUid,
    },
    'immediate-students': { studentList: [{ userId: 1, firstName: 'Mia', lastName: 'Chen' }] },
  };
  store.dispatch(fund.actions.updateFundSummaryState({ prop: 'currencyCode', value: 'AUD' }));
  connect(async (_, path) => answers[path] ?? { details: {}, fund: {} });
  jest.spyOn(console, 'warn').mockImplementation();
  await act(async () => renderInApp(<SelectLessonTypeScreen />));
  expect(screen.getByText(name)).toBeTruthy();
});
