import type { Due } from '@/actions/wallet/purchase';
import { back, open } from '@/utils/navigation';

/** Asks how to pay for what a form enrols in. `onPaid` runs in front of the form, which stays when the payment fails. */
export const choosePayment = (due: Due, onPaid: () => void) =>
  open('paymentMethodSummaryScreen', {
    ...due,
    onPaymentSuccess: () => {
      back();
      onPaid();
    },
    onPaymentFail: mode => {
      back();
      if (mode === 'alert') back();
    },
  });
