import { StyleSheet } from 'react-native';
import { Text } from '@/components/basics/Text';
import { TouchableOpacityDebounce } from '@/components/basics/TouchableOpacityDebounce';
import { ExamBoardLogo } from '@/screens/exam/ExamBoardLogo';
import { SectionHeader } from '@/components/list/SectionHeader';
import { Screen } from '@/components/screen/Screen';
import { examBoards } from '@/constants/examBoards';
import { COLOR, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { open } from '@/utils/navigation';
import { openURL } from '@/utils/platform/links';

export const ExaminationListScreen = () => <ExamBoardsScreen title={labels.examinations} />;
export const MusicExaminationScreen = () => <ExamBoardsScreen title={labels.mExam} />;

/** The way to the exams that are taken in the app, and to the boards that examine elsewhere. */
const ExamBoardsScreen = ({ title }: { title: string }) => (
  <Screen title={title} style={styles.page}>
    <SectionHeader isQuiet title={labels.onlineExamination} />
    <TouchableOpacityDebounce onPress={() => open('homeScreen')} style={[styles.banner, styles.own]}>
      <ExamBoardLogo height={36} />
    </TouchableOpacityDebounce>
    <SectionHeader isQuiet title={labels.offlineExamination} />
    {examBoards.map(({ name, fullName, color, site }) => (
      <TouchableOpacityDebounce
        key={name}
        role="link"
        onPress={() => openURL(site)}
        style={[styles.banner, { backgroundColor: color }]}
      >
        <Text kind="display" style={styles.text}>
          {name}
        </Text>
        <Text kind="small" style={styles.text}>
          {fullName}
        </Text>
      </TouchableOpacityDebounce>
    ))}
  </Screen>
);

const styles = StyleSheet.create({
  page: { padding: 0, maxWidth: '100%', gap: 2 },
  banner: { width: '100%', minHeight: 100, alignItems: 'center', justifyContent: 'center', padding: space.m },
  own: { minHeight: 195, backgroundColor: COLOR.LIGHT_BLACK },
  text: { color: COLOR.WHITE, textAlign: 'center' },
});
