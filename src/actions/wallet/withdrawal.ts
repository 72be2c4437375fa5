import * as api from '@/api/fund';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fund } from '@/reducers/fund';
import type { State } from '@/store';
import { checkPaymentMethodField, getPaymentMethodFields } from '@/utils/money/paymentMethod';
import { refreshWallet } from './fund';
import { load, loader, orNull, request, wait } from '@/actions/request';
import { End, endWith, result, task } from '@/actions/results';
import { neverTwice, type Deed } from '@/actions/tries';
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

/** The same from the older service. No screen asks it. */
export const getFundWithdrawConfig = () =>
  request(null, async dispatch => {
    dispatch(updateFundState({ prop: 'fundWithdrawParam', value: await api.getWithdrawFundParams() }));
  });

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
  request(messages.somethingWrong, async (dispatch, getState) => {
    const isThere = () =>
      getState().fund.paymentMethods.paymentMethodList.some(({ id }) => id === paymentMethodDetailId);
    // The wait lasts until the list is there anew: the old one still offers what is gone.
    await api
      .deletePaymentMethodDetail({ paymentMethodDetailId })
      .finally(() => dispatch(bringPaymentMethods()).catch(orNull))
      .catch((failure: unknown) => {
        if (isThere()) throw failure;
      });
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

/** What a payment method is known by. */
const accountOf = ({
  paymentMethodTypeId,
  alipayUsername,
  paypalEmail,
  bankAccNo,
  bankIban,
}: State['fund']['newPaymentMethod']) =>
  paymentMethodTypeId === 1 ? alipayUsername : paymentMethodTypeId === 2 ? paypalEmail : bankAccNo || bankIban;

const savePaymentMethod = (send: (form: State['fund']['newPaymentMethod']) => Promise<unknown>) =>
  paymentMethodForm.submit(async (dispatch, getState) => {
    const fail = endWith(labels.addPaymentMethod, messages.addPaymentMethodFail);
    const form = getState().fund.newPaymentMethod;
    const account = accountOf(form);
    const method: Deed = {
      title: labels.addPaymentMethod,
      kind: 'paymentMethod',
      which: [account, form.name].join(),
      list: async () =>
        (await api.getPaymentMethodDetails()).paymentMethodDetails.filter(
          other =>
            other.beneficiary_name === form.name &&
            [other.alipay_email, other.alipay_mobile, other.paypal_email, other.bank_acc_no, other.bank_iban].includes(
              account,
            ),
        ),
      isUnique: true,
    };
    const save = () => dispatch(wait(send(form)));
    await dispatch(neverTwice(method, save)).catch(fail);
    void dispatch(getPaymentMethodDetailList());
    return result('success', labels.addPaymentMethod, messages.addPaymentMethodSuccess);
  });

export const saveNewPaymentMethodDetailV2 = () => savePaymentMethod(api.createNewPaymentMethodDetailV2);
/** The same without what banks abroad need. No screen does it. */
export const saveNewPaymentMethodDetail = () => savePaymentMethod(api.createNewPaymentMethodDetail);

const withdrawal = (amount: number): Deed => ({
  title: labels.withdraw,
  kind: 'withdrawal',
  which: amount,
  // Their ids may be those of the payment methods that they hold.
  list: async () =>
    (await api.getWithdrawals()).withdrawals
      .filter(each => each.amount === amount)
      .map(({ created_at: id }) => ({ id })),
  advice: messages.notConfirmed,
});

/** The password goes to the server and nowhere else. */
const withdraw = (amount: api.Amount, order: () => Promise<unknown>) =>
  task(async dispatch => {
    try {
      const send = () =>
        dispatch(wait(order())).catch((refusal: unknown) => {
          if (refusal !== 403) throw refusal;
          throw new End(result('error', labels.withdraw, messages.enteredIncorrectPassword));
        });
      await dispatch(neverTwice(withdrawal(Number(amount)), send)).catch(
        endWith(labels.withdraw, messages.makeWithdrawalFailed),
      );
      return result('success', labels.withdraw, messages.makeWithdrawalSuccess);
    } finally {
      void dispatch(getWithdrawalList());
      void dispatch(refreshWallet());
      void dispatch(getUserProfileInfo());
    }
  });
export const createNewWithdrawalV2 = (order: Parameters<typeof api.makeNewWithdrawalV2>[0]) =>
  withdraw(order.amount, () => api.makeNewWithdrawalV2(order));
/** The same without its fee. No screen does it. */
export const createNewWithdrawal = (order: Parameters<typeof api.makeNewWithdrawal>[0]) =>
  withdraw(order.amount, () => api.makeNewWithdrawal(order));
export const createStudentNewWithdrawal = (order: Parameters<typeof api.makeStudentNewWithdrawal>[0]) =>
  withdraw(order.amount, () => api.makeStudentNewWithdrawal(order));
