import { getExamBoardPage } from '@/api/client';
import { settings } from '@/constants/settings';
import { labels } from '@/i18n/labels';
import { open } from '@/utils/navigation';
import { writeMail } from '@/utils/platform/links';

/** Opens one of the exam board's own pages. */
export const openExamBoardPage = (path: 'fee-structure' | 'exam-guidelines', title: string) =>
  open('inAppBrowserScreen', {
    headerProps: { centerLabel: title },
    webViewProps: { source: getExamBoardPage(path) },
  });

/** Begins a mail to the exam board. */
export function askExamBoard(isTeacher: boolean) {
  const app = isTeacher ? labels.emailSubjectTovanixTeacher : labels.emailSubjectTovanixCandidate;
  void writeMail(settings.examSupportEmail, `[${app}] ${labels.emailSubjectIssueReport}`);
}
