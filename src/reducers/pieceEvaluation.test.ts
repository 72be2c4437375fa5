import { pieceEvaluation } from './pieceEvaluation';

const { reducer, actions } = pieceEvaluation;

test.each([
  ['a field counts as a change', actions.updateEditPieceEvaluationField({ prop: 'pieceNameOwn', value: 'Song' }), true],
  ["the video doesn't", actions.updateEditPieceEvaluationVideoField({ prop: 'link', value: 'a' }), false],
])('%s', (_, action, hasChanged) => {
  expect(reducer(undefined, action).editPieceEvaluationDetailsField.hasPieceEvaluationChanged).toBe(hasChanged);
});
