import { requestForPieceEvalutionReportToEmail } from '@/actions/exam/results';
import { Button } from '@/components/basics/Button';
import { useTask } from '@/components/form/useTask';
import { Screen } from '@/components/screen/Screen';
import { labels } from '@/i18n/labels';
import { getPEResultGrade } from '@/utils/exam/grades';
import type { SceneProps } from '@/utils/navigation';
import { ResultCard } from './ResultCard';

export function CompletedPieceEvaluationScreen({
  route: {
    params: { pieceEvaluationItem: evaluation },
  },
}: SceneProps<'candidateCompletedPieceEvaluationDetailScreen' | 'teacherCompletedPieceEvaluationDetailScreen'>) {
  const { id, marks, recommendedGrade } = evaluation;
  const { run, frame } = useTask();
  return (
    <Screen {...frame} title={labels.completedPieceEvaluation}>
      <ResultCard
        result={getPEResultGrade(marks)}
        assessment={evaluation}
        values={[
          { label: labels.recommendedGrade, value: recommendedGrade ?? '' },
          { label: labels.marks, value: marks === undefined ? '' : `${marks}%` },
        ]}
      />
      <Button
        title={labels.sendPerformanceEvaluationReportToMyEmail}
        icon="mail"
        onPress={() => run(requestForPieceEvalutionReportToEmail(id))}
      />
    </Screen>
  );
}
