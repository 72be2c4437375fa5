import { StyleSheet, View } from 'react-native';
import { INPUT, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { Icon } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { ProfileSection } from '@/components/people/ProfileSection';

type AboutCardProps = {
  focus?: string | null;
  qualification?: string | null;
  description?: string | null;
  /** Shows all of it, in an `AboutModal` or `AboutEditModal`. */
  onPress: () => void;
};

/** The first words of what a teacher tells about themselves. */
export function AboutCard({ focus, qualification, description, onPress }: AboutCardProps) {
  const lines = [
    { title: labels.areaOfFocus, text: focus, most: 1 },
    { title: labels.myEducation, text: qualification, most: 1 },
    { title: labels.myAbout, text: description, most: 3 },
  ];
  return (
    <Touchable onPress={onPress}>
      <ProfileSection
        title={labels.about}
        value={
          <View style={styles.more}>
            <Text style={styles.link}>{labels.more}</Text>
            <Icon name="chevron-right" color={INPUT.EDIT_BLUE} />
          </View>
        }
      >
        {lines.map(({ title, text, most }) => (
          <View key={title} style={styles.line}>
            <Text kind="note" style={styles.title}>
              {title}
            </Text>
            <Text numberOfLines={most} style={styles.text}>
              {text || labels.na}
            </Text>
          </View>
        ))}
      </ProfileSection>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  more: { flexDirection: 'row', alignItems: 'center' },
  link: { color: INPUT.EDIT_BLUE },
  line: { flexDirection: 'row', alignItems: 'baseline', gap: space.s, paddingVertical: space.xs },
  title: { width: 104 },
  text: { flex: 1 },
});
