import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { TOUCH_SIZE } from '@/constants/theme';
import { isValidURl } from '@/utils/form/checks';
import { openURL } from '@/utils/platform/links';
import { LabelledField } from '@/components/form/LabelledField';
import { Text } from './Text';
import { Touchable } from './Touchable';

type TextDisplayWithLabelProps = {
  label: string;
  value?: string | number;
  isSelectable?: boolean;
  link?: string;
  style?: StyleProp<ViewStyle>;
};

/** A value that is only read; with `link` it opens that address. */
export function TextDisplayWithLabel({ label, value, isSelectable, link, style }: TextDisplayWithLabelProps) {
  const follow = link && isValidURl(link) ? () => void openURL(link) : undefined;
  return (
    <LabelledField label={label} isQuiet style={style}>
      {follow ? (
        <Touchable role="link" onPress={follow} style={styles.link}>
          {/* On Android a text that can be selected keeps presses to itself. */}
          <Text kind="link" selectable={isSelectable} onPress={isSelectable ? follow : undefined}>
            {value}
          </Text>
        </Touchable>
      ) : (
        <Text selectable={isSelectable}>{value}</Text>
      )}
    </LabelledField>
  );
}

const styles = StyleSheet.create({ link: { minHeight: TOUCH_SIZE, justifyContent: 'center' } });
