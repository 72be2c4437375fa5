import { Fragment, type ReactElement, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { COLOR, space } from '@/constants/theme';
import { Icon, type IconName } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { Touchable, type TouchableProps } from '@/components/basics/Touchable';
import { TouchableOpacityDebounce } from '@/components/basics/TouchableOpacityDebounce';

export type ListRowProps = Pick<TouchableProps, 'role' | 'aria-label' | 'aria-checked'> & {
  /** A glyph by its name, or a picture such as an `Avatar`. */
  picture?: IconName | ReactElement | null;
  /** In place of it a picture that is a control of its own, before what `onPress` covers. */
  photo?: ReactElement | null;
  title: ReactNode;
  /** Lines below the title; empty ones are left out. */
  notes?: readonly ReactNode[];
  /** Beside the title: an amount, a state, a mark. */
  value?: ReactNode;
  onPress?: () => void;
  /** Every press counts, for a row that opens a window. */
  canRepeat?: boolean;
  /** An arrow tells that another screen follows. */
  leadsOn?: boolean;
  /** Controls of their own, behind what `onPress` covers. */
  controls?: ReactNode;
  /** It stands by itself, with no line below it. */
  isCard?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** The row of every list. A text in any of its places gets the look of that place; anything else is drawn as it is. */
export function ListRow({
  picture,
  photo,
  title,
  notes = [],
  value,
  onPress,
  canRepeat = false,
  leadsOn = Boolean(onPress),
  controls,
  isCard,
  style,
  ...rest
}: ListRowProps) {
  const Area = canRepeat ? Touchable : TouchableOpacityDebounce;
  const lines = notes.filter(Boolean);
  const content = (
    <>
      {typeof picture === 'string' ? <Icon name={picture} color={COLOR.QUIET_TEXT} /> : picture}
      <View style={styles.texts}>
        <View style={[styles.head, !lines.length && styles.alone]}>
          <View style={styles.title}>
            {typeof title === 'string' ? <Text kind={lines.length ? 'strong' : 'body'}>{title}</Text> : title}
          </View>
          {value ? (
            <View style={styles.value}>
              {typeof value === 'string' ? (
                <Text kind="strong" style={styles.amount}>
                  {value}
                </Text>
              ) : (
                value
              )}
            </View>
          ) : null}
        </View>
        {lines.map((line, place) => (
          <Fragment key={place}>{typeof line === 'string' ? <Text kind="note">{line}</Text> : line}</Fragment>
        ))}
      </View>
      {leadsOn ? <Icon name="chevron-right" color={COLOR.SYSTEM_GRAY} style={styles.arrow} /> : null}
    </>
  );
  return (
    <View style={[styles.row, style]}>
      {photo ? <View style={styles.photo}>{photo}</View> : null}
      {onPress ? (
        <Area {...rest} onPress={onPress} style={styles.content}>
          {content}
        </Area>
      ) : (
        <View style={styles.content}>{content}</View>
      )}
      {controls ? <View style={styles.controls}>{controls}</View> : null}
      {isCard ? null : <Rule />}
    </View>
  );
}

/** The line below a row of a list. */
export const Rule = () => <View style={styles.rule} />;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    alignItems: 'center',
    backgroundColor: COLOR.WHITE,
  },
  photo: { marginLeft: space.m },
  // A little above the end: in long lists the next row can lie over that by a part of a point.
  rule: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 1,
    height: StyleSheet.hairlineWidth,
    backgroundColor: COLOR.SYSTEM_MID_GRAY,
  },
  content: {
    flex: 1,
    // With less beside them the controls go below.
    minWidth: 190,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: 52,
    paddingHorizontal: space.m,
    paddingVertical: space.s + 2,
  },
  texts: { flex: 1 },
  head: { flexDirection: 'row', gap: space.s },
  // Beside a title of several lines the value stands in the middle, above notes beside the first line.
  alone: { alignItems: 'center' },
  title: { flex: 1 },
  value: { maxWidth: '50%', alignItems: 'flex-end' },
  amount: { textAlign: 'right' },
  arrow: { marginHorizontal: -space.s },
  controls: { gap: space.s, paddingVertical: space.s, paddingRight: space.m },
});
