import type { Gift, GiftRecipient } from '@/api/gift';
import { slice } from './slice';

const initialState = {
  gifts: [] as Gift[],
  /** The gift that is being shown. */
  openGift: null as Gift | null,
  isLoading: false,
  giftSelectionModalVisible: false,
  isGiftRecipientListLoading: false,
  giftRecipients: [] as GiftRecipient[],
};

/** The gifts stay until another user signs in. */
export const gift = slice(
  initialState,
  ({ set, reset }) => ({
    updateGiftState: set(),
    resetGiftState: reset(),
  }),
  { survivesLogout: true },
);
