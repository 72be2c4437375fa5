import { Linking } from 'react-native';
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
  // Without that app an iPhone shows Alipay's page within ours. Whoever comes to the front has left it for something else
  // meanwhile, such as the code in an SMS, and the page answers however it is closed.
  const staysHere = os === 'ios' && !(await Linking.canOpenURL('alipay://'));
  const answer = pay(orderString, STRING.ALIPAY_URL_SCHEME, isSandbox);
  return staysHere ? answer : orReturn(answer, inProcess);
}
