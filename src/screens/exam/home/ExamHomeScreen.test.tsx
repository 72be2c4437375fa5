import { act } from '@testing-library/react';
import { connect } from '@/api/endpoint';
import { NoAnswer } from '@/api/failures';
import { common } from '@/reducers/common';
import { store } from '@/store';
import { renewAll } from '@/utils/renewals';
import { renderInApp } from '@dev/renderInApp';
import { ExamHomeScreen } from './ExamHomeScreen';

jest.mock('expo-font', () => ({ isLoaded: () => true }));
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
  useRoute: () => ({}),
}));

test('who opens the exams without a connection reads why there are none, once', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  const ask = jest.fn().mockRejectedValue(new NoAnswer());
  connect(ask);
  const isTold = () => store.getState().common.isShowNetworkErrorModal;
  await act(async () => void renderInApp(<ExamHomeScreen />));
  expect(isTold()).toBe(true);

  await act(async () => {
    store.dispatch(common.actions.updateCommonStates({ prop: 'isShowNetworkErrorModal', value: false }));
    renewAll();
  });
  expect([ask.mock.calls.length, isTold()]).toEqual([4, false]);
});
