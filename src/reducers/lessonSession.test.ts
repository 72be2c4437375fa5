import { lessonSession } from './lessonSession';

const { reducer, actions } = lessonSession;
const run = (...steps: Parameters<typeof reducer>[1][]) => steps.reduce(reducer, reducer(undefined, { type: 'start' }));

test('a board is complete from its first field on, and new when it is made again', () => {
  const board = run(actions.updateAnnotationSessionState({ subSessionId: '1_a', prop: 'photoUrl', value: 'a.png' }));
  expect(board.annotationSessions['1_a']).toMatchObject({ photoUrl: 'a.png', state: 'open', order: null });
  expect(
    reducer(board, actions.createNewAnnotationSession({ subSessionId: '1_a' })).annotationSessions['1_a'].photoUrl,
  ).toBe('');
});

test('a switch marks the call settings as changed', () => {
  const { jitsiConfig } = run(actions.updateJitsiConfigIndividualSetting({ prop: 'echo', value: true }));
  expect(jitsiConfig).toMatchObject({ settings: { echo: true }, isChanged: true });
});
