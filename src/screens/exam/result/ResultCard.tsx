import { StyleSheet, View } from 'react-native';
import { Icon } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { TextDisplayWithLabel } from '@/components/basics/TextDisplayWithLabel';
import { SolidItemContainer } from '@/components/list/SolidItemContainer';
import { COLOR, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { useAppSelector } from '@/store';
import { isVMXTeacher } from '@/store/selectors';
import { formatName } from '@/utils/people/names';
import { formatShortDate } from '@/utils/time/dates';

type ResultCardProps = {
  /** What the mark is called; empty without one. */
  result: string;
  assessment: {
    instrumentName: string;
    markedDateTime?: string | null;
    studentFirstName?: string | null;
    studentLastName?: string | null;
  };
  values: { label: string; value: string }[];
};

/** What came of an exam or a performance evaluation; teachers see whose it is. */
export function ResultCard({ result, assessment, values }: ResultCardProps) {
  const isTeacher = useAppSelector(isVMXTeacher);
  const { instrumentName, markedDateTime, studentFirstName, studentLastName } = assessment;
  return (
    <SolidItemContainer>
      {result ? (
        <View style={styles.result}>
          <Icon
            name="workspace-premium"
            size={64}
            color={result === labels.unsuccessful ? COLOR.SYSTEM_GRAY : COLOR.LUMARIS_THIRD}
          />
          <Text kind="title" style={styles.name}>
            {result}
          </Text>
        </View>
      ) : null}
      {isTeacher ? (
        <TextDisplayWithLabel label={labels.candidateName} value={formatName(studentFirstName, studentLastName)} />
      ) : null}
      <TextDisplayWithLabel label={labels.instrument} value={instrumentName} />
      {values.map(value => (
        <TextDisplayWithLabel key={value.label} {...value} />
      ))}
      <TextDisplayWithLabel label={labels.markedDate} value={formatShortDate(markedDateTime)} />
    </SolidItemContainer>
  );
}

const styles = StyleSheet.create({
  result: { alignItems: 'center', gap: space.s, paddingVertical: space.s },
  name: { textAlign: 'center' },
});
