import type { Ref } from 'react';
import { askExamBoard, openExamBoardPage } from '@/actions/exam/examBoard';
import { ExamBoardLogo } from '@/screens/exam/ExamBoardLogo';
import { HomeDrawer } from '@/components/home/HomeDrawer';
import type { Opening } from '@/components/window/useOpening';
import { COLOR } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { useAppSelector } from '@/store';
import { isVMXTeacher } from '@/store/selectors';
import { open } from '@/utils/navigation';

type ExamDrawerProps = { ref: Ref<Opening>; /** Without what only a whole account may open. */ isBasic: boolean };

/** The menu beside the home of exams. */
export function ExamDrawer({ ref, isBasic }: ExamDrawerProps) {
  const isTeacher = useAppSelector(isVMXTeacher);
  const exams = isTeacher ? 'teacherExamListScreen' : 'candidateExamListScreen';
  const evaluations = isTeacher ? 'teacherPieceEvaluationListScreen' : 'candidatePieceEvaluationListScreen';
  const payments = isTeacher ? 'teacherPaymentHistoryListScreen' : 'candidatePaymentHistoryListScreen';
  const own = [
    { icon: 'workspace-premium', label: labels.exams, onPress: () => open(exams) },
    { icon: 'grading', label: labels.performanceEvaluations, onPress: () => open(evaluations) },
    { icon: 'payment', label: labels.paymentHistory, onPress: () => open(payments) },
  ] as const;
  return (
    <HomeDrawer
      ref={ref}
      side="right"
      logo={<ExamBoardLogo />}
      color={COLOR.SHADE}
      rows={[
        ...(isBasic ? [] : own),
        {
          icon: 'library-music',
          label: labels.musicPieceRequests,
          onPress: () => open('musicPieceListScreen'),
        },
        ...(isTeacher
          ? ([{ icon: 'groups', label: labels.studentList, onPress: () => open('teacherStudentListScreen') }] as const)
          : []),
        {
          icon: 'receipt-long',
          label: labels.feeStructure,
          onPress: () => openExamBoardPage('fee-structure', labels.feeStructure),
        },
        {
          icon: 'menu-book',
          label: labels.examGuidelines,
          onPress: () => openExamBoardPage('exam-guidelines', labels.examGuidelines),
        },
        { icon: 'help', label: labels.requestHelp, onPress: () => askExamBoard(isTeacher) },
      ]}
    />
  );
}
