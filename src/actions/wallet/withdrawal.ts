import * as api from '@/api/fund';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fund } from '@/reducers/fund';
import type { State } from '@/store';
import { checkPaymentMethodField, getPaymentMethodFields } from '@/utils/money/paymentMethod';
import { refreshWallet } from './fund';
import { load, loader, orNull, request, wait } from '@/actions/request';
import { endWith, once, result, task } from '@/actions/results';
import { form } from '@/actions/form';
import { getUserProfileInfo } from '@/actions/account/user';

const { updateFundState, updateFundPaymentMethodState, updateWithdrawalListState, updateNewPaymentMethodError } =
  fund.actions;
const { resetNewPaymentMethodState } = fund.actions;
export const { updateNewPaymentMethodState } = fund.actions;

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
const bringPaymentMethods = () =>
  paymentMethods.orFail(api.getPaymentMethodDetails, ({ paymentMethodDetails }, dispatch) => {
    dispatch(updateFundPaymentMethodState({ prop: 'paymentMethodList', value: paymentMethodDetails }));
  });
export const getPaymentMethodDetailList = () => load(bringPaymentMethods());

export const deletePaymentMethod = ({ paymentMethodDetailId }: { paymentMethodDetailId: number }) =>
  request(messages.somethingWrong, async dispatch => {
    // The wait lasts until the list is there anew: the old one still offers what is gone.
    await api
      .deletePaymentMethodDetail({ paymentMethodDetailId })
      .finally(() => dispatch(bringPaymentMethods()).catch(orNull));
  });

export const paymentMethodForm = form({
  values: ({ fund }: State) => fund.newPaymentMethod,
  errors: ({ fund }: State) => fund.newPaymentMethod.error,
  change: updateNewPaymentMethodState,
  tell: updateNewPaymentMethodError,
  reset: resetNewPaymentMethodState,
  fields: ({ fund }) => getPaymentMethodFields(fund.newPaymentMethod),
  check: (prop, { fund }) => checkPaymentMethodField(prop, fund.newPaymentMethod),
});

export const saveNewPaymentMethodDetailV2 = () =>
  paymentMethodForm.submit(async (dispatch, getState) => {
    const fail = endWith(labels.addPaymentMethod, messages.addPaymentMethodFail);
    const count = async () => (await api.getPaymentMethodDetails()).paymentMethodDetails.length;
    const now = await dispatch(wait(count())).catch(fail);
    const form = getState().fund.newPaymentMethod;
    const before = form.methodsBefore ?? now;
    dispatch(updateNewPaymentMethodState({ prop: 'methodsBefore', value: before }));
    // The answer may be lost, but not the method: then there is one more, also for the next try.
    const lookUp = async () => ((await count()) > before ? {} : null);
    if (now === before) {
      const save = api.createNewPaymentMethodDetailV2(form);
      await dispatch(once(save, labels.addPaymentMethod, { lookUp, canRepeat: true })).catch(fail);
    }
    void dispatch(getPaymentMethodDetailList());
    return result('success', labels.addPaymentMethod, messages.addPaymentMethodSuccess);
  });

/** The password goes to the server and nowhere else. */
const withdraw = (send: () => Promise<unknown>) =>
  task(async dispatch => {
    try {
      await dispatch(once(send(), labels.withdraw, { advice: messages.notConfirmed })).catch(
        endWith(labels.withdraw, refusal =>
          refusal === 403 ? messages.enteredIncorrectPassword : messages.makeWithdrawalFailed,
        ),
      );
      return result('success', labels.withdraw, messages.makeWithdrawalSuccess);
    } finally {
      void dispatch(getWithdrawalList());
      void dispatch(refreshWallet());
      void dispatch(getUserProfileInfo());
    }
  });
export const createNewWithdrawalV2 = (withdrawal: Parameters<typeof api.makeNewWithdrawalV2>[0]) =>
  withdraw(() => api.makeNewWithdrawalV2(withdrawal));
export const createStudentNewWithdrawal = (withdrawal: Parameters<typeof api.makeStudentNewWithdrawal>[0]) =>
  withdraw(() => api.makeStudentNewWithdrawal(withdrawal));
