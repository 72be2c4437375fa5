import { pieceEvaluation } from './pieceEvaluation';

const { reducer, actions } = pieceEvaluation;

test.each([
  ['a field counts as a change', actions.updateEditPieceEvaluationField({ prop: 'pieceNameOwn', value: 'Song' }), true],
  ['so does the video', actions.updateEditPieceEvaluationVideoField({ prop: 'link', value: 'a' }), true],
  ['titles from the server are no change', actions.setPieceNames([]), false],
])('%s', (_, action, hasChanged) => {
  expect(reducer(undefined, action).editPieceEvaluationDetailsField.hasPieceEvaluationChanged).toBe(hasChanged);
});
