import { requestForCertToEmail, requestForReportToEmail } from '@/actions/exam/results';
import { Button } from '@/components/basics/Button';
import { useTask } from '@/components/form/useTask';
import { Screen } from '@/components/screen/Screen';
import { labels } from '@/i18n/labels';
import { useAppSelector } from '@/store';
import { isOwnUser, isVMXTeacher } from '@/store/selectors';
import { getResultGrade, hasCertificate } from '@/utils/exam/grades';
import { open, type SceneProps } from '@/utils/navigation';
import { ResultCard } from './ResultCard';

/** The result of an exam, and what can be had or done about it. */
export function CompletedExamScreen({
  route: {
    params: { examItem: exam },
  },
}: SceneProps<'candidateCompletedExamDetailScreen' | 'teacherCompletedExamDetailScreen'>) {
  const { id: examId, grade, gradeId, mark, appealTypeId, psId } = exam;
  const isTeacher = useAppSelector(isVMXTeacher);
  // Of a teacher's candidates, those whom somebody else has enrolled are that person's matter.
  const isOwn = useAppSelector(state => !isTeacher || isOwnUser(state, psId));
  const isCertified = isOwn && hasCertificate(gradeId, mark);
  const isFinal = !isOwn || (appealTypeId !== null && appealTypeId !== undefined);
  const { run, frame } = useTask();

  return (
    <Screen {...frame} title={labels.completedExamDetails}>
      <ResultCard
        result={getResultGrade(gradeId, mark)}
        assessment={exam}
        values={[{ label: labels.grade, value: grade }]}
      />
      <Button title={labels.sendReportToMyEmail} icon="mail" onPress={() => run(requestForReportToEmail(examId))} />
      {isCertified ? (
        <Button
          kind="outline"
          title={labels.sendCertToMyEmail}
          icon="workspace-premium"
          onPress={() => run(requestForCertToEmail(examId))}
        />
      ) : null}
      {isFinal ? null : (
        <Button
          kind="plain"
          title={labels.appeal}
          onPress={() =>
            open(isTeacher ? 'teacherAppealExamDetailsScreen' : 'candidateAppealExamDetailsScreen', {
              examId,
            })
          }
        />
      )}
    </Screen>
  );
}
