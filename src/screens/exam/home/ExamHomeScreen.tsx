import { useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { getExamLists } from '@/actions/exam/examLists';
import { completeForExams, openEnrolment } from '@/actions/exam/openEnrolment';
import { getPieceEvaluationList } from '@/actions/exam/pieceEvaluations';
import { MaybeTouchable } from '@/components/basics/MaybeTouchable';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { ExamBoardLogo } from '@/screens/exam/ExamBoardLogo';
import { HomeMenu } from '@/components/home/HomeMenu';
import { ProfileImage } from '@/components/people/ProfileImage';
import { Await } from '@/components/screen/Await';
import { HeaderButton } from '@/components/screen/Header';
import { Screen } from '@/components/screen/Screen';
import { useRenewal } from '@/components/screen/useRenewal';
import type { Opening } from '@/components/window/useOpening';
import { COLOR, MAX_CONTENT_WIDTH, radius, space, TOUCH_SIZE } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { StaffLines } from '@/img/StaffLines';
import { useAppDispatch, useAppSelector } from '@/store';
import { isIncompleteProfileAccount, isVMXTeacher } from '@/store/selectors';
import { backTo, open } from '@/utils/navigation';
import { formatName } from '@/utils/people/names';
import { Svg } from '@/utils/platform/svg';
import { ExamDrawer } from './ExamDrawer';
import { listed } from '@/utils/punctuation';

/** Where students and teachers begin everything about exams. */
export function ExamHomeScreen() {
  const dispatch = useAppDispatch();
  const { avatarUrl, firstName, lastName } = useAppSelector(state => state.user.user);
  const isTeacher = useAppSelector(isVMXTeacher);
  const isBasic = useAppSelector(isIncompleteProfileAccount) && !isTeacher;
  const exam = useAppSelector(state => state.exam);
  const evaluation = useAppSelector(state => state.pieceEvaluation);
  const drawer = useRef<Opening>(null);
  const { openPieceEvaluationList: openEvals, closedPieceEvaluationList: closedEvals } = evaluation;
  const [known, setKnown] = useState(() => ({
    exams: exam.openExams.length + exam.completedExams.length > 0,
    evaluations: openEvals.length + closedEvals.length > 0,
  }));
  const isThere = known.exams || known.evaluations;
  const load = async () => {
    const [exams, evaluations] = await Promise.all([dispatch(getExamLists()), dispatch(getPieceEvaluationList())]);
    setKnown(before => ({ exams: before.exams || exams, evaluations: before.evaluations || evaluations }));
  };
  // Until then they are awaited.
  useRenewal(() => isThere && load());

  /** What only a whole account may open. */
  const unlessBasic = (way?: () => void) => (isBasic ? () => completeForExams() : way);
  const openExams = (showPageIndex: number) =>
    unlessBasic(() => open(isTeacher ? 'teacherExamListScreen' : 'candidateExamListScreen', { showPageIndex }));
  const openEvaluations = () =>
    open(isTeacher ? 'teacherPieceEvaluationListScreen' : 'candidatePieceEvaluationListScreen');
  // Appeals and reworks have a page only while there are any.
  const completedPage = 1 + Number(exam.appealExams.length > 0) + Number(exam.reworkExams.length > 0);
  const counts = [
    { name: labels.openExams, of: known.exams && exam.openExams, onPress: openExams(0) },
    { name: labels.closedExams, of: known.exams && exam.completedExams, onPress: openExams(completedPage) },
    { name: labels.openPE, of: known.evaluations && openEvals, onPress: openEvaluations },
    { name: labels.closedPE, of: known.evaluations && closedEvals, onPress: openEvaluations },
  ];
  const panel = (
    <View style={styles.counts}>
      {counts.map(({ of, ...count }) => (
        <Count key={count.name} {...count} count={of ? of.length : '–'} />
      ))}
    </View>
  );

  return (
    <Screen
      title={isTeacher ? labels.tovanixForTeacher : labels.tovanixForCandidate}
      right={<HeaderButton icon="menu" title={labels.menu} onPress={() => drawer.current?.open()} canRepeat />}
      onRefresh={load}
      style={styles.page}
    >
      <View style={styles.greeting}>
        <View aria-hidden style={StyleSheet.absoluteFill}>
          <Svg width="100%" height="100%" viewBox="0 0 390 290" preserveAspectRatio="xMaxYMid slice">
            <StaffLines color={COLOR.QUIET_TEXT} />
          </Svg>
        </View>
        <ExamBoardLogo />
        <ProfileImage
          uri={avatarUrl}
          name={formatName(firstName, lastName)}
          size="l"
          onPress={unlessBasic(() => open(isTeacher ? 'teacherProfileScreen' : 'candidateProfileScreen'))}
        />
        <Text kind="subtitle" style={styles.light}>
          {listed(labels.hello, formatName(firstName, lastName))}
        </Text>
        <Touchable role="link" onPress={() => backTo('landingScreen')} style={styles.help}>
          <Text kind="small" style={[styles.light, styles.link]}>
            {messages.needHelpWithTraining}
          </Text>
        </Touchable>
      </View>
      <View style={styles.card}>
        <Await isThere={isThere} load={load} waiting={panel}>
          {panel}
        </Await>
      </View>
      <View style={styles.menu}>
        <HomeMenu
          entries={[
            {
              icon: 'add',
              title: labels.newExam,
              color: COLOR.LUMARIS_RED,
              onPress: () => dispatch(openEnrolment('exam')),
            },
            {
              icon: 'add',
              title: labels.newPerformanceEvaluation,
              color: COLOR.PURPLE,
              onPress: () => dispatch(openEnrolment('pieceEvaluation')),
            },
            {
              icon: 'library-music',
              title: labels.musicLibrary,
              color: COLOR.COBALT_BLUE,
              onPress: () => open('browseMusicLibraryScreen'),
            },
            {
              icon: 'music-note',
              title: labels.newMusicPiece,
              color: COLOR.EMERALD_GREEN,
              onPress: () => open(isTeacher ? 'teacherNewMusicPieceScreen' : 'candidateNewMusicPieceScreen'),
            },
          ]}
        />
      </View>
      <ExamDrawer ref={drawer} isBasic={isBasic} />
    </Screen>
  );
}

type CountProps = { name: string; count: number | string; onPress?: () => void };

/** One of four, which stand in two rows where their names would touch each other. */
function Count({ name, count, onPress }: CountProps) {
  const { width, fontScale } = useWindowDimensions();
  const isNarrow = width / 4 < LONGEST_WORD * fontScale;
  return (
    <MaybeTouchable onPress={onPress} style={[styles.count, { flexBasis: isNarrow ? '50%' : '25%' }]}>
      <Text kind="title">{count}</Text>
      <Text kind="caption" maxFontSizeMultiplier={1.8} style={styles.centred}>
        {name}
      </Text>
    </MaybeTouchable>
  );
}

/** "COMPLETED" and a gap. */
const LONGEST_WORD = 88;

const styles = StyleSheet.create({
  page: { padding: 0, maxWidth: '100%' },
  greeting: {
    alignItems: 'center',
    gap: space.m,
    padding: space.l,
    paddingBottom: space.xl + space.m,
    backgroundColor: COLOR.LIGHT_BLACK,
  },
  light: { color: COLOR.WHITE, textAlign: 'center' },
  help: { minHeight: TOUCH_SIZE, justifyContent: 'center', marginVertical: -space.s },
  link: { textDecorationLine: 'underline' },
  // Half of it lies over the greeting.
  card: {
    width: '96%',
    maxWidth: MAX_CONTENT_WIDTH,
    alignSelf: 'center',
    marginTop: -space.xl,
    paddingVertical: space.m,
    borderRadius: radius.m,
    backgroundColor: COLOR.WHITE,
    boxShadow: `0 1px 4px ${COLOR.SYSTEM_MID_GRAY}`,
  },
  counts: { flexDirection: 'row', flexWrap: 'wrap', rowGap: space.m },
  menu: { paddingHorizontal: space.m },
  count: { alignItems: 'center', gap: space.xs, paddingHorizontal: space.xs },
  centred: { textAlign: 'center' },
});
