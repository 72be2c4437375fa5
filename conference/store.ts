import type { Track } from './library';

export type Participant = { id: string; name: string; isLocal: boolean; tracks: Track[] };
type Change = Partial<Participant> & { id: string };

const initialState = {
  /** `interrupted`: the connection is lost and may come back. */
  phase: 'joining' as 'joining' | 'joined' | 'interrupted',
  participants: [] as Participant[],
  isToolboxVisible: true,
  /** Of the app's window, of which the call may fill a corner only. */
  hostWidth: 0,
};

export type State = typeof initialState;

export type Action =
  | { type: 'SET_ROOM' | 'CONFERENCE_JOINED' | 'CONFERENCE_LEFT'; url: string }
  | { type: 'CONFERENCE_FAILED'; url: string; error: string; isRecoverable: boolean }
  | { type: 'SET_INTERRUPTED'; isInterrupted: boolean }
  | { type: 'PARTICIPANT_CHANGED'; change: Change }
  | { type: 'PARTICIPANT_LEFT'; id: string }
  | { type: 'SET_TOOLBOX_VISIBLE'; visible: boolean }
  | { type: 'SET_HOST_WIDTH'; hostWidth: number }
  | { type: 'LAUNCH_SMARTBOARD' | 'LAUNCH_GIFT' };

function reduce(state: State, action: Action): State {
  switch (action.type) {
    case 'CONFERENCE_JOINED':
      return { ...state, phase: 'joined' };
    case 'SET_INTERRUPTED':
      return { ...state, phase: action.isInterrupted ? 'interrupted' : 'joined' };
    case 'PARTICIPANT_CHANGED':
      return { ...state, participants: change(state.participants, action.change) };
    case 'PARTICIPANT_LEFT':
      return { ...state, participants: state.participants.filter(({ id }) => id !== action.id) };
    case 'SET_TOOLBOX_VISIBLE':
      return { ...state, isToolboxVisible: action.visible };
    case 'SET_HOST_WIDTH':
      return { ...state, hostWidth: action.hostWidth };
    default:
      return state;
  }
}

const change = (participants: Participant[], change: Change) =>
  participants.some(({ id }) => id === change.id)
    ? participants.map(participant => (participant.id === change.id ? { ...participant, ...change } : participant))
    : [...participants, { name: '', isLocal: false, tracks: [], ...change }];

/** What the app hears of an action, once it has been applied. */
export function toHostEvent(state: State, action: Action) {
  switch (action.type) {
    case 'SET_ROOM':
      return { type: 'CONFERENCE_WILL_JOIN', url: action.url };
    case 'CONFERENCE_LEFT':
      return { type: 'CONFERENCE_TERMINATED', url: action.url };
    case 'CONFERENCE_FAILED':
      return action.isRecoverable ? undefined : { type: 'CONFERENCE_TERMINATED', url: action.url, error: action.error };
    case 'SET_TOOLBOX_VISIBLE':
      return { type: 'TOGGLE_CONFERENCE_CONTROL', visible: state.isToolboxVisible };
    case 'CONFERENCE_JOINED':
    case 'LAUNCH_SMARTBOARD':
    case 'LAUNCH_GIFT':
      return action;
  }
}

let state = initialState;
const listeners = new Set<() => void>();

export const getState = () => state;

export function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

export function dispatch(action: Action) {
  state = reduce(state, action);
  const event = toHostEvent(state, action);
  if (event) tellApp(JSON.stringify(event));
  listeners.forEach(listener => listener());
}

declare global {
  interface Window {
    ReactNativeWebView?: { postMessage: (text: string) => void };
  }
}

function tellApp(text: string) {
  if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(text);
  else window.parent.postMessage(text, window.origin);
}
