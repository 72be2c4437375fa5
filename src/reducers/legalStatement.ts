import type { AppealOption } from '@/api/legalStatement';
import * as types from '@/constants/actionTypes';
import { slice } from './slice';

const initialState = {
  enrolExamDisclaimerText: '',
  enrolPieceEvaluationDisclaimerText: '',
  tnCText: '',
  appealOptions: [] as AppealOption[],
};

export const legalStatement = slice(initialState, ({ set }) => ({
  updateLegalStatementState: set(types.UPDATE_LEGAL_STATEMENT_STATE),
}));
