import * as api from '@/api/fund';
import { fund } from '@/reducers/fund';
import type { State, Thunk } from '@/store';
import { pagesOf } from '@/actions/pages';
import { loader, orNull, request, wait } from '@/actions/request';

const { updateFundState, updateFundSummaryState, updateFundTxnHistoryState } = fund.actions;
export const { resetFundTxnDetailState } = fund.actions;

const balance = loader(value => updateFundSummaryState({ prop: 'isBalanceLoading', value }));
export const getFundBalance = () =>
  balance(api.getFundBalanceDetails, ({ fund: { id, balance, currency_code }, topUpParams }, dispatch) => {
    dispatch(updateFundSummaryState({ prop: 'id', value: id }));
    dispatch(updateFundSummaryState({ prop: 'balance', value: balance }));
    if (topUpParams) dispatch(updateFundSummaryState({ prop: 'topUpParams', value: topUpParams }));
    dispatch(updateFundSummaryState({ prop: 'currencyCode', value: currency_code }));
  });

const recentTxns = loader();
export const getRecentTxnList = () =>
  recentTxns(api.getRecentFundTxnList, ({ fundTxns, more }, dispatch) => {
    dispatch(updateFundSummaryState({ prop: 'recentTxnHistoryList', value: fundTxns }));
    dispatch(updateFundSummaryState({ prop: 'moreTxnHistory', value: more }));
  });

/** Gives whether the transactions have loaded. */
export const refreshWallet = (): Thunk<Promise<boolean>> => dispatch => {
  void dispatch(getFundBalance());
  return dispatch(getRecentTxnList());
};

const history = pagesOf(({ fund }: State) => fund.fundTxnHistory, 'txnHistoryList', updateFundTxnHistoryState);
export const getFundTxnHistoryListByPage = ({ page }: { page: number }) =>
  history(page, async page => (await api.getFundTxnListByPage({ page })).fundTxns);

const detail = loader();
export const getFundTransactionDetail = ({ fundTxnId }: { fundTxnId: number }) =>
  detail(
    () => api.getFundTxnDetail({ fundTxnId }),
    (value, dispatch) => {
      dispatch(updateFundState({ prop: 'fundTxnDetails', value }));
    },
  );

/** The amounts that are offered for a top-up. No screen offers any: people type what they want. */
export const getFundPriceList = () =>
  request(null, async dispatch => {
    const { fundPrices } = await api.getFundPrices();
    dispatch(updateFundState({ prop: 'fundPrices', value: fundPrices }));
  });

/** Gives null when the rate can't be had. */
export const getExchangeRate =
  (currencies: { fromCurrency: string; toCurrency: string }): Thunk<Promise<number | null>> =>
  async dispatch => {
    const answer = await dispatch(wait(api.getLumarisExchangeRate(currencies))).catch(orNull);
    return answer && answer.rate > 0 ? answer.rate : null;
  };
