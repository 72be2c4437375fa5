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
  return (
    <LabelledField label={label} isQuiet style={style}>
      {link && isValidURl(link) ? (
        <Touchable role="link" onPress={() => openURL(link)} style={styles.link}>
          <Text kind="link">{value}</Text>
        </Touchable>
      ) : (
        <Text selectable={isSelectable}>{value}</Text>
      )}
    </LabelledField>
  );
}

const styles = StyleSheet.create({ link: { minHeight: TOUCH_SIZE, justifyContent: 'center' } });
