import type { Track } from './library';
import { getState, largeParticipantOf, reduce, SELF, showsTiles, toHostEvent, type Action, type Change } from './store';

const run = (actions: Action[], from = getState()) => {
  let state = from;
  const told = actions.map(action => toHostEvent((state = reduce(state, action)), action));
  return { state, told };
};
const toolbox = (visible: boolean): Action => ({ type: 'SET_TOOLBOX_VISIBLE', visible });
const chat: Action = { type: 'TOGGLE_CHAT' };
const smartboard: Action = { type: 'LAUNCH_SMARTBOARD' };

test.each([
  ['what is set again is told again', [toolbox(true), toolbox(true)], ['toolbox', 'toolbox']],
  ['the chat hides the toolbox, then it is back', [chat, chat], ['chat', 'toolbox']],
  ['closing the chat brings no hidden toolbox back', [toolbox(false), chat, chat], ['', 'chat', '']],
])('%s', (_, actions, shown) => {
  expect(run(actions).told).toEqual(
    shown.map(each => ({ type: 'TOGGLE_CONFERENCE_CONTROL', visible: each === 'toolbox', hasChat: each === 'chat' })),
  );
});

test('every press on the smartboard is told, and changes nothing in the call', () => {
  const { state, told } = run([smartboard, smartboard]);
  expect(told).toEqual([smartboard, smartboard]);
  expect(state).toBe(getState());
});

test('who is shown large', () => {
  const change = (id: string, values: Omit<Change, 'id'> = {}): Action => ({
    type: 'PARTICIPANT_CHANGED',
    change: { id, ...values },
  });
  const joined = (id: string): Action => ({ type: 'PARTICIPANT_JOINED', id });
  const camera = { getType: () => 'video', isMuted: () => false } as Track;
  const screen = { ...camera, getVideoType: () => 'desktop' } as Track;
  let { state } = run([joined(SELF), change(SELF, { isLocal: true })]);
  const steps: [Action, string, boolean][] = [
    [change(SELF), SELF, false],
    [joined('mia'), 'mia', true],
    [joined('noah'), 'mia', true],
    [{ type: 'DOMINANT_SPEAKER_CHANGED', id: 'noah' }, 'noah', true],
    [{ type: 'DOMINANT_SPEAKER_CHANGED', id: SELF }, 'noah', true],
    [change('mia', { tracks: [camera] }), 'mia', true],
    [{ type: 'DOMINANT_SPEAKER_CHANGED', id: 'noah' }, 'mia', true],
    [change('noah', { tracks: [camera] }), 'noah', true],
    [change('noah', { tracks: [screen] }), 'noah', false],
    [{ type: 'PIN_PARTICIPANT', id: SELF }, SELF, false],
    [{ type: 'PIN_PARTICIPANT', id: 'mia' }, 'mia', false],
    [{ type: 'PARTICIPANT_LEFT', id: 'mia' }, 'noah', false],
  ];
  for (const [action, large, hasTiles] of steps) {
    ({ state } = run([action], state));
    expect([action, largeParticipantOf(state).id, showsTiles(state)]).toEqual([action, large, hasTiles]);
  }
});
