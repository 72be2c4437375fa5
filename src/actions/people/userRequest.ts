import { sendUserRequest, type UserRequest } from '@/api/userRequest';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import type { Thunk } from '@/store';
import { wayBack } from '@/utils/navigation';
import { alert } from '@/utils/platform/alert';
import { sendUnlisted } from '@/actions/tries';

/** Sends the administrators a request and then leaves the screen. A failed one stays there to be sent again. */
export const sendRequest =
  (userRequest: UserRequest): Thunk<Promise<void>> =>
  async dispatch => {
    const leave = wayBack();
    const answer = await dispatch(
      sendUnlisted('', messages.requestFail, () => sendUserRequest(userRequest).then(() => true)),
    );
    if (answer) alert('', messages.requestSuccess, [{ text: labels.ok, onPress: leave }]);
  };
