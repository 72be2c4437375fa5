import { Linking } from 'react-native';
import { payWithAlipay } from './alipay.ts';

/** An iPhone on which somebody pays for ten seconds, and looks at something else after two. */
const phone = { comeToFront: (_: boolean) => {} };
jest.mock('./device', () => ({ os: 'ios' }));
jest.mock('./appState', () => ({
  onAppState: (listener: typeof phone.comeToFront) => {
    phone.comeToFront = listener;
    return () => {};
  },
}));
jest.mock('../../../modules/alipay', () => ({
  pay: () => new Promise(resolve => setTimeout(() => resolve({ resultStatus: '9000', result: '' }), 10_000)),
}));

test.each([
  ['in the app of Alipay, and has come back from there', true, '8000'],
  ['on its page within ours', false, '9000'],
])('who pays %s', async (_, isInstalled, resultStatus) => {
  jest.useFakeTimers();
  jest.spyOn(Linking, 'canOpenURL').mockResolvedValue(isInstalled);
  const end = payWithAlipay({ orderString: '', isSandbox: false });
  await jest.advanceTimersByTimeAsync(2000);
  phone.comeToFront(false);
  phone.comeToFront(true);
  await jest.advanceTimersByTimeAsync(8000);
  expect(await end).toMatchObject({ resultStatus });
  jest.useRealTimers();
});
