import { useEffect, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { updateGiftState } from '@/actions/room/gift';
import { useAppDispatch, useAppSelector } from '@/store';
import { Lottie } from '@/utils/platform/Lottie';

/** However long its animation is, a gift doesn't cover the call for longer. */
const LONGEST = 3500;

/** Plays the gift that is being opened over the call, which can be used meanwhile. */
export function GiftModal() {
  const dispatch = useAppDispatch();
  const gift = useAppSelector(state => state.gift.openGift);
  const { width, height } = useWindowDimensions();
  const [playing, setPlaying] = useState({ gift, count: 1 });
  // The same gift given again also begins again.
  if (gift !== playing.gift) setPlaying({ gift, count: playing.count + 1 });

  useEffect(() => {
    const timer = setTimeout(() => dispatch(updateGiftState({ prop: 'openGift', value: null })), LONGEST);
    return () => clearTimeout(timer);
  }, [dispatch, gift]);

  if (!gift?.json) return null;
  return (
    <View role="img" aria-label={gift.name} aria-live="polite" pointerEvents="none" style={styles.cover}>
      <Lottie
        key={playing.count}
        json={gift.json}
        size={Math.min(width, height)}
        onEnd={() => dispatch(updateGiftState({ prop: 'openGift', value: null }))}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, zIndex: 30, alignItems: 'center', justifyContent: 'center' },
});
