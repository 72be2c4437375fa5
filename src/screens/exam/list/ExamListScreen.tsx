import { getExamLists } from '@/actions/exam/examLists';
import { openEnrolment } from '@/actions/exam/openEnrolment';
import type { Exam, ExamListType } from '@/api/exam';
import type { IconName } from '@/components/basics/Icon';
import { SubmissionMark } from '@/components/exam/SubmissionMark';
import { PagedList } from '@/components/list/PagedList';
import { Screen } from '@/components/screen/Screen';
import { Tabs } from '@/components/screen/Tabs';
import { useSeen } from '@/components/screen/useSeen';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { useAppDispatch, useAppSelector } from '@/store';
import { isVMXTeacher } from '@/store/selectors';
import { isSubmitted } from '@/utils/exam/examStatus';
import { getResultGrade } from '@/utils/exam/grades';
import { open, type SceneProps } from '@/utils/navigation';
import { formatMonthYear } from '@/utils/time/dates';
import { AssessmentRow } from './AssessmentRow';
import { useInstrumentPictures } from './InstrumentPicture';

type Stage = {
  name: string;
  icon: IconName;
  list: ExamListType;
  /** The date by which the exams are grouped. */
  date: keyof Exam & `${string}DateTime`;
  isAlwaysShown?: boolean;
  /** Where its last exam goes. */
  heir?: string;
};

const stages: Stage[] = [
  { name: labels.current, icon: 'edit-note', list: 'currentExams', date: 'paymentDateTime', isAlwaysShown: true },
  { name: labels.appeal, icon: 'gavel', list: 'appealExams', date: 'appealDateTime' },
  { name: labels.rework, icon: 'replay', list: 'reworkExams', date: 'reworkDateTime', heir: labels.current },
  {
    name: labels.completed,
    icon: 'workspace-premium',
    list: 'completedExams',
    date: 'markedDateTime',
    isAlwaysShown: true,
  },
];

/** The exams of a student, or of a teacher's candidates, by how far they have come. */
export function ExamListScreen({
  route: { params },
}: SceneProps<'candidateExamListScreen'> | SceneProps<'teacherExamListScreen'>) {
  const exam = useAppSelector(state => state.exam);
  useInstrumentPictures();
  return (
    <Screen title={labels.exams} canScroll={false}>
      <Tabs
        kind="footer"
        initialPage={params?.showPageIndex}
        tabs={stages
          .filter(({ list, isAlwaysShown }) => isAlwaysShown || exam[list].length)
          .map(({ name, icon, heir, ...stage }) => ({ name, icon, heir, page: <StagePage {...stage} /> }))}
      />
    </Screen>
  );
}

function StagePage({ list, date }: Pick<Stage, 'list' | 'date'>) {
  const dispatch = useAppDispatch();
  const exams = useAppSelector(state => state.exam[list]);
  useSeen(
    'exam',
    exams.map(({ id }) => id),
  );
  return (
    <PagedList
      data={exams}
      load={() => dispatch(getExamLists())}
      headingOf={(exam, now) => formatMonthYear(exam[date], now)}
      emptyIcon="workspace-premium"
      emptyText={messages.nothingYet}
      emptyAction={
        list === 'currentExams' ? { title: labels.newExam, onPress: () => dispatch(openEnrolment('exam')) } : undefined
      }
      renderItem={({ item }) => <ExamRow exam={item} list={list} />}
    />
  );
}

function ExamRow({ exam, list }: { exam: Exam; list: ExamListType }) {
  const isTeacher = useAppSelector(isVMXTeacher);
  const { id, grade, gradeId, mark } = exam;
  const row = { assessment: exam, grade };

  if (list === 'appealExams') return <AssessmentRow {...row} dates={[[labels.appealDate, exam.appealDateTime]]} />;
  if (list === 'completedExams')
    return (
      <AssessmentRow
        {...row}
        dates={[[labels.markedDate, exam.markedDateTime]]}
        grading={getResultGrade(gradeId, mark)}
        onPress={() =>
          open(isTeacher ? 'teacherCompletedExamDetailScreen' : 'candidateCompletedExamDetailScreen', {
            examItem: exam,
          })
        }
      />
    );
  const isDone = list === 'currentExams' && isSubmitted(exam);
  return (
    <AssessmentRow
      {...row}
      dates={[
        [labels.paymentDate, exam.paymentDateTime],
        [labels.expiryDate, exam.expiryDateTime],
      ]}
      isDue={!isDone}
      value={<SubmissionMark isSubmitted={isDone} />}
      onPress={
        isDone ? undefined : () => open(isTeacher ? 'teacherEditExamScreen' : 'candidateEditExamScreen', { examId: id })
      }
    />
  );
}
