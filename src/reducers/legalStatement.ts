import type { AppealOption } from '@/api/legalStatement';
import { slice } from './slice';

const initialState = {
  enrolExamDisclaimerText: '',
  enrolPieceEvaluationDisclaimerText: '',
  tnCText: '',
  appealOptions: [] as AppealOption[],
};

export const legalStatement = slice(initialState, ({ set }) => ({
  updateLegalStatementState: set(),
}));
