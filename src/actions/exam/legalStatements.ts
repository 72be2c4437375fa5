import * as api from '@/api/legalStatement';
import { legalStatement } from '@/reducers/legalStatement';
import { load } from '@/actions/request';

const { updateLegalStatementState } = legalStatement.actions;

export const getEnrolExamDisclaimer = () =>
  load(async dispatch => {
    const { disclaimer } = await api.getEnrolExamDisclaimerText();
    dispatch(updateLegalStatementState({ prop: 'enrolExamDisclaimerText', value: disclaimer }));
  });

export const getEnrolPieceEvaluationDisclaimer = () =>
  load(async dispatch => {
    const { disclaimer } = await api.getEnrolPieceEvaluationDisclaimerText();
    dispatch(updateLegalStatementState({ prop: 'enrolPieceEvaluationDisclaimerText', value: disclaimer }));
  });

export const getEnrolExamTnCText = () =>
  load(async dispatch => {
    const { tnCText } = await api.getEnrolExamTnC();
    dispatch(updateLegalStatementState({ prop: 'tnCText', value: tnCText }));
  });

export const getOptionsForAppealExam = () =>
  load(async dispatch => {
    const { appealOptions } = await api.getAppealExamOptions();
    dispatch(updateLegalStatementState({ prop: 'appealOptions', value: appealOptions }));
  });
