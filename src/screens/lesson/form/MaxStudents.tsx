import { StyleSheet, View } from 'react-native';
import type { MeetSettings } from '@/api/meet';
import { Text } from '@/components/basics/Text';
import { SimpleCounter, type SimpleCounterProps } from './SimpleCounter';
import { space } from '@/constants/theme';
import { labels } from '@/i18n/labels';

type MaxStudentsProps = Pick<SimpleCounterProps, 'value' | 'onChange' | 'onTooLow'> & {
  label?: string;
  settings: MeetSettings;
  invited: number;
};

/** How many may come, which is never less than are invited. */
export const MaxStudents = ({ label = labels.maxStudent, settings, invited, ...counter }: MaxStudentsProps) => (
  <View style={styles.row}>
    <Text style={styles.label}>{label}</Text>
    <SimpleCounter
      {...counter}
      label={label}
      min={Math.max(settings.min_participant, invited)}
      max={settings.max_participant}
      options={settings.meet_participant_options}
    />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  label: { flex: 1 },
});
