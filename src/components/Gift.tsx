import { useAppSelector } from '@/store';
import { GiftModal } from './GiftModal';
import { GiftSelectionModal } from './GiftSelectionModal';
import { useFreeOrientation } from './useFreeOrientation';

/** Lies over a call between two: the gift that is being opened, else the choice of one to send. */
export function Gift() {
  useFreeOrientation();
  const isOpening = useAppSelector(state => Boolean(state.gift.openGift?.json));
  return isOpening ? <GiftModal /> : <GiftSelectionModal />;
}
