import { useEffect } from 'react';
import { updateGiftState } from '@/actions/room/gift';
import { useAppDispatch, useAppSelector } from '@/store';
import { preloadLottie } from '@/utils/platform/Lottie';
import { GiftModal } from './GiftModal';
import { GiftRecipientSelectionModal, type MeetCall } from './GiftRecipientSelectionModal';
import { GiftSelectionModal } from './GiftSelectionModal';
import { useFreeOrientation } from '@/components/media/useFreeOrientation';

type GiftLayerProps = {
  /** The meet whose people can get gifts; without it the call is one between two. */
  meet?: MeetCall;
};

/** Lies over a call: the gift that is being opened, and the choice of one to send. Comes last in the view that fills the screen. */
export function GiftLayer({ meet }: GiftLayerProps) {
  const dispatch = useAppDispatch();
  useFreeOrientation();
  useEffect(() => {
    // A gift shows for too short a time to wait for its player.
    preloadLottie();
    return () => {
      dispatch(updateGiftState({ prop: 'giftRecipients', value: [] }));
      dispatch(updateGiftState({ prop: 'giftSelectionModalVisible', value: false }));
      dispatch(updateGiftState({ prop: 'openGift', value: null }));
    };
  }, [dispatch]);
  const isOpening = useAppSelector(state => Boolean(state.gift.openGift?.json));
  return (
    <>
      {isOpening ? <GiftModal /> : null}
      {/* Stays when a gift arrives: a finger on its way to a gift would hang up instead. */}
      {meet ? <GiftRecipientSelectionModal {...meet} /> : <GiftSelectionModal />}
    </>
  );
}
