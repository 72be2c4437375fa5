import { ScrollView, StyleSheet, View } from 'react-native';
import { COLOR, pictureSize, radius, space, TOUCH_SIZE } from '@/constants/theme';
import { Icon } from '@/components/basics/Icon';
import { MaybeTouchable } from '@/components/basics/MaybeTouchable';
import { Picture } from '@/components/media/Picture';
import { Text } from '@/components/basics/Text';

export type StripItem = {
  /** The address of a round picture, null where it is missing. Without this the text stands in a pill. */
  picture?: string | null;
  text?: string | null;
  onPress?: () => void;
};

/** A row of subjects, answers or people that scrolls sideways, from edge to edge of the padded place it stands in. */
export function Strip({ items }: { items: readonly StripItem[] }) {
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      // Where nothing in it can be reached by keyboard, it can.
      tabIndex={items.some(({ onPress }) => onPress) ? undefined : 0}
      style={styles.whole}
      contentContainerStyle={styles.strip}
    >
      {items.map(({ picture, text, onPress }, place) => (
        <MaybeTouchable key={place} onPress={onPress} style={styles.item}>
          {picture !== undefined ? (
            <>
              <Picture
                uri={picture}
                fallback={<Icon name="music-note" color={COLOR.QUIET_TEXT} />}
                style={styles.picture}
              />
              {text ? (
                <Text kind="caption" style={styles.name}>
                  {text}
                </Text>
              ) : null}
            </>
          ) : (
            <View style={styles.pill}>
              <Text style={styles.answer}>{text}</Text>
            </View>
          )}
        </MaybeTouchable>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  whole: { marginHorizontal: -space.m },
  strip: { gap: space.m, paddingTop: space.s, paddingHorizontal: space.m },
  item: { alignItems: 'center' },
  picture: {
    width: pictureSize.strip,
    height: pictureSize.strip,
    borderRadius: radius.round,
    borderWidth: 2,
    borderColor: COLOR.WHITE,
    boxShadow: '0 1px 3px rgba(0, 0, 0, 0.3)',
  },
  name: { maxWidth: 96, marginTop: space.xs, textAlign: 'center' },
  pill: {
    minWidth: 120,
    minHeight: TOUCH_SIZE,
    maxWidth: 240,
    paddingHorizontal: space.m,
    paddingVertical: space.s,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: COLOR.SYSTEM_LIGHT_GRAY,
  },
  answer: { textAlign: 'center' },
});
