import { onSendGift } from '@/actions/room/gift';
import { useAppDispatch } from '@/store';
import { GiftGrid } from './GiftGrid';
import { GiftSheet } from './GiftSheet';

/** Gives a gift to the other person of a lesson or a call. */
export function GiftSelectionModal() {
  const dispatch = useAppDispatch();
  return (
    <GiftSheet>
      {close => (
        <GiftGrid
          close={close}
          onChoose={({ id, hid }) => {
            void dispatch(onSendGift(id, hid));
            close();
          }}
        />
      )}
    </GiftSheet>
  );
}
