import AsyncStorage from '@react-native-async-storage/async-storage';
import { connect } from '@/api/endpoint';
import { messages } from '@/i18n/messages';
import { store } from '@/store';
import { payWithAlipay } from '@/utils/platform/alipay';
import { payFundDepositByAlipayCN } from './topUp';

jest.mock('@/utils/platform/alipay');

// What is in doubt is asked about at the next try.
beforeEach(() => AsyncStorage.clear());

test.each([
  ['is in the wallet', '9000', true, 'success', 'You have successfully deposited AUD$100 into your wallet.'],
  ["isn't in the wallet yet", '9000', false, 'alert', messages.topUpPaymentProcessing],
  ['Alipay itself is unsure of', '8000', false, 'alert', messages.notConfirmed],
])('money that %s', async (_, resultStatus, isPaymentExist, mode, content) => {
  jest.spyOn(console, 'warn').mockImplementation();
  const result = JSON.stringify({ alipay_trade_app_pay_response: { out_trade_no: '7' } });
  jest.mocked(payWithAlipay).mockResolvedValue({ resultStatus, result });
  connect(async ({ path }) => {
    if (path.startsWith('fund-txns')) return { fundTxns: { data: [] } };
    return path.startsWith('payment/alipay-cn/paid') ? { isPaymentExist } : { result: 'order', isSandbox: false };
  });
  const payment = { currencyCode: 'AUD', amount: 100, cnyAmount: '470', surchargeAmount: 0, totalCnyAmount: '470.00' };
  expect(await store.dispatch(payFundDepositByAlipayCN(payment))).toMatchObject({ mode, content });
});
