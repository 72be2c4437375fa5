/** What the page uses of the conference server's script library, which the server itself brings. */

type Emitter = { addEventListener: (event: string, listener: (...values: never[]) => void) => void };

export type Kind = 'audio' | 'video';

export type Track = Emitter & {
  getType: () => Kind;
  getVideoType: () => 'camera' | 'desktop' | undefined;
  isLocal: () => boolean;
  /** Of somebody else's track. */
  getParticipantId: () => string;
  /** Another one after `unmute`. */
  getTrack: () => MediaStreamTrack;
  isMuted: () => boolean;
  mute: () => Promise<void>;
  unmute: () => Promise<void>;
  attach: (element: HTMLMediaElement) => unknown;
  detach: (element: HTMLMediaElement) => unknown;
  dispose: () => Promise<void>;
};

export type Participant = {
  getId: () => string;
  getDisplayName: () => string | undefined;
  getRole: () => string;
  /** Somebody of the server's own, who records the call. */
  isHidden: () => boolean;
  getProperty: (name: string) => string | undefined;
};

export type Room = Emitter & {
  join: () => void;
  leave: () => Promise<unknown>;
  addTrack: (track: Track) => Promise<unknown>;
  myUserId: () => string;
  setDisplayName: (name: string) => void;
  /** The others hear of it by PARTICIPANT_PROPERTY_CHANGED: a raised hand, a picture. */
  setLocalParticipantProperty: (name: string, value: string) => void;
  /** Comes back as MESSAGE_RECEIVED, too. */
  sendTextMessage: (text: string) => void;
  /** How large the others' pictures need to be. */
  setReceiverConstraints: (wish: { lastN: number; defaultConstraints: { maxHeight: number } }) => void;
  /** Only moderators may do what follows, except for knocking. */
  muteParticipant: (id: string, kind: Kind) => void;
  kickParticipant: (id: string) => void;
  lobbyApproveAccess: (id: string) => void;
  lobbyDenyAccess: (id: string) => void;
  joinLobby: (name: string) => Promise<unknown>;
};

export type Connection = Emitter & {
  connect: () => void;
  disconnect: () => Promise<unknown>;
  /** Refuses names with capital letters. */
  initJitsiConference: (name: string, config: Config) => Room;
};

/** The server's settings. The library knows many more than those that matter here. */
export type Config = {
  bosh?: string;
  websocket?: string;
  resolution?: number;
  startWithAudioMuted?: boolean;
  startWithVideoMuted?: boolean;
  /** For a second device in the same room: it neither sends nor plays sound. */
  startSilent?: boolean;
  [name: string]: unknown;
};

export type Library = {
  logLevels: { ERROR: string };
  setLogLevel: (level: string) => void;
  /** Also takes the settings of the sound, such as those for music. */
  init: (config: Config) => unknown;
  JitsiConnection: new (appId: null, token: string | null, config: Config & { serviceUrl: string }) => Connection;
  createLocalTracks: (wish: {
    devices: Kind[];
    resolution?: number;
    facingMode?: 'user' | 'environment';
  }) => Promise<Track[]>;
  events: Record<'conference' | 'connection' | 'connectionQuality' | 'track', Record<string, string>>;
  errors: Record<'conference' | 'connection', Record<string, string>>;
};

declare global {
  interface Window {
    JitsiMeetJS: Library;
    config?: Config;
  }
}

const load = (address: string) =>
  new Promise<void>((resolve, reject) => {
    document.head.append(
      Object.assign(document.createElement('script'), {
        src: address,
        onload: () => resolve(),
        onerror: () => reject(new Error(`no answer from ${new URL(address).host}`)),
      }),
    );
  });

function read(value: string) {
  try {
    return JSON.parse(value);
  } catch {
    return value;
  }
}

/** The library and the settings of a server. `params` may change some for this room: "#config.startSilent=true&…". */
export async function loadLibrary(server: string, params: string) {
  await Promise.all([load(`${server}libs/lib-jitsi-meet.min.js`), load(`${server}config.js`)]);
  const config = window.config ?? {};
  for (const [name, value] of new URLSearchParams(params.split('#')[1])) {
    const [root, ...path] = name.split('.');
    const last = path.pop();
    if (root !== 'config' || !last) continue;
    const group = path.reduce<Config>((outer, inner) => (outer[inner] ??= {}) as Config, config);
    group[last] = read(value);
  }
  return { library: window.JitsiMeetJS, config };
}
