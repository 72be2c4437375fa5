import { FlatList, StyleSheet, useWindowDimensions, View } from 'react-native';
import { getGiftList } from '@/actions/room/gift';
import type { Gift } from '@/api/gift';
import { COLOR, radius, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { useAppDispatch, useAppSelector } from '@/store';
import { Await } from '@/components/screen/Await';
import { HeaderButton } from '@/components/screen/Header';
import { Icon } from '@/components/basics/Icon';
import { Picture } from '@/components/media/Picture';
import { SheetHeader } from '@/components/window/SheetHeader';
import { Text } from '@/components/basics/Text';
import { TouchableOpacityDebounce } from '@/components/basics/TouchableOpacityDebounce';

type GiftGridProps = { onChoose: (gift: Gift) => void; close: () => void };

/** All gifts that can be given, with the head of the sheet that holds them. */
export function GiftGrid({ onChoose, close }: GiftGridProps) {
  const dispatch = useAppDispatch();
  const gifts = useAppSelector(state => state.gift.gifts);
  const { width, height } = useWindowDimensions();
  const columns = height >= width ? 4 : 6;

  return (
    <>
      <SheetHeader
        title={labels.gift}
        left={<Icon name="card-giftcard" color={COLOR.QUIET_TEXT} />}
        right={<HeaderButton icon="close" title={labels.close} onPress={close} canRepeat />}
      />
      <Await isThere={gifts.length > 0} load={() => dispatch(getGiftList())}>
        <FlatList
          key={columns}
          numColumns={columns}
          data={gifts}
          keyExtractor={({ id }) => String(id)}
          renderItem={({ item }) => <GiftCell gift={item} share={1 / columns} onPress={() => onChoose(item)} />}
          style={{ maxHeight: height * 0.6 }}
        />
      </Await>
    </>
  );
}

function GiftCell({ gift, share, onPress }: { gift: Gift; share: number; onPress: () => void }) {
  const isToCome = gift.coming_soon === 1;
  return (
    <TouchableOpacityDebounce disabled={isToCome} onPress={onPress} style={[styles.cell, { width: `${share * 100}%` }]}>
      <View>
        <Picture uri={gift.imgUrl} style={[styles.picture, isToCome && styles.faint]} />
        {isToCome ? (
          <View style={styles.soon}>
            <Text kind="caption" maxFontSizeMultiplier={1.2} style={styles.soonText}>
              {labels.comingSoon}
            </Text>
          </View>
        ) : null}
      </View>
      <Text kind="caption" style={styles.name}>
        {gift.name}
      </Text>
    </TouchableOpacityDebounce>
  );
}

const PICTURE = 60;

const styles = StyleSheet.create({
  cell: { alignItems: 'center', gap: space.xs, padding: space.xs, paddingBottom: space.m },
  picture: {
    width: PICTURE,
    height: PICTURE,
    borderRadius: radius.round,
    backgroundColor: COLOR.SYSTEM_EXTRA_LIGHT_GRAY,
  },
  faint: { opacity: 0.35 },
  soon: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  soonText: { textAlign: 'center', fontWeight: '600', color: COLOR.BLACK },
  name: { textAlign: 'center' },
});
