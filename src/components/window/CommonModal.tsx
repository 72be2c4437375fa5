import { resetCommonModalState } from '@/actions/common';
import { useAppDispatch, useAppSelector } from '@/store';
import { AlertModal } from './AlertModal';

/** A result that doesn't belong to one screen: whatever `updateCommonModalState` has written. */
export function CommonModal() {
  const dispatch = useAppDispatch();
  const { visible, mode, title, content } = useAppSelector(state => state.common.commonModal);
  return (
    <AlertModal
      isVisible={visible}
      mode={mode}
      title={title}
      content={content}
      onOk={() => dispatch(resetCommonModalState())}
    />
  );
}
