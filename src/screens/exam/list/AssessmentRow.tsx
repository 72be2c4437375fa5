import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Badge } from '@/components/basics/Badge';
import { Text } from '@/components/basics/Text';
import { ListRow } from '@/components/list/ListRow';
import { COLOR } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { useAppSelector } from '@/store';
import { isVMXTeacher } from '@/store/selectors';
import { formatName } from '@/utils/people/names';
import { formatShortDate } from '@/utils/time/dates';
import { labelled } from '@/utils/punctuation';
import { InstrumentPicture } from './InstrumentPicture';

type AssessmentRowProps = {
  assessment: { instrumentName: string; studentFirstName?: string | null; studentLastName?: string | null };
  grade?: string;
  dates: readonly [label: string, date?: string | null][];
  /** It still has to be handed in, by the last of its dates. */
  isDue?: boolean;
  /** What came of it, in a word. */
  grading?: string;
  value?: ReactNode;
  onPress?: () => void;
};

/** The row of an exam or a performance evaluation; teachers see whose it is. */
export function AssessmentRow({ assessment, grade, dates, isDue, grading, value, onPress }: AssessmentRowProps) {
  const isTeacher = useAppSelector(isVMXTeacher);
  const { instrumentName, studentFirstName, studentLastName } = assessment;
  const name = isTeacher && formatName(studentFirstName, studentLastName);
  const lines = dates.map(([label, date]) => date && labelled(label, formatShortDate(date)));
  return (
    <ListRow
      picture={<InstrumentPicture name={instrumentName} />}
      title={grade ? `${instrumentName} - ${grade}` : instrumentName}
      notes={[
        name && labelled(labels.candidateName, name),
        grading && (
          <View style={styles.grading}>
            <Badge text={grading} color={COLOR.SYSTEM_MID_GRAY} />
          </View>
        ),
        ...lines.slice(0, -1),
        isDue ? <Text kind="small">{lines.at(-1)}</Text> : lines.at(-1),
      ]}
      value={value}
      onPress={onPress}
    />
  );
}

const styles = StyleSheet.create({ grading: { flexDirection: 'row', paddingVertical: 2 } });
