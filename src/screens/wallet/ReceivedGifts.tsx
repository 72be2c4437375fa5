import { useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { getAllReceivedGifts } from '@/actions/room/gift';
import type { ReceivedGift } from '@/api/gift';
import { Badge } from '@/components/basics/Badge';
import { Icon } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { ListRow } from '@/components/list/ListRow';
import { usePages } from '@/components/list/usePages';
import { useRefresh } from '@/components/list/useRefresh';
import { Picture } from '@/components/media/Picture';
import { LoadingShapes } from '@/components/screen/LoadingShapes';
import { Notice } from '@/components/screen/Notice';
import { useRoomBelow } from '@/components/screen/RoomBelow';
import { COLOR, MAX_CONTENT_WIDTH, pictureSize, radius, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { fillIn } from '@/i18n/table';
import { messages } from '@/i18n/messages';
import { giftAnimation } from '@/img/giftAnimation';
import { Lottie } from '@/utils/platform/Lottie';
import { hasNativeDriver } from '@/utils/useAppearing';
import { inLine, labelled } from '@/utils/punctuation';

/** What the user has been given in all lessons, each kind of gift with its number. */
export function ReceivedGifts() {
  const [gifts, setGifts] = useState<ReceivedGift[]>([]);
  const { state, refresh, retry } = usePages(() => getAllReceivedGifts().then(setGifts), 1);
  const [offset] = useState(() => new Animated.Value(0));
  const total = gifts.reduce((sum, { count }) => sum + count, 0);
  const between = (start: number, end: number, outputRange: [number, number]) =>
    offset.interpolate({ inputRange: [start, end], outputRange, extrapolate: 'clamp' });

  return (
    <>
      <Animated.FlatList
        data={gifts}
        keyExtractor={(_, place) => String(place)}
        renderItem={({ item }) => <GiftRow {...item} />}
        showsVerticalScrollIndicator={false}
        refreshControl={useRefresh(refresh, { showsFailure: !gifts.length })}
        onScroll={Animated.event([{ nativeEvent: { contentOffset: { y: offset } } }], {
          useNativeDriver: hasNativeDriver,
        })}
        scrollEventThrottle={16}
        contentContainerStyle={[styles.content, { paddingBottom: useRoomBelow() + space.m }]}
        ListHeaderComponent={
          <Animated.View style={[styles.head, { opacity: between(0, ANIMATION, [1, 0]) }]}>
            {state === 'failed' && !gifts.length ? (
              <Notice icon="cloud-off" text={messages.unableToLoadContent} action={labels.retry} onPress={retry} />
            ) : (
              <>
                <Lottie json={giftAnimation} size={ANIMATION} />
                {state === 'loading' && !gifts.length ? (
                  <LoadingShapes of="texts" count={2} text={labels.loading} />
                ) : (
                  <Summary total={total} />
                )}
              </>
            )}
          </Animated.View>
        }
      />
      <Animated.View
        aria-hidden
        pointerEvents="none"
        style={[styles.bar, { opacity: between(ANIMATION, 1.5 * ANIMATION, [0, 1]) }]}
      >
        <Icon name="card-giftcard" />
        <Text kind="strong">{labelled(labels.giftTotal, total)}</Text>
        <Text kind="strong">{labelled(labels.categories, gifts.length)}</Text>
      </Animated.View>
    </>
  );
}

function Summary({ total }: { total: number }) {
  const [before, after] = labels.totalReceivedGifts.split('{0}');
  return (
    <>
      <Text kind="title">{total ? labels.congratulations : labels.oops}</Text>
      <Text style={styles.text}>
        {before}
        <Text kind="strong">{total}</Text>
        {after}
      </Text>
      <Text kind="note" style={styles.text}>
        {messages.giftDescription}
      </Text>
    </>
  );
}

const GiftRow = ({ name, imgUrl, count }: ReceivedGift) => (
  <ListRow
    picture={<Picture uri={imgUrl} style={styles.picture} />}
    title={name}
    notes={[inLine(labels.totalReceived, fillIn(labels.nGifts, count, name))]}
    value={<Badge text={count} color={COLOR.LIGHT_BLACK} />}
  />
);

const ANIMATION = 300;

const styles = StyleSheet.create({
  content: { width: '100%', maxWidth: MAX_CONTENT_WIDTH, alignSelf: 'center' },
  head: { alignItems: 'center', gap: space.xs, paddingHorizontal: space.m, paddingBottom: space.l },
  text: { textAlign: 'center' },
  bar: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    flexWrap: 'wrap',
    gap: space.m,
    padding: space.m,
    backgroundColor: COLOR.WHITE,
    boxShadow: '0 2px 6px rgba(0, 0, 0, 0.15)',
  },
  picture: { width: pictureSize.m, height: pictureSize.m, borderRadius: radius.round },
});
