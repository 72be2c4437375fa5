import { STRING } from '@/constants/values';
import { messages } from '@/i18n/messages';
import { pay } from '../../../modules/alipay';
import { alert } from './alert';
import { os } from './device';
import { orReturn } from './orReturn';

/** What Alipay itself answers when it doesn't know yet. */
const inProcess = { resultStatus: '8000', result: '' };

/**
 * Hands the server's signed order to the Alipay app. `resultStatus` 9000 means paid, 6001 given up; `result` holds
 * the order's number. Answers false where the sandbox can't be used.
 */
export async function payWithAlipay({ orderString, isSandbox }: { orderString: string; isSandbox: boolean }) {
  if (isSandbox && os === 'ios') {
    alert('', messages.alipaySandboxNotAvailableForiOS);
    return false;
  }
  return orReturn(pay(orderString, STRING.ALIPAY_URL_SCHEME, isSandbox), inProcess);
}
