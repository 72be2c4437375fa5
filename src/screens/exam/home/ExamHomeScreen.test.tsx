import { act, fireEvent, screen } from '@testing-library/react';
import { connect } from '@/api/endpoint';
import { NoAnswer } from '@/api/failures';
import { labels } from '@/i18n/labels';
import { renderInApp } from '@dev/renderInApp';
import { ExamHomeScreen } from './ExamHomeScreen';

jest.mock('expo-font', () => ({ isLoaded: () => true }));
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
  useRoute: () => ({}),
}));

test('whoever opens the exams without a connection can try again, and reads of none only once that is known', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  connect(() => Promise.reject(new NoAnswer()));
  await act(async () => void renderInApp(<ExamHomeScreen />));
  expect(screen.queryAllByText('0')).toEqual([]);

  const ask = jest.fn(async () => ({ currentExams: [], completedExams: [], pieceEvaluations: [] }));
  connect(ask);
  await act(async () => fireEvent.click(screen.getByRole('button', { name: labels.retry })));
  expect(screen.queryAllByText('0')).toHaveLength(4);
  expect(ask).toHaveBeenCalledTimes(2);
});
