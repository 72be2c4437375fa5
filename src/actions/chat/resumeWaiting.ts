import { STRING } from '@/constants/values';
import { chat } from '@/reducers/chat';
import type { Thunk } from '@/store';
import type { WaitingMessage } from '@/utils/chat/talks';
import { readItem } from '@/utils/platform/storage';
import { load } from '@/actions/request';

/** Sends what was written when the app was last open and had no connection. */
export const resumeWaiting = (): Thunk<Promise<unknown>> =>
  load(async (dispatch, getState) => {
    const waiting = JSON.parse((await readItem(STRING.AS_KEY.MSG)) ?? '[]') as WaitingMessage[];
    const known = new Set(getState().chat.waiting.map(({ key }) => key));
    // What has no key was kept by an earlier version of the app, and said long ago.
    for (const message of waiting)
      if (message.key && !known.has(message.key)) dispatch(chat.actions.keepWaiting(message));
    if (!getState().chat.waiting.length) return;
    const { sendWaiting } = await import('./talk');
    dispatch(sendWaiting());
  });
