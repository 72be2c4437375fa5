import type { AppealOption } from '@/api/legalStatement';
import { slice } from './slice';

const initialState = {
  enrolExamDisclaimerText: '',
  enrolPieceEvaluationDisclaimerText: '',
  /** Null until the server has answered. */
  tnCText: null as string | null,
  appealOptions: [] as AppealOption[],
};

export const legalStatement = slice(initialState, ({ set }) => ({
  updateLegalStatementState: set(),
}));
