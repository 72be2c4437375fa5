import { openEnrolment } from '@/actions/exam/openEnrolment';
import { getPieceEvaluationList } from '@/actions/exam/pieceEvaluations';
import type { PieceEvaluation } from '@/api/pieceEvaluation';
import { Badge } from '@/components/basics/Badge';
import { SubmissionMark } from '@/components/exam/SubmissionMark';
import { PagedList } from '@/components/list/PagedList';
import { Screen } from '@/components/screen/Screen';
import { useSeen } from '@/components/screen/useSeen';
import { COLOR } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { useAppDispatch, useAppSelector } from '@/store';
import { isVMXTeacher } from '@/store/selectors';
import { isSubmitted } from '@/utils/exam/examStatus';
import { open } from '@/utils/navigation';
import { formatMonthYear } from '@/utils/time/dates';
import { AssessmentRow } from './AssessmentRow';
import { useInstrumentPictures } from './InstrumentPicture';

/** The performance evaluations of a student, or of a teacher's candidates. */
export function PieceEvaluationListScreen() {
  const dispatch = useAppDispatch();
  const evaluations = useAppSelector(state => state.pieceEvaluation.pieceEvaluationList);
  useSeen(
    'evaluation',
    evaluations.map(({ id }) => id),
  );
  useInstrumentPictures();
  return (
    <Screen title={labels.performanceEvaluations} canScroll={false}>
      <PagedList
        data={evaluations}
        load={() => dispatch(getPieceEvaluationList())}
        headingOf={({ paymentDate }, now) => formatMonthYear(paymentDate, now)}
        emptyIcon="workspace-premium"
        emptyText={messages.nothingYet}
        emptyAction={{
          title: labels.newPerformanceEvaluation,
          onPress: () => dispatch(openEnrolment('pieceEvaluation')),
        }}
        renderItem={({ item }) => <EvaluationRow evaluation={item} />}
      />
    </Screen>
  );
}

function EvaluationRow({ evaluation }: { evaluation: PieceEvaluation }) {
  const isTeacher = useAppSelector(isVMXTeacher);
  const { id, examStatus, marks, paymentDate, expiryDate } = evaluation;
  const edit = () =>
    open(isTeacher ? 'teacherEditPieceEvaluationScreen' : 'candidateEditPieceEvaluationScreen', {
      pieceEvaluationId: id,
    });
  const read = () =>
    open(isTeacher ? 'teacherCompletedPieceEvaluationDetailScreen' : 'candidateCompletedPieceEvaluationDetailScreen', {
      pieceEvaluationItem: evaluation,
    });
  const [value, onPress] = isSubmitted(evaluation)
    ? [<SubmissionMark key="submitted" isSubmitted />]
    : examStatus === 'SI'
      ? [<SubmissionMark key="open" isSubmitted={false} />, edit]
      : [marks !== undefined && <Badge key="marks" text={`${marks}%`} color={COLOR.SYSTEM_MID_GRAY} />, read];
  return (
    <AssessmentRow
      assessment={evaluation}
      dates={[
        [labels.paymentDate, paymentDate],
        [labels.expiryDate, expiryDate],
      ]}
      isDue={examStatus === 'SI'}
      value={value}
      onPress={onPress}
    />
  );
}
