import * as api from '@/api/fund';
import { messages } from '@/i18n/messages';
import { fund } from '@/reducers/fund';
import type { Thunk } from '@/store';
import { withPage } from '@/utils/lists';
import { loader, orNull, request, wait } from '@/actions/request';

const { updateFundState, updateFundSummaryState, updateFundTxnHistoryState } = fund.actions;
export const { resetFundTxnDetailState } = fund.actions;

const balance = loader(value => updateFundSummaryState({ prop: 'isBalanceLoading', value }));
export const getFundBalance = () =>
  balance(api.getFundBalanceDetails, ({ fund: { id, balance, currency_code }, topUpParams }, dispatch) => {
    dispatch(updateFundSummaryState({ prop: 'id', value: id }));
    dispatch(updateFundSummaryState({ prop: 'balance', value: balance }));
    dispatch(updateFundSummaryState({ prop: 'topUpParams', value: topUpParams }));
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

const history = loader();
export const getFundTxnHistoryListByPage = ({ page }: { page: number }) =>
  history(
    () => api.getFundTxnListByPage({ page }),
    ({ fundTxns }, dispatch, getState) => {
      const { txnHistoryList } = getState().fund.fundTxnHistory;
      dispatch(
        updateFundTxnHistoryState({ prop: 'txnHistoryList', value: withPage(txnHistoryList, fundTxns.data, page) }),
      );
      dispatch(updateFundTxnHistoryState({ prop: 'page', value: page }));
      dispatch(updateFundTxnHistoryState({ prop: 'maxPage', value: fundTxns.last_page }));
    },
  );

export const getFundTransactionDetail = ({ fundTxnId }: { fundTxnId: number }) =>
  request(
    messages.somethingWrong,
    async dispatch => {
      dispatch(updateFundState({ prop: 'fundTxnDetails', value: await api.getFundTxnDetail({ fundTxnId }) }));
    },
    { isNeeded: true },
  );

/** Gives null when the rate can't be had. */
export const getExchangeRate =
  (currencies: { fromCurrency: string; toCurrency: string }): Thunk<Promise<number | null>> =>
  async dispatch => {
    const answer = await dispatch(wait(api.getLumarisExchangeRate(currencies))).catch(orNull);
    const rate = Number(answer?.rate);
    return rate > 0 ? rate : null;
  };
