import * as api from '@/api/fund';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fund } from '@/reducers/fund';
import type { Thunk } from '@/store';
import { checkPaymentMethodField, type PaymentMethodField } from '@/utils/money/paymentMethod';
import { refreshWallet } from './fund';
import { loader, request, wait } from '@/actions/request';
import { endUnlessDone, endWith, inSteps, result } from '@/actions/results';
import { getUserProfileInfo } from '@/actions/account/user';

const { updateFundState, updateFundPaymentMethodState, updateWithdrawalListState, updateNewPaymentMethodError } =
  fund.actions;
export const { updateNewPaymentMethodState, resetNewPaymentMethodState } = fund.actions;

export const getFundWithdrawConfigV2 = () =>
  request(
    messages.somethingWrong,
    async dispatch => {
      const { withdrawalParams } = await api.getWithdrawFundParamsV2();
      dispatch(updateFundState({ prop: 'fundWithdrawParam', value: withdrawalParams }));
    },
    { isNeeded: true },
  );

const withdrawals = loader();
export const getWithdrawalList = () =>
  withdrawals(api.getWithdrawals, ({ withdrawals }, dispatch) => {
    dispatch(updateWithdrawalListState({ prop: 'withdrawalList', value: withdrawals }));
  });

const paymentMethods = loader(value => updateFundPaymentMethodState({ prop: 'isLoading', value }));
export const getPaymentMethodDetailList = () =>
  paymentMethods(api.getPaymentMethodDetails, ({ paymentMethodDetails }, dispatch) => {
    dispatch(updateFundPaymentMethodState({ prop: 'paymentMethodList', value: paymentMethodDetails }));
  });

export const deletePaymentMethod = ({ paymentMethodDetailId }: { paymentMethodDetailId: number }) =>
  request(messages.somethingWrong, async dispatch => {
    // The wait lasts until the list is there anew: the old one still offers what is gone.
    await api
      .deletePaymentMethodDetail({ paymentMethodDetailId })
      .finally(() => dispatch(getPaymentMethodDetailList()));
  });

export const validateAddNewPaymentMethodField =
  (prop: PaymentMethodField): Thunk =>
  (dispatch, getState) => {
    const { newPaymentMethod } = getState().fund;
    if (prop in newPaymentMethod.error)
      dispatch(
        updateNewPaymentMethodError({
          prop: prop as keyof typeof newPaymentMethod.error,
          error: checkPaymentMethodField(prop, newPaymentMethod),
        }),
      );
  };

export const saveNewPaymentMethodDetailV2 = () =>
  inSteps(async (dispatch, getState) => {
    await dispatch(wait(api.createNewPaymentMethodDetailV2(getState().fund.newPaymentMethod))).catch(
      endWith(labels.addPaymentMethod, messages.addPaymentMethodFail),
    );
    void dispatch(getPaymentMethodDetailList());
    return result('success', labels.addPaymentMethod, messages.addPaymentMethodSuccess);
  });

/** The password goes to the server and nowhere else. */
export const createNewWithdrawalV2 = (withdrawal: Parameters<typeof api.makeNewWithdrawalV2>[0]) =>
  inSteps(async dispatch => {
    try {
      await dispatch(wait(api.makeNewWithdrawalV2(withdrawal))).catch(error =>
        endUnlessDone(
          labels.withdraw,
          error === 403 ? messages.enteredIncorrectPassword : messages.makeWithdrawalFailed,
        )(error),
      );
      return result('success', labels.withdraw, messages.makeWithdrawalSuccess);
    } finally {
      void dispatch(getWithdrawalList());
      void dispatch(refreshWallet());
      void dispatch(getUserProfileInfo());
    }
  });
