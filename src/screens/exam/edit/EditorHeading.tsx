import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/basics/Text';
import { Rule } from '@/components/list/ListRow';
import { space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { useAppSelector } from '@/store';
import { isVMXTeacher } from '@/store/selectors';
import { formatName } from '@/utils/people/names';
import { labelled } from '@/utils/punctuation';

type EditorHeadingProps = {
  title: string;
  candidate: { studentFirstName?: string | null; studentLastName?: string | null };
  facts: readonly [label: string, value: string][];
};

/** Says what is edited; teachers see whose it is. */
export function EditorHeading({ title, candidate, facts }: EditorHeadingProps) {
  const isTeacher = useAppSelector(isVMXTeacher);
  const name = formatName(candidate.studentFirstName, candidate.studentLastName);
  return (
    <View style={styles.heading}>
      <Text kind="subtitle" role="heading" aria-level={2}>
        {title}
      </Text>
      {[...(isTeacher ? [[labels.candidateName, name]] : []), ...facts].map(([label, value]) => (
        <Text key={label} kind="note">
          {labelled(label, value)}
        </Text>
      ))}
      <Rule />
    </View>
  );
}

const styles = StyleSheet.create({ heading: { paddingBottom: space.m } });
