import { STRING } from '@/constants/values';
import { messages } from '@/i18n/messages';
import { pay } from '../../../modules/alipay';
import { alert } from './alert';
import { os } from './device';

/**
 * Hands the server's signed order to the Alipay app. `resultStatus` 9000 means paid, 6001 given up; `result` holds
 * the order's number. Answers false where the sandbox can't be used.
 */
export async function payWithAlipay({ orderString, isSandbox }: { orderString: string; isSandbox: boolean }) {
  if (isSandbox && os === 'ios') {
    alert('', messages.alipaySandboxNotAvailableForiOS);
    return false;
  }
  return pay(orderString, STRING.ALIPAY_URL_SCHEME, isSandbox);
}
