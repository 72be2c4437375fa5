import { useEffect } from 'react';
import { fireEvent } from '@testing-library/react';
import { result } from '@/actions/results';
import { Screen } from '@/components/screen/Screen';
import { Modal } from '@/components/window/Modal';
import { renderInApp } from '@dev/renderInApp';
import { LoginScreen } from '@/screens/account/LoginScreen';
import { MessageBar } from '@/screens/chat/MessageBar';
import { keepAwake } from '@/utils/platform/keepAwake';
import { getTimeZone } from '@/utils/platform/locale';
import { restart } from '@/utils/platform/restart';
import { restartAbroad } from './restartAbroad';

jest.mock('expo-font', () => ({ isLoaded: () => true }));
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}));
jest.mock('@/utils/platform/locale', () => ({
  getInterfaceLanguage: () => 'en-AU',
  getTimeZone: jest.fn(() => 'Australia/Melbourne'),
}));
jest.mock('@/utils/platform/restart', () => ({ restart: jest.fn(async () => {}) }));

const messageBar = <MessageBar onSend={() => {}} />;
function Call() {
  useEffect(keepAwake, []);
  return null;
}

test.each([
  { open: 'a list', scene: <Screen title="Lessons" />, isFree: true },
  { open: 'a form with changes', scene: <Screen hasChanges />, isFree: false },
  { open: 'a form without changes', scene: <Screen hasChanges={false} action="Save" />, isFree: true },
  { open: 'a form in which things are only chosen', scene: <Screen action="Save" />, isFree: false },
  { open: 'the login', scene: <LoginScreen />, isFree: true },
  { open: 'a login that somebody has begun', scene: <LoginScreen />, typed: ['mia@example.com'], isFree: false },
  { open: 'the end of a payment', scene: <Screen result={result('success', 'Done', '')} />, isFree: false },
  { open: 'a window', scene: <Modal isVisible>{null}</Modal>, isFree: false },
  { open: 'a call', scene: <Call />, isFree: false },
  { open: 'a message being written', scene: messageBar, typed: ['See you'], isFree: false },
  { open: 'a message that was sent', scene: messageBar, typed: ['See you', ''], isFree: true },
])('in another time zone $open lets the app begin anew: $isFree', ({ scene, typed = [], isFree }) => {
  jest.mocked(restart).mockClear();
  jest.mocked(getTimeZone).mockReturnValue('Australia/Melbourne');
  const { container } = renderInApp(scene);
  for (const value of typed) fireEvent.change(container.querySelector('textarea, input')!, { target: { value } });
  restartAbroad();
  expect(restart).not.toHaveBeenCalled();
  jest.mocked(getTimeZone).mockReturnValue('Asia/Singapore');
  restartAbroad();
  expect(restart).toHaveBeenCalledTimes(Number(isFree));
});
