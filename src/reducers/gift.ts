import type { Gift, GiftRecipient } from '@/api/gift';
import * as types from '@/constants/actionTypes';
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
    updateGiftState: set(types.UPDATE_GIFT_STATE),
    resetGiftState: reset(types.RESET_GIFT_STATE),
  }),
  { survivesLogout: true },
);
