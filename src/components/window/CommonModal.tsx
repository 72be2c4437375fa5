import { resetCommonModalState } from '@/actions/common';
import { useAppDispatch, useAppSelector } from '@/store';
import { AlertModal } from './AlertModal';

/** A result that doesn't belong to one screen: whatever `updateCommonModalState` has written. */
export function CommonModal() {
  const dispatch = useAppDispatch();
  const { visible, mode, title, content } = useAppSelector(state => state.common.commonModal);
  // Drawn anew each time, it lies over windows that were opened before.
  if (!visible) return null;
  return (
    <AlertModal
      isVisible
      isTopmost
      mode={mode}
      title={title}
      content={content}
      onOk={() => dispatch(resetCommonModalState())}
    />
  );
}
