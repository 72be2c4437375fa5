import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { isValidURl } from '@/utils/form/checks';
import { openURL } from '@/utils/platform/links';
import { LabelledField } from '@/components/form/LabelledField';
import { Text } from './Text';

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
        <Text kind="link" role="link" selectable={isSelectable} onPress={() => openURL(link)} style={styles.link}>
          {value}
        </Text>
      ) : (
        <Text selectable={isSelectable}>{value}</Text>
      )}
    </LabelledField>
  );
}

// As high as a finger.
const styles = StyleSheet.create({ link: { paddingVertical: 11 } });
