import { updateAuthModalState } from '@/actions/auth';
import { useAppDispatch, useAppSelector } from '@/store';

/** How a reset ended, as a `Screen` shows it. After a failure the form stays for another try. */
export function useAuthModal(onSuccess: () => void) {
  const dispatch = useAppDispatch();
  const modal = useAppSelector(state => state.auth.authModal);
  return {
    modal,
    onModalOk: () => {
      dispatch(updateAuthModalState({ prop: 'visible', value: false }));
      if (modal.mode === 'success') onSuccess();
    },
  };
}
