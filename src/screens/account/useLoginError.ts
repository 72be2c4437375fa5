import { hideLoginErrorModal } from '@/actions/account/auth';
import { labels } from '@/i18n/labels';
import { useAppDispatch, useAppSelector } from '@/store';

/** Why the last sign-in failed, as a `Screen` shows it. */
export function useLoginError() {
  const dispatch = useAppDispatch();
  const visible = useAppSelector(state => state.auth.showLoginErrorModal);
  const content = useAppSelector(state => state.auth.loginErrorMessage);
  return {
    modal: { visible, content, title: labels.error, mode: 'error' } as const,
    onModalOk: () => {
      dispatch(hideLoginErrorModal());
    },
  };
}
