import { connect } from '@/api/endpoint';
import { store } from '@/store';
import { getFundBalance } from './fund';
import { getFundWithdrawConfigV2 } from './withdrawal';

test('limits and fees that the server leaves out are the usual ones', async () => {
  // No scene is open that the wait could belong to.
  jest.spyOn(console, 'error').mockImplementation();
  const { fundSummary, fundWithdrawParam } = store.getState().fund;
  connect(async () => ({
    fund: { id: 1, currency_code: 'AUD' },
    topUpParams: { minTopUpAmt: 20 },
    withdrawalParams: { minWithdrawAmt: 50, withdrawalSurchargeRate: { alipay: 0.01 } },
  }));
  await store.dispatch(getFundBalance());
  await store.dispatch(getFundWithdrawConfigV2());
  expect(store.getState().fund).toMatchObject({
    fundSummary: { balance: 0, topUpParams: { ...fundSummary.topUpParams, minTopUpAmt: 20 } },
    fundWithdrawParam: {
      maxWithdrawAmt: fundWithdrawParam.maxWithdrawAmt,
      minWithdrawAmt: 50,
      withdrawalSurchargeRate: { alipay: 0.01, paypal: 0, bank_xfer: 0 },
    },
  });
});
