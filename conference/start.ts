/** What the app opens the page with. */
export type Start = {
  /** The address of the conference server, with its closing slash. */
  server: string;
  room: string;
  /** Follows the room in its address. */
  params: string;
  token: string;
  /** How the others see the user. */
  name: string;
  avatarUrl: string;
  /** What the user knows the room as: who the other one is, or what the meet is called. */
  title: string;
  /** Whom the user comes to see, where it is one person. */
  callee: { name: string; avatarUrl: string } | null;
  /** Of the app's window. */
  hostWidth: number;
  /** The page has no tables of its own: the app sends what it shows, in the app's language. */
  texts: Texts;
};

export type Texts = Record<
  // The toolbox
  | 'microphone'
  | 'camera'
  | 'hangUp'
  | 'smartboard'
  | 'gift'
  | 'tiles'
  | 'raiseHand'
  | 'chat'
  // The state of the call
  | 'connecting'
  | 'reconnecting'
  | 'waiting'
  | 'waitingFor'
  // Signs on a picture
  | 'muted'
  | 'noPicture'
  | 'host'
  | 'speaking'
  | 'handUp'
  | 'weak'
  // Notices
  | 'joined'
  | 'left'
  | 'handRaised'
  | 'mutedByHost'
  | 'noMicrophone'
  | 'noCamera'
  | 'notSent'
  // Dialogs
  | 'notStarted'
  | 'knocking'
  | 'refused'
  | 'removed'
  | 'exitRoom'
  | 'wantsToJoin'
  | 'admit'
  | 'decline'
  | 'showLarge'
  | 'mute'
  | 'remove'
  | 'removeQuestion'
  | 'yes'
  | 'no'
  | 'close'
  // The chat
  | 'chatHint'
  | 'message'
  | 'send',
  string
>;

declare global {
  interface Window {
    /** Written into the page by the app. */
    start: Start;
  }
}

export const { start } = window;
export const { texts } = start;
