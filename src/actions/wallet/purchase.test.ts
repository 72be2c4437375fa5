import { connect } from '@/api/endpoint';
import { messages } from '@/i18n/messages';
import { exam } from '@/reducers/exam';
import { store } from '@/store';
import { fetchSheetMusicPrice } from '@/actions/exam/musicLibrary';
import { getAppealDue } from '@/actions/exam/results';

jest.mock('@/utils/platform/CardSheet', () => ({ askForCard: async () => 'nonce' }));

const sheetMusic = () => store.dispatch(fetchSheetMusicPrice(3));
const appeal = () => {
  store.dispatch(exam.actions.updateAppealDetailsState({ prop: 'paymentCurrency', value: 'CNY' }));
  return store.dispatch(getAppealDue());
};

test.each([
  ['sheet music by card', sheetMusic, 'BT', 'Error', messages.purchaseSheetMusicFail],
  ['sheet music at Alipay', sheetMusic, 'AP', 'Payment Gateway Error', messages.paymentGatewayError],
  ['sheet music at WeChat', sheetMusic, 'WX', 'Error', messages.purchaseSheetMusicFail],
  ['an appeal by card', appeal, 'BT', 'Examination Appeal', messages.appealSubmitFail],
  ['an appeal at Alipay', appeal, 'AP', 'Examination Appeal', messages.appealSubmitFail],
] as const)('a refused payment of %s says so in its own words', async (_, ask, way, title, content) => {
  jest.spyOn(console, 'warn').mockImplementation();
  connect(async ({ method, path }) => {
    if (path.startsWith('sheet-music/price')) return { sheetMusicPrice: { price: 5, currencyCode: 'CNY' } };
    if (path === 'payment/token/braintree') return { token: 'token' };
    if (method === 'POST') throw 422;
    return { paymentHistory: [], appealExams: [] };
  });
  const due = await ask();
  expect(await store.dispatch(due!.paymentCallbacks[way]!)).toMatchObject({ mode: 'error', title, content });
});
