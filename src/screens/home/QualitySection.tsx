import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { COLOR, radius, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { ROSE } from '@/img/colors';
import { HomeSection } from './HomeSection';

const promises = [
  ['approvedTeachers', 'verified'],
  ['customerService', 'support-agent'],
  ['safePayment', 'verified-user'],
  ['withdrawalGuarentee', 'currency-yuan'],
] as const;

/** What the platform promises. A press opens all four texts. */
export function QualitySection() {
  const [isOpen, setOpen] = useState(false);
  return (
    <HomeSection title={labels.qualityControl}>
      <View style={styles.promises}>
        {promises.map(([name, icon]) => (
          <Touchable key={name} aria-expanded={isOpen} onPress={() => setOpen(!isOpen)} style={styles.promise}>
            <View style={styles.picture}>
              <Icon name={icon} size={34} color={COLOR.LUMARIS_RED} />
            </View>
            <Text kind="strong" style={styles.text}>
              {labels[name]}
            </Text>
            <Text kind="caption" numberOfLines={isOpen ? undefined : 4} style={styles.text}>
              {messages[name]}
            </Text>
          </Touchable>
        ))}
      </View>
    </HomeSection>
  );
}

const styles = StyleSheet.create({
  promises: { flexDirection: 'row', flexWrap: 'wrap', rowGap: space.l },
  promise: { width: '50%', alignItems: 'center', gap: space.xs, paddingHorizontal: space.s },
  picture: {
    width: 64,
    height: 64,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: ROSE,
  },
  text: { textAlign: 'center' },
});
