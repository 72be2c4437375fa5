import { exam } from './exam';

const { reducer, actions } = exam;
const initial = reducer(undefined, { type: '' });

test.each([
  [
    'titles from the server are no change',
    actions.examFieldUpdate({ index: 1, prop: 'musicSelectionList', value: [] }),
    false,
  ],
  ['a chosen title is', actions.examFieldUpdate({ index: 1, prop: 'musicTitleId', value: 5 }), true],
  ['so is a video', actions.examVideoFieldUpdate({ index: 1, prop: 'link', value: 'a' }), true],
])('%s', (_, action, hasChanged) => {
  expect(reducer(initial, action).hasExamChanged).toBe(hasChanged);
});

test('a change reaches its piece alone', () => {
  const {
    pieceDetails: [first, second, third],
  } = reducer(initial, actions.examVideoFieldUpdate({ index: 1, prop: 'link', value: 'a' }));
  expect([first.video.link, second.video.link, third.video.link]).toEqual(['', 'a', '']);
});

test('an error belongs to a piece, or to the exam', () => {
  const ofPiece = reducer(
    initial,
    actions.pieceDetailsFieldErrorUpdate({ index: 2, prop: 'videoLink', error: 'No video' }),
  );
  const ofBoth = reducer(
    ofPiece,
    actions.pieceDetailsFieldErrorUpdate({ index: null, prop: 'photoId', error: 'No photo' }),
  );
  expect(ofBoth.pieceDetailsError.map(({ videoLink }) => videoLink)).toEqual(['', '', 'No video']);
  expect(ofBoth.examError).toEqual({ photoId: 'No photo' });
});
