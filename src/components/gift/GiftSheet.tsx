import type { ReactNode } from 'react';
import { updateGiftState } from '@/actions/room/gift';
import { labels } from '@/i18n/labels';
import { useAppDispatch, useAppSelector } from '@/store';
import { Modal } from '@/components/window/Modal';

/** The sheet in which gifts are chosen during a call. The call's gift button opens it. */
export function GiftSheet({ children }: { children: (close: () => void) => ReactNode }) {
  const dispatch = useAppDispatch();
  const isVisible = useAppSelector(state => state.gift.giftSelectionModalVisible);
  return (
    <Modal
      aria-label={labels.gift}
      kind="sheet"
      canScroll={false}
      canTurn
      isVisible={isVisible}
      onClose={() => dispatch(updateGiftState({ prop: 'giftSelectionModalVisible', value: false }))}
    >
      {children}
    </Modal>
  );
}
