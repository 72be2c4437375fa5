import {
  loadLibrary,
  type Config,
  type Connection,
  type Kind,
  type Library,
  type Participant,
  type Room,
  type Track,
} from './library';
import type { Start } from './start';
import { dispatch, getState, SELF, type Change, type NoticeKind } from './store';

const RETRY_AFTER = 5000;
const LONGEST_JOIN = 60_000;
/** Whoever is still asked for the camera doesn't wait outside for longer. */
const LONGEST_OPENING = 3000;
/** Sound or picture that is added while the lines to the others are being made can miss one of them. */
const LINES_MADE_IN = 5000;

let url = '';
let library: Library;
let config: Config;
let connection: Connection | undefined;
let conference: Room | undefined;
/** The room, as soon as sound and picture may be added. */
let entering: Promise<Room>;
let pictureHeight = 720;
/** Nothing is sent or received any more; the user may still be reading why. */
let isClosed = false;
let hasEnded = false;

const after = (time: number) => new Promise(resolve => setTimeout(resolve, time));
const tracksOf = (participantId: string) =>
  getState().participants.find(({ id }) => id === participantId)?.tracks ?? [];
const nameOf = (participantId: string) => getState().participants.find(({ id }) => id === participantId)?.name ?? '';
/** Without values: a track has changed. */
const change = (id: string, values: Omit<Change, 'id'> = {}) =>
  dispatch({ type: 'PARTICIPANT_CHANGED', change: { id, ...values } });
const tell = (kind: NoticeKind, name = '', text?: string) =>
  dispatch({ type: 'NOTICE_ADDED', notice: { kind, name, text } });

/** Joins the room with camera and microphone, or with what there is of them. */
export async function join({ server, room, params, token, name, avatarUrl }: Start) {
  url = server + room;
  dispatch({ type: 'SET_ROOM', url });
  dispatch({ type: 'PARTICIPANT_JOINED', id: SELF });
  change(SELF, { name, avatarUrl, isLocal: true });
  setTimeout(() => {
    if (getState().phase === 'joining') fail('timeout');
  }, LONGEST_JOIN);
  try {
    ({ library, config } = await loadLibrary(server, params));
    dispatch({ type: 'SET_SILENT', isSilent: Boolean(config.startSilent) });
    // At its usual level it notes the token.
    library.setLogLevel(library.logLevels.ERROR);
    await library.init(config);
    // It took too long, and the app has been told.
    if (isClosed) return;
    // Both take their time.
    entering = enter(room.toLowerCase(), token, name, avatarUrl);
    const kinds: Kind[] = ['audio', 'video'];
    // What isn't opened now can be by its button.
    dispatch({ type: 'SET_OPENING', devices: kinds, isOpening: false });
    const sending = send(kinds.filter(kind => !(kind === 'audio' ? config.startSilent : config.startWithVideoMuted)));
    const entered = await entering;
    await Promise.race([sending, after(LONGEST_OPENING)]);
    if (isClosed) return;
    entered.join();
    await sending;
  } catch (error) {
    fail(String(error));
  }
}

/**
 * Opens devices, and lets the others hear and see what they take. Whoever has no camera is heard; whoever has neither still sees
 * the others.
 */
async function send(devices: Kind[]) {
  dispatch({ type: 'SET_OPENING', devices, isOpening: true });
  try {
    for (const track of await openDevices(devices)) await (await entering).addTrack(track);
  } finally {
    dispatch({ type: 'SET_OPENING', devices, isOpening: false });
  }
}

async function openDevices(devices: Kind[]): Promise<Track[]> {
  const { resolution, startWithAudioMuted } = config;
  const tracks = await library
    .createLocalTracks({ devices, resolution, facingMode: 'user' })
    .catch(error => console.warn(String(error)));
  if (!tracks) {
    if (devices.length !== 1) return (await Promise.all(devices.map(device => openDevices([device])))).flat();
    tell(devices[0] === 'audio' ? 'noMicrophone' : 'noCamera');
    return [];
  }
  if (isClosed) tracks.forEach(track => track.dispose());
  for (const track of tracks) {
    if (track.getType() === 'audio' && startWithAudioMuted) await track.mute();
    track.addEventListener(library.events.track.TRACK_MUTE_CHANGED, () => change(SELF));
    if (track.getType() === 'video') pauseUnseen(track);
  }
  change(SELF, { tracks: [...tracksOf(SELF), ...tracks] });
  return tracks;
}

/**
 * An iPhone takes the camera from an app that isn't in front, while the sound goes on. The others are told that it is off,
 * rather than left with a picture that stands still.
 */
function pauseUnseen(camera: Track) {
  let isPaused = false;
  const check = () => {
    if (isPaused && !document.hidden) {
      isPaused = false;
      void camera.unmute().catch(error => console.warn(String(error)));
    } else if (document.hidden && !camera.isMuted() && camera.getTrack().muted) {
      isPaused = true;
      void camera.mute();
    }
  };
  const watch = () => camera.getTrack().addEventListener('mute', check);
  watch();
  camera.addEventListener(library.events.track.TRACK_MUTE_CHANGED, watch);
  document.addEventListener('visibilitychange', check);
}

const isRaised = (value?: string) => Boolean(value && value !== 'false' && value !== '0');

/** Gives the room, which is still to be joined. */
const enter = (name: string, token: string, userName: string, avatarUrl: string) =>
  new Promise<Room>(resolve => {
    const { JitsiConnection, events, errors } = library;
    const line = (connection = new JitsiConnection(null, token || null, {
      ...config,
      serviceUrl: `${config.websocket ?? config.bosh}?room=${encodeURIComponent(name)}`,
    }));
    line.addEventListener(events.connection.CONNECTION_FAILED, (error: string) => fail(error));
    // Then a lost line isn't taken up again. Older servers don't tell: they try, and fail.
    line.addEventListener(events.connection.CONNECTION_TOKEN_EXPIRED, () => fail('token expired'));
    line.addEventListener(events.connection.CONNECTION_ESTABLISHED, () => {
      // Told again whenever a lost line is back, which goes on with the same room.
      if (conference) return;
      const room = (conference = line.initJitsiConference(name, config));
      // Who has left the room hears that all others have.
      const on = <Values extends unknown[]>(event: string, listener: (...values: Values) => void) =>
        room.addEventListener(event, ((...values: Values) => {
          if (!isClosed) listener(...values);
        }) as never);
      const is = events.conference;
      const isHeard = (track: Track) => !track.isLocal() && !(config.startSilent && track.getType() === 'audio');
      const idOf = (id: string) => (id === room.myUserId() ? SELF : id);

      on(is.CONFERENCE_JOINED, () => {
        dispatch({ type: 'CONFERENCE_JOINED', url });
        receivePictures(pictureHeight);
      });
      on(is.CONFERENCE_FAILED, (error: string, _?: unknown, isHostAway?: boolean) => {
        if (error === errors.conference.AUTHENTICATION_REQUIRED) {
          dispatch({ type: 'SET_PHASE', phase: 'notStarted' });
          setTimeout(() => {
            if (!isClosed) room.join();
          }, RETRY_AFTER);
        } else if (error === errors.conference.MEMBERS_ONLY_ERROR) {
          dispatch({ type: 'SET_PHASE', phase: isHostAway ? 'notStarted' : 'knocking' });
          room.joinLobby(userName).catch(reason => fail(String(reason)));
        } else if (error === errors.conference.CONFERENCE_ACCESS_DENIED) dismiss('refused');
        else fail(error);
      });
      on(is.KICKED, () => dismiss('removed'));
      on(is.CONNECTION_INTERRUPTED, () => dispatch({ type: 'SET_PHASE', phase: 'interrupted' }));
      on(is.CONNECTION_RESTORED, () => dispatch({ type: 'SET_PHASE', phase: 'joined' }));

      on(is.USER_JOINED, (id: string, user: Participant) => {
        // The lines are made as soon as two are in the room, also if the other one only records.
        if (getState().participants.length === 1) entering = after(LINES_MADE_IN).then(() => room);
        if (user.isHidden()) return;
        dispatch({ type: 'PARTICIPANT_JOINED', id });
        change(id, {
          name: user.getDisplayName() ?? '',
          avatarUrl: user.getProperty('avatarUrl') ?? '',
          isModerator: user.getRole() === 'moderator',
          hasRaisedHand: isRaised(user.getProperty('raisedHand')),
        });
        // Not of those who were there first.
        if (getState().phase === 'joined') tell('joined', nameOf(id));
      });
      on(is.USER_LEFT, (id: string, user: Participant) => {
        if (user.isHidden()) return;
        tell('left', nameOf(id));
        dispatch({ type: 'PARTICIPANT_LEFT', id });
      });
      on(is.DISPLAY_NAME_CHANGED, (id: string, name: string) => change(idOf(id), { name }));
      on(is.USER_ROLE_CHANGED, (id: string, role: string) => change(idOf(id), { isModerator: role === 'moderator' }));
      on(is.PARTICIPANT_PROPERTY_CHANGED, (user: Participant, property: string, _: unknown, value?: string) => {
        const id = user.getId();
        if (property === 'avatarUrl') change(id, { avatarUrl: value ?? '' });
        if (property !== 'raisedHand') return;
        change(id, { hasRaisedHand: isRaised(value) });
        if (isRaised(value)) tell('handRaised', nameOf(id));
      });
      on(is.DOMINANT_SPEAKER_CHANGED, (id: string) => dispatch({ type: 'DOMINANT_SPEAKER_CHANGED', id: idOf(id) }));
      on(
        events.connectionQuality.LOCAL_STATS_UPDATED,
        ({ connectionQuality: quality }: { connectionQuality: number }) => change(SELF, { quality }),
      );
      on(
        events.connectionQuality.REMOTE_STATS_UPDATED,
        (id: string, { connectionQuality: quality }: { connectionQuality: number }) => change(id, { quality }),
      );

      on(is.TRACK_ADDED, (track: Track) => {
        const id = track.getParticipantId();
        if (isHeard(track)) change(id, { tracks: [...tracksOf(id), track] });
      });
      on(is.TRACK_REMOVED, (track: Track) => {
        const id = track.getParticipantId();
        if (isHeard(track)) change(id, { tracks: tracksOf(id).filter(other => other !== track) });
      });
      on(is.TRACK_MUTE_CHANGED, (track: Track, by?: Participant) => {
        if (isHeard(track)) change(track.getParticipantId());
        else if (by && track.isMuted()) tell('mutedByHost');
      });

      on(is.MESSAGE_RECEIVED, (id: string, text: string, _: unknown, sender?: string) => {
        const isOwn = idOf(id) === SELF;
        const name = nameOf(idOf(id)) || sender || '';
        dispatch({ type: 'MESSAGE_RECEIVED', message: { name, text, isOwn } });
        if (!isOwn && !getState().isChatOpen) tell('said', name, text);
      });
      on(is.LOBBY_USER_JOINED, (id: string, name: string) => dispatch({ type: 'KNOCKING_CHANGED', id, name }));
      on(is.LOBBY_USER_LEFT, (id: string) => dispatch({ type: 'KNOCKING_CHANGED', id }));

      room.setDisplayName(userName);
      if (avatarUrl) room.setLocalParticipantProperty('avatarUrl', avatarUrl);
      resolve(room);
    });
    line.connect();
  });

export async function toggle(kind: Kind) {
  // Opened twice, only one of the two would be muted later.
  if (getState().opening.includes(kind)) return;
  const track = tracksOf(SELF).find(each => each.getType() === kind);
  try {
    if (track) await (track.isMuted() ? track.unmute() : track.mute());
    // It may have been allowed, or plugged in, since.
    else await send([kind]);
  } catch (error) {
    console.warn(String(error));
    tell(kind === 'audio' ? 'noMicrophone' : 'noCamera');
  }
}

export function raiseHand(isRaised: boolean) {
  conference?.setLocalParticipantProperty('raisedHand', String(isRaised));
  change(SELF, { hasRaisedHand: isRaised });
}

/** Answers whether the message is on its way. */
export function say(text: string) {
  try {
    if (getState().phase !== 'joined') throw new Error('not connected');
    conference!.sendTextMessage(text);
    return true;
  } catch (error) {
    console.warn(String(error));
    tell('notSent');
    return false;
  }
}

export const muteOther = (id: string) => conference?.muteParticipant(id, 'audio');
export const removeOther = (id: string) => conference?.kickParticipant(id);

export function answerKnock(id: string, isWelcome: boolean) {
  if (isWelcome) conference?.lobbyApproveAccess(id);
  else conference?.lobbyDenyAccess(id);
  dispatch({ type: 'KNOCKING_CHANGED', id });
}

/** Spares the line what would be shown small anyway. */
export function receivePictures(maxHeight: number) {
  pictureHeight = maxHeight;
  if (getState().phase === 'joined')
    conference?.setReceiverConstraints({ lastN: -1, defaultConstraints: { maxHeight } });
}

function fail(error: string) {
  if (isClosed) return;
  hasEnded = true;
  dispatch({ type: 'CONFERENCE_FAILED', url, error });
  void close();
}

/** The host wants the user out of the room. */
function dismiss(phase: 'refused' | 'removed') {
  dispatch({ type: 'SET_PHASE', phase });
  void close();
}

async function close() {
  if (isClosed) return;
  isClosed = true;
  tracksOf(SELF).forEach(track => track.dispose());
  try {
    await conference?.leave();
    await connection?.disconnect();
  } catch (error) {
    console.warn(String(error));
  }
}

/** The others see at once that the user has gone; the app doesn't wait for a server that is out of reach. */
export async function leave() {
  if (hasEnded) return;
  hasEnded = true;
  await Promise.race([close(), after(1000)]);
  dispatch({ type: 'CONFERENCE_LEFT', url });
}
