import { messages } from '@/i18n/messages';
import type { Thunk } from '@/store';
import { isIncompleteProfileAccount, isVMXTeacher } from '@/store/selectors';
import { isOwnPhoto } from '@/utils/form/checks';
import { open } from '@/utils/navigation';

/** Leads a basic account to what makes it a full one, and back to the exams. */
export const completeForExams = () => open('accountUpgradeChooseRoleScreen', { goOn: () => open('homeScreen') });

/** Opens the enrolment in an exam or an evaluation. Students first need a full account with a photo. */
export const openEnrolment =
  (what: 'exam' | 'pieceEvaluation'): Thunk =>
  (_, getState) => {
    const { avatarUrl } = getState().user.user;
    const isTeacher = isVMXTeacher(getState());
    if (!isTeacher && isIncompleteProfileAccount(getState())) completeForExams();
    else if (!isTeacher && !isOwnPhoto(avatarUrl))
      open('candidateProfileScreen', { message: messages.uploadPhotoBeforeEnrol });
    else if (what === 'exam') open('newExamScreen');
    else open(isTeacher ? 'teacherNewPieceEvaluationScreen' : 'candidateNewPieceEvaluationScreen');
  };
