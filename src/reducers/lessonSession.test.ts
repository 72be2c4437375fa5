import { lessonSession, type BoardAction } from './lessonSession';

const { reducer, actions } = lessonSession;
const run = (...steps: Parameters<typeof reducer>[1][]) => steps.reduce(reducer, reducer(undefined, { type: 'start' }));

const stroke = (id: number): BoardAction => ({ event: 'draw', data: { id } });
const queue = (subSessionId: string, value: BoardAction[]) => actions.updateAnnotationSessionState({ subSessionId, prop: 'pendingActions', value });

test('what arrives while a board draws waits for the next time', () => {
  const before = run(actions.createNewAnnotationSession({ subSessionId: '1_a' }), queue('1_a', [stroke(1), stroke(1)]), queue('2_b', [stroke(2)]));
  const applied = before.annotationSessions['1_a'].pendingActions;
  const late = stroke(1);
  const after = [queue('1_a', [...applied, late]), actions.dropAppliedActions({ subSessionId: '1_a', applied }), actions.dropAppliedActions({ subSessionId: 'gone', applied })].reduce(reducer, before);

  expect(after.annotationSessions['1_a'].pendingActions).toEqual([late]);
  expect(after.annotationSessions['2_b'].pendingActions).toHaveLength(1);
  expect(Object.keys(after.annotationSessions)).toEqual(['1_a', '2_b']);
});

test('a board is complete from its first field on, and new when it is made again', () => {
  const board = run(actions.updateAnnotationSessionState({ subSessionId: '1_a', prop: 'photoUrl', value: 'a.png' }));
  expect(board.annotationSessions['1_a']).toMatchObject({ photoUrl: 'a.png', pendingActions: [], order: null });
  expect(reducer(board, actions.createNewAnnotationSession({ subSessionId: '1_a' })).annotationSessions['1_a'].photoUrl).toBe('');
});

test('a switch marks the call settings as changed', () => {
  const { jitsiConfig } = run(actions.updateJitsiConfigIndividualSetting({ prop: 'echo', value: true }));
  expect(jitsiConfig).toMatchObject({ settings: { echo: true }, isChanged: true });
});
