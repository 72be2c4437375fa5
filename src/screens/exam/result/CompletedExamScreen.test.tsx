import { screen } from '@testing-library/react';
import type { Exam } from '@/api/exam';
import { renderInApp } from '@dev/renderInApp';
import { STRING } from '@/constants/values';
import { labels } from '@/i18n/labels';
import { user } from '@/reducers/user';
import { store } from '@/store';
import { startNavigation } from '@/utils/navigation';
import { CompletedExamScreen } from './CompletedExamScreen';

jest.mock('expo-font', () => ({ isLoaded: () => true }));
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}));

const exam: Exam = { id: 1, instrumentName: 'Piano', grade: 'Grade 5', gradeId: 5, examStatus: 'MC', mark: 72 };
const report = labels.sendReportToMyEmail;
const certificate = labels.sendCertToMyEmail;

test.each<[string, Partial<Exam>, keyof typeof STRING.ROLE, string[]]>([
  ['a good one', {}, 'STUDENT', [report, certificate, labels.appeal]],
  ['one that is just passed', { mark: 50 }, 'STUDENT', [report, labels.appeal]],
  ['one under appeal', { appealTypeId: 0 }, 'STUDENT', [report, certificate]],
  ['one that a teacher has paid', { psId: 7 }, 'TEACHER', [report, certificate, labels.appeal]],
  ['one that the student has paid', { psId: 8 }, 'TEACHER', [report]],
])('what can be done about %s', (_, more, role, expected) => {
  startNavigation(() => true);
  store.dispatch(user.actions.updateUserState({ prop: 'id', value: 7 }));
  store.dispatch(user.actions.updateUserState({ prop: 'vmxRole', value: [STRING.ROLE[role]] }));
  renderInApp(<CompletedExamScreen route={{ params: { examItem: { ...exam, ...more } } }} />);
  const names = screen.getAllByRole('button').map(button => button.textContent!.replace(/^[^A-Z]+/, ''));
  expect(names.filter(Boolean)).toEqual(expected);
});
