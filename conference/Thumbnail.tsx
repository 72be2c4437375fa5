/*
 * Draws people: the bare picture, and the tile or filmstrip button around it with its signs.
 * Thumbnail listens to the store, and its renders bring the signs up to date as well. In the
 * filmstrip a tap pins a person, or frees the one pinned; in tile view it passes on to the page. A
 * long press opens the menu in both, and the click that ends it is swallowed.
 */
import { useRef, useSyncExternalStore, type CSSProperties, type MouseEvent, type ReactNode } from 'react';
import { Icon, type IconName } from './Icon';
import { VideoTrack } from './Media';
import { texts } from './start';
import { StatelessAvatar } from './StatelessAvatar';
import { dispatch, getState, isMuted, isScreen, largeParticipantOf, subscribe, type Participant } from './store';

const AVATAR_SIZE = 50;
/**
 * In milliseconds; a finger lifted sooner makes an ordinary tap.
 */
const LONG_PRESS = 500;

type ParticipantViewProps = { participant: Participant; avatarSize: number; isLarge?: boolean };

/** Somebody's picture. A shared screen can be read only where it is large. */
export function ParticipantView({ participant, avatarSize, isLarge = false }: ParticipantViewProps) {
  const { tracks, name, avatarUrl } = participant;
  // A muted video counts as none, so that the avatar shows instead of a dark picture.
  const videos = tracks.filter(track => track.getType() === 'video' && !track.isMuted());
  // Large, a shared screen goes before the camera. Small, screens are passed over, so somebody who
  // shares with the camera off appears as an avatar.
  const track = (isLarge && videos.find(isScreen)) || videos.find(video => !isScreen(video));
  return (
    <div className="view">
      {track ? <VideoTrack track={track} /> : <StatelessAvatar size={avatarSize} url={avatarUrl} name={name} />}
    </div>
  );
}

type ThumbnailProps = {
  participant: Participant;
  tileView?: boolean;
  renderDisplayName?: boolean;
  renderFilmStripName?: boolean;
  styleOverrides?: CSSProperties;
  openMenu?: () => void;
};

/** A tile of somebody, in the filmstrip with the name under it. */
export function Thumbnail({
  participant,
  tileView = false,
  renderDisplayName = false,
  renderFilmStripName = false,
  styleOverrides,
  openMenu,
}: ThumbnailProps) {
  const state = useSyncExternalStore(subscribe, getState);
  const { id, name, isLocal } = participant;
  const isPinned = state.pinnedId === id;
  // One's own tile gets no handlers for a long press, as there is no menu for oneself.
  const press = useLongPress(isLocal ? undefined : openMenu);
  const content = (
    <>
      <ParticipantView participant={participant} avatarSize={tileView ? 1.5 * AVATAR_SIZE : AVATAR_SIZE} />
      <Signs participant={participant}>{renderDisplayName ? <span className="display-name">{name}</span> : null}</Signs>
    </>
  );
  // A tap on a tile is one on the page.
  if (tileView)
    return (
      <div className="tile" role="group" aria-label={name} style={styleOverrides} {...press}>
        {content}
      </div>
    );
  // Without the stop the tap would reach the page too, and show or hide the toolbox.
  const pin = (event: MouseEvent) => {
    event.stopPropagation();
    dispatch({ type: 'PIN_PARTICIPANT', id: isPinned ? '' : id });
  };
  return (
    <div className="thumbnail-place">
      <button
        className={`thumbnail ${isPinned ? 'pinned' : largeParticipantOf(state)?.id === id ? 'active' : ''}`}
        aria-label={name}
        aria-pressed={isPinned}
        style={styleOverrides}
        {...press}
        onClick={pin}
      >
        {content}
      </button>
      {renderFilmStripName ? <span className="filmstrip-name">{name}</span> : null}
    </div>
  );
}

export function LocalThumbnail() {
  const { participants } = useSyncExternalStore(subscribe, getState);
  const local = participants.find(({ isLocal }) => isLocal);
  return local ? <Thumbnail participant={local} renderFilmStripName /> : null;
}

/** What there is to know of somebody at a glance, in the corners of the tile. The name gets what room they leave. */
function Signs({ participant, children }: { participant: Participant; children: ReactNode }) {
  // Reads the store without listening to it. That is enough only as long as the parent listens and
  // renders this again with each change.
  const { participants, speakerId, isSilent } = getState();
  const { id, isModerator, hasRaisedHand, quality } = participant;
  const sign = (isShown: boolean, icon: IconName, name: string) =>
    isShown ? (
      <span key={icon} role="img" aria-label={name} className={`sign ${icon}`}>
        <Icon name={icon} />
      </span>
    ) : null;
  // Signs that would tell nothing are left out: the speaker's while only two are in the call, the
  // host's when all are moderators. A quality of 49 shows the weak signal; 50, or none known,
  // doesn't.
  return (
    <>
      <span className="signs top left">
        {sign(hasRaisedHand, 'hand', texts.handUp)}
        {sign(speakerId === id && participants.length > 2, 'speaker', texts.speaking)}
      </span>
      <span className="signs top right">{sign(quality !== undefined && quality < 50, 'signal', texts.weak)}</span>
      <span className="foot">
        <span className="signs">
          {sign(isMuted(participant, 'audio') && !isSilent, 'microphoneOff', texts.muted)}
          {sign(isMuted(participant, 'video'), 'cameraOff', texts.noPicture)}
        </span>
        {children}
        <span className="signs">
          {sign(isModerator && participants.some(other => !other.isModerator), 'star', texts.host)}
        </span>
      </span>
    </>
  );
}

/** The press that follows does nothing else. */
function useLongPress(act?: () => void) {
  // Refs, because the timer and the flag must outlast a render between press and release, and
  // changing them needs none.
  const timer = useRef(0);
  const isDone = useRef(false);
  // Stands after the hooks, which must run in the same order in every render.
  if (!act) return {};
  const stop = () => clearTimeout(timer.current);
  return {
    onPointerDown: () => {
      // Each press starts afresh; otherwise the tap after a long press would be swallowed too.
      isDone.current = false;
      timer.current = window.setTimeout(() => {
        isDone.current = true;
        act();
      }, LONG_PRESS);
    },
    onPointerUp: stop,
    onPointerLeave: stop,
    onPointerCancel: stop,
    // Phones may open a menu of their own on a long press, which would get in the way of this one.
    onContextMenu: (event: MouseEvent) => event.preventDefault(),
    // The click comes after the finger is lifted, when the menu is already open. Caught on its way
    // down, it gets neither to pin nor to the page.
    onClickCapture: (event: MouseEvent) => {
      if (isDone.current) event.stopPropagation();
    },
  };
}
