import { examBoard, returns } from './endpoint';

const { get } = examBoard;

/** `key` 0 is an appeal with remarks and without a fee, 1 one that is paid. */
export type AppealOption = { key: number; label: string; details: string };

export const getEnrolExamDisclaimerText = get('disclaimer/exam', returns<{ disclaimer: string }>);
export const getEnrolPieceEvaluationDisclaimerText = get('disclaimer/pieceevaluation', returns<{ disclaimer: string }>);
export const getEnrolExamTnC = get('tnc/exam', returns<{ tnCText: string }>);
export const getAppealExamOptions = get('appeal/options/exam', returns<{ appealOptions: AppealOption[] }>);
