import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { getReceivedGifts } from '@/actions/room/gift';
import type { ReceivedGift } from '@/api/gift';
import { COLOR, radius, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { useAppDispatch } from '@/store';
import { Badge } from '@/components/basics/Badge';
import { Button } from '@/components/basics/Button';
import { CollapsibleCard } from '@/components/list/CollapsibleCard';
import { Picture } from '@/components/media/Picture';
import { Skeleton } from '@/components/basics/Skeleton';
import { Text } from '@/components/basics/Text';

type GiftReceivedProps = { bookingSlotId?: number | null; meetId?: number | null };

/** The gifts that the user got in one lesson or meet, fetched when they are first looked at. */
export function GiftReceived({ bookingSlotId, meetId }: GiftReceivedProps) {
  const dispatch = useAppDispatch();
  const [gifts, setGifts] = useState<ReceivedGift[] | 'loading' | 'failed'>();

  const load = async () => {
    if (Array.isArray(gifts) || gifts === 'loading' || !(bookingSlotId || meetId)) return;
    setGifts('loading');
    setGifts((await dispatch(getReceivedGifts({ bookingSlotId, meetId }))) ?? 'failed');
  };

  return (
    <CollapsibleCard title={messages.giftReceived} hasCaption onOpen={load}>
      {gifts === 'loading' ? <Skeleton height={PICTURE} /> : null}
      {gifts === 'failed' ? <Button kind="plain" title={labels.retry} onPress={load} canRepeat /> : null}
      {Array.isArray(gifts) && !gifts.length ? <Text kind="note">{messages.noGift}</Text> : null}
      {Array.isArray(gifts) && gifts.length ? (
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.gifts}>
          {gifts.map((gift, place) => (
            <Received key={place} {...gift} />
          ))}
        </ScrollView>
      ) : null}
    </CollapsibleCard>
  );
}

const Received = ({ name, imgUrl, count }: ReceivedGift) => (
  <View style={styles.gift}>
    <Picture uri={imgUrl} style={styles.picture} />
    <View style={styles.count}>
      <Badge text={count > 99 ? '99+' : count} color={COLOR.LIGHT_BLACK} />
    </View>
    <Text kind="caption" style={styles.name}>
      {name}
    </Text>
  </View>
);

const PICTURE = 64;

const styles = StyleSheet.create({
  gifts: { gap: space.s },
  gift: { width: 84, alignItems: 'center', gap: space.xs, paddingTop: space.xs },
  picture: { width: PICTURE, height: PICTURE, borderRadius: radius.round },
  count: { position: 'absolute', top: 0, right: 0 },
  name: { textAlign: 'center' },
});
