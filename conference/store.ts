import type { Kind, Track } from './library';

export type Participant = {
  id: string;
  name: string;
  avatarUrl: string;
  isLocal: boolean;
  isModerator: boolean;
  hasRaisedHand: boolean;
  /** Of the connection, 0 to 100, once it is known. */
  quality?: number;
  tracks: Track[];
};
export type Change = Partial<Participant> & { id: string };

export type Message = { name: string; text: string; isOwn: boolean };

/** A name in a notice goes into its text, or before it. */
export type NoticeKind =
  'joined' | 'left' | 'handRaised' | 'mutedByHost' | 'noMicrophone' | 'noCamera' | 'notSent' | 'said';
export type Notice = { id: number; kind: NoticeKind; name: string; text?: string };

/** The user who looks at the page. */
export const SELF = 'self';

const initialState = {
  /**
   * `interrupted`: the connection is lost and may come back. `notStarted`: the host isn't there yet. `knocking`: the host
   * decides. After `refused` and `removed` only leaving is left.
   */
  phase: 'joining' as 'joining' | 'joined' | 'interrupted' | 'notStarted' | 'knocking' | 'refused' | 'removed',
  participants: [] as Participant[],
  /** Somebody was here, so that nobody is awaited any more. */
  hasMet: false,
  /** A second device of somebody who is there already: it neither sends nor plays sound. */
  isSilent: false,
  /** Camera and microphone while they are being opened, and the user perhaps asked whether they may be. */
  opening: ['audio', 'video'] as Kind[],
  /** Who speaks. */
  speakerId: '',
  /** The others who have spoken, the last one first. */
  heardIds: [] as string[],
  pinnedId: '',
  tileViewEnabled: true,
  toolboxVisible: true,
  isChatOpen: false,
  messages: [] as Message[],
  unread: 0,
  notices: [] as Notice[],
  /** Who asks to be let in. */
  knocking: [] as { id: string; name: string }[],
  /** Of the app's window, of which the call may fill a corner only. */
  hostWidth: 0,
};

export type State = typeof initialState;

export type Action =
  | { type: 'SET_ROOM' | 'CONFERENCE_JOINED' | 'CONFERENCE_LEFT'; url: string }
  | { type: 'CONFERENCE_FAILED'; url: string; error: string }
  | { type: 'SET_PHASE'; phase: State['phase'] }
  | { type: 'SET_SILENT'; isSilent: boolean }
  | { type: 'SET_OPENING'; devices: Kind[]; isOpening: boolean }
  | { type: 'PARTICIPANT_CHANGED'; change: Change }
  | { type: 'PARTICIPANT_JOINED' | 'PARTICIPANT_LEFT'; id: string }
  | { type: 'DOMINANT_SPEAKER_CHANGED' | 'PIN_PARTICIPANT'; id: string }
  | { type: 'SET_TILE_VIEW'; enabled: boolean }
  | { type: 'SET_TOOLBOX_VISIBLE'; visible: boolean }
  | { type: 'TOGGLE_CHAT' }
  | { type: 'MESSAGE_RECEIVED'; message: Message }
  | { type: 'NOTICE_ADDED'; notice: Omit<Notice, 'id'> }
  | { type: 'NOTICE_REMOVED'; id: number }
  | { type: 'KNOCKING_CHANGED'; id: string; name?: string }
  | { type: 'SET_HOST_WIDTH'; hostWidth: number }
  | { type: 'LAUNCH_SMARTBOARD' | 'LAUNCH_GIFT' };

export const isScreen = (track: Track) => track.getVideoType?.() === 'desktop';
export const isSharing = ({ tracks }: Participant) => tracks.some(isScreen);
export const isMuted = ({ tracks }: Participant, kind: Kind) =>
  !tracks.some(track => track.getType() === kind && !track.isMuted());

/** Alone there is nobody to compare with, and a shared screen needs the room. */
export const showsTiles = ({ tileViewEnabled, participants }: State) =>
  tileViewEnabled && participants.length > 1 && !participants.some(isSharing);

/** Whom the large picture shows: who has spoken last of the others who can be seen, or else of all others. */
export function largeParticipantOf({ participants, pinnedId, heardIds }: State) {
  const others = participants.filter(({ isLocal }) => !isLocal);
  const heard = heardIds.flatMap(heardId => others.find(({ id }) => id === heardId) ?? []);
  const inTurn = [...heard, ...others];
  return (
    participants.find(({ id }) => id === pinnedId) ??
    others.find(isSharing) ??
    inTurn.find(each => !isMuted(each, 'video')) ??
    inTurn[0] ??
    participants[0]
  );
}

export const isToolboxVisible = ({ toolboxVisible, isChatOpen }: State) => toolboxVisible && !isChatOpen;

export function reduce(state: State, action: Action): State {
  switch (action.type) {
    case 'CONFERENCE_JOINED':
      return { ...state, phase: 'joined' };
    case 'SET_PHASE':
      return { ...state, phase: action.phase };
    case 'SET_SILENT':
      return { ...state, isSilent: action.isSilent };
    case 'SET_OPENING': {
      const others = state.opening.filter(kind => !action.devices.includes(kind));
      return { ...state, opening: action.isOpening ? [...others, ...action.devices] : others };
    }
    case 'PARTICIPANT_JOINED':
      return {
        ...state,
        participants: [...state.participants.filter(({ id }) => id !== action.id), { ...nobody, id: action.id }],
      };
    case 'PARTICIPANT_CHANGED': {
      const { change } = action;
      const participants = state.participants.map(each => (each.id === change.id ? { ...each, ...change } : each));
      return { ...state, participants };
    }
    case 'PARTICIPANT_LEFT':
      return {
        ...state,
        participants: state.participants.filter(({ id }) => id !== action.id),
        hasMet: true,
        pinnedId: state.pinnedId === action.id ? '' : state.pinnedId,
      };
    case 'DOMINANT_SPEAKER_CHANGED':
      return {
        ...state,
        speakerId: action.id,
        heardIds: action.id === SELF ? state.heardIds : [...new Set([action.id, ...state.heardIds])],
      };
    case 'PIN_PARTICIPANT':
      return { ...state, pinnedId: action.id, tileViewEnabled: false };
    case 'SET_TILE_VIEW':
      return { ...state, tileViewEnabled: action.enabled, pinnedId: '' };
    case 'SET_TOOLBOX_VISIBLE':
      return { ...state, toolboxVisible: action.visible };
    case 'TOGGLE_CHAT':
      return { ...state, isChatOpen: !state.isChatOpen, unread: 0 };
    case 'MESSAGE_RECEIVED':
      return {
        ...state,
        messages: [...state.messages, action.message],
        unread: state.isChatOpen || action.message.isOwn ? state.unread : state.unread + 1,
      };
    case 'NOTICE_ADDED':
      return { ...state, notices: [...state.notices.slice(-2), { ...action.notice, id: Math.random() }] };
    case 'NOTICE_REMOVED':
      return { ...state, notices: state.notices.filter(({ id }) => id !== action.id) };
    case 'KNOCKING_CHANGED': {
      const { id, name } = action;
      const others = state.knocking.filter(each => each.id !== id);
      return { ...state, knocking: name === undefined ? others : [...others, { id, name }] };
    }
    case 'SET_HOST_WIDTH':
      return { ...state, hostWidth: action.hostWidth };
    default:
      return state;
  }
}

const nobody = { name: '', avatarUrl: '', isLocal: false, isModerator: false, hasRaisedHand: false, tracks: [] };

/** What the app hears of an action, once it has been applied. */
export function toHostEvent(state: State, action: Action) {
  switch (action.type) {
    case 'SET_ROOM':
      return { type: 'CONFERENCE_WILL_JOIN', url: action.url };
    case 'CONFERENCE_LEFT':
      return { type: 'CONFERENCE_TERMINATED', url: action.url };
    case 'CONFERENCE_FAILED':
      return { type: 'CONFERENCE_TERMINATED', url: action.url, error: action.error };
    case 'SET_PHASE':
      return action.phase === 'refused' || action.phase === 'removed' ? { type: 'CONFERENCE_DISMISSED' } : undefined;
    case 'SET_TOOLBOX_VISIBLE':
    case 'TOGGLE_CHAT':
      return { type: 'TOGGLE_CONFERENCE_CONTROL', visible: isToolboxVisible(state), hasChat: state.isChatOpen };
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
