import { messages } from '@/i18n/messages';
import type { Thunk } from '@/store';
import { isIncompleteProfileAccount, isVMXTeacher } from '@/store/selectors';
import { isOwnPhoto } from '@/utils/form/checks';
import { open } from '@/utils/navigation';

/** Leads a basic account to what makes it a full one, back to the exams, and on from there. */
export const completeForExams = (goOn?: () => void) =>
  open('accountUpgradeChooseRoleScreen', {
    goOn: () => {
      open('homeScreen');
      goOn?.();
    },
  });

/** Opens the enrolment in an exam or an evaluation. What students lack for it is asked for first. */
export const openEnrolment =
  (what: 'exam' | 'pieceEvaluation'): Thunk =>
  (dispatch, getState) => {
    const { avatarUrl } = getState().user.user;
    const isTeacher = isVMXTeacher(getState());
    const goOn = () => dispatch(openEnrolment(what));
    if (!isTeacher && isIncompleteProfileAccount(getState())) completeForExams(goOn);
    else if (!isTeacher && !isOwnPhoto(avatarUrl))
      open('candidateProfileScreen', { message: messages.uploadPhotoBeforeEnrol, goOn });
    else if (what === 'exam') open('newExamScreen');
    else open(isTeacher ? 'teacherNewPieceEvaluationScreen' : 'candidateNewPieceEvaluationScreen');
  };
