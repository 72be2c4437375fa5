import {
  loadLibrary,
  type Config,
  type Connection,
  type Library,
  type Participant,
  type Room,
  type Track,
} from './library';
import { dispatch, getState } from './store';

/** What the app opens the page with. */
export type Start = {
  /** With its closing slash. */
  server: string;
  room: string;
  /** Follows the room in its address. */
  params: string;
  token: string;
  /** How the others see the user. */
  name: string;
};

const SELF = 'self';
const RETRY_AFTER = 5000;

let url = '';
let connection: Connection | undefined;
let conference: Room | undefined;
let isOver = false;

const tracksOf = (participantId: string) =>
  getState().participants.find(({ id }) => id === participantId)?.tracks ?? [];
const change = (id: string, values: { name?: string; isLocal?: boolean; tracks?: Track[] } = {}) =>
  dispatch({ type: 'PARTICIPANT_CHANGED', change: { id, ...values } });

/** Joins the room with camera and microphone, or with what there is of them. */
export async function join({ server, room, params, token, name }: Start) {
  url = server + room;
  dispatch({ type: 'SET_ROOM', url });
  change(SELF, { name, isLocal: true });
  try {
    const { library, config } = await loadLibrary(server, params);
    // At its usual level it notes the token.
    library.setLogLevel(library.logLevels.ERROR);
    await library.init(config);
    // Both take their time.
    const media = getMedia(library, config);
    const joined = await enter(library, config, room.toLowerCase(), token, name);
    for (const track of await media) await joined.addTrack(track);
  } catch (error) {
    fail(String(error));
  }
}

/** Whoever has no camera is heard; whoever has neither still sees the others. */
async function getMedia(
  { createLocalTracks, events }: Library,
  { resolution, startSilent, startWithAudioMuted, startWithVideoMuted }: Config,
) {
  const wishes: ('audio' | 'video')[][] = startSilent ? [['video']] : [['audio', 'video'], ['audio'], ['video']];
  for (const devices of wishes) {
    const tracks = await createLocalTracks({ devices, resolution, facingMode: 'user' }).catch(error =>
      console.warn(String(error)),
    );
    if (!tracks) continue;
    if (isOver) tracks.forEach(track => track.dispose());
    for (const track of tracks) {
      if (track.getType() === 'audio' ? startWithAudioMuted : startWithVideoMuted) await track.mute();
      track.addEventListener(events.track.TRACK_MUTE_CHANGED, () => change(SELF));
    }
    change(SELF, { tracks });
    return tracks;
  }
  return [];
}

/** Gives the room once the user is in it. */
const enter = (
  { JitsiConnection, events, errors }: Library,
  config: Config,
  name: string,
  token: string,
  userName: string,
) =>
  new Promise<Room>(resolve => {
    const line = (connection = new JitsiConnection(null, token || null, {
      ...config,
      serviceUrl: `${config.websocket ?? config.bosh}?room=${encodeURIComponent(name)}`,
    }));
    line.addEventListener(events.connection.CONNECTION_FAILED, (error: string) => fail(error));
    line.addEventListener(events.connection.CONNECTION_ESTABLISHED, () => {
      const room = (conference = line.initJitsiConference(name, config));
      const on = <Values extends unknown[]>(event: string, listener: (...values: Values) => void) =>
        room.addEventListener(events.conference[event], listener as never);
      const isHeard = (track: Track) => !track.isLocal() && !(config.startSilent && track.getType() === 'audio');

      on('CONFERENCE_JOINED', () => {
        dispatch({ type: 'CONFERENCE_JOINED', url });
        resolve(room);
      });
      on('CONFERENCE_FAILED', (error: string) => {
        // The host isn't there yet.
        const isRecoverable = error === errors.conference.AUTHENTICATION_REQUIRED;
        fail(error, isRecoverable);
        if (isRecoverable)
          setTimeout(() => {
            if (!isOver) room.join();
          }, RETRY_AFTER);
      });
      on('KICKED', () => leave());
      on('CONNECTION_INTERRUPTED', () => dispatch({ type: 'SET_INTERRUPTED', isInterrupted: true }));
      on('CONNECTION_RESTORED', () => dispatch({ type: 'SET_INTERRUPTED', isInterrupted: false }));
      on('USER_JOINED', (id: string, user: Participant) => change(id, { name: user.getDisplayName() }));
      on('DISPLAY_NAME_CHANGED', (id: string, name: string) => change(id, { name }));
      on('USER_LEFT', (id: string) => dispatch({ type: 'PARTICIPANT_LEFT', id }));
      on('TRACK_ADDED', (track: Track) => {
        if (isHeard(track))
          change(track.getParticipantId(), { tracks: [...tracksOf(track.getParticipantId()), track] });
      });
      on('TRACK_REMOVED', (track: Track) => {
        if (isHeard(track))
          change(track.getParticipantId(), {
            tracks: tracksOf(track.getParticipantId()).filter(other => other !== track),
          });
      });
      on('TRACK_MUTE_CHANGED', (track: Track) => {
        if (isHeard(track)) change(track.getParticipantId());
      });
      room.setDisplayName(userName);
      room.join();
    });
    line.connect();
  });

function fail(error: string, isRecoverable = false) {
  if (isOver) return;
  dispatch({ type: 'CONFERENCE_FAILED', url, error, isRecoverable });
  if (!isRecoverable) close().catch(() => {});
}

async function close() {
  isOver = true;
  tracksOf(SELF).forEach(track => track.dispose());
  await conference?.leave();
  await connection?.disconnect();
}

/** The others see at once that the user has gone; the app doesn't wait for a server that is out of reach. */
export async function leave() {
  if (isOver) return;
  await Promise.race([close().catch(() => {}), new Promise(resolve => setTimeout(resolve, 1000))]);
  dispatch({ type: 'CONFERENCE_LEFT', url });
}
