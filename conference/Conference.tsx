import { useEffect, useRef, useSyncExternalStore, type CSSProperties } from 'react';
import { leave } from './call';
import type { Track } from './library';
import { dispatch, getState, subscribe, type Participant } from './store';

/** The page has no tables of its own: the app sends what it shows, in the app's language. */
export type Texts = Record<'microphone' | 'camera' | 'smartboard' | 'gift' | 'hangUp' | 'reconnecting', string>;

/** The whole call: everyone's tile, and the toolbox while the call is more than a corner of the app. */
export function Conference({ texts }: { texts: Texts }) {
  const { phase, participants, isToolboxVisible, hostWidth } = useSyncExternalStore(subscribe, getState);
  const width = useSyncExternalStore(onResize, () => window.innerWidth);
  const local = participants.find(({ isLocal }) => isLocal);
  return (
    <main style={styles.page} onClick={() => dispatch({ type: 'SET_TOOLBOX_VISIBLE', visible: !isToolboxVisible })}>
      <div
        style={{
          ...styles.tiles,
          gridTemplateColumns: participants.length > 3 || width > window.innerHeight ? '1fr 1fr' : '1fr',
        }}
      >
        {participants.map(participant => (
          <Tile key={participant.id} {...participant} />
        ))}
      </div>
      {phase === 'joined' ? null : (
        <div role="status" style={styles.veil}>
          {phase === 'interrupted' ? texts.reconnecting : '…'}
        </div>
      )}
      {isToolboxVisible && width > 0.6 * hostWidth ? (
        <div role="toolbar" style={styles.toolbox} onClick={event => event.stopPropagation()}>
          <MuteButton name={texts.microphone} track={local?.tracks.find(track => track.getType() === 'audio')} />
          <MuteButton name={texts.camera} track={local?.tracks.find(track => track.getType() === 'video')} />
          <ToolButton name={texts.smartboard} color="#17A0DB" onPress={() => dispatch({ type: 'LAUNCH_SMARTBOARD' })} />
          <ToolButton name={texts.gift} color="#144604" onPress={() => dispatch({ type: 'LAUNCH_GIFT' })} />
          <ToolButton name={texts.hangUp} color="#bf2117" onPress={leave} />
        </div>
      ) : null}
    </main>
  );
}

function onResize(listener: () => void) {
  window.addEventListener('resize', listener);
  return () => window.removeEventListener('resize', listener);
}

function Tile({ name, isLocal, tracks }: Participant) {
  const muted = tracks.filter(track => track.isMuted()).map(track => track.getType());
  return (
    <figure style={styles.tile}>
      {/* One's own voice would echo. */}
      {tracks.map(track =>
        isLocal && track.getType() === 'audio' ? null : <Media key={track.getType()} track={track} />,
      )}
      <figcaption style={styles.name}>{[name, ...muted].join(' − ')}</figcaption>
    </figure>
  );
}

/** Android would show a grey sign until the picture comes. */
const nothing = 'data:image/gif;base64,R0lGODlhAQABAAAAACwAAAAAAQABAAA=';

function Media({ track }: { track: Track }) {
  const element = useRef<HTMLVideoElement>(null);
  useEffect(() => {
    const media = element.current!;
    track.attach(media);
    return () => {
      track.detach(media);
    };
  }, [track]);
  return track.getType() === 'audio' ? (
    <audio ref={element} autoPlay />
  ) : (
    <video ref={element} autoPlay playsInline muted poster={nothing} hidden={track.isMuted()} style={styles.video} />
  );
}

const MuteButton = ({ name, track }: { name: string; track?: Track }) => (
  <ToolButton
    name={name}
    isOff={!track || track.isMuted()}
    onPress={() => (track?.isMuted() ? track.unmute() : track?.mute())}
  />
);

type ToolButtonProps = { name: string; color?: string; isOff?: boolean; onPress: () => unknown };

const ToolButton = ({ name, color = '#263a4c', isOff = false, onPress }: ToolButtonProps) => (
  <button
    aria-label={name}
    aria-pressed={!isOff}
    onClick={onPress}
    style={{ ...styles.button, background: color, opacity: isOff ? 0.5 : 1 }}
  >
    {name.slice(0, 2)}
  </button>
);

const styles = {
  page: { position: 'fixed', inset: 0, background: '#111111', color: 'white', font: '14px system-ui, sans-serif' },
  tiles: { position: 'absolute', inset: 0, display: 'grid', gap: 4, alignContent: 'center' },
  tile: { position: 'relative', aspectRatio: '16 / 9', margin: 0, background: 'rgb(94, 109, 122)' },
  video: { position: 'absolute', width: '100%', height: '100%' },
  name: { position: 'absolute', bottom: 4, width: '100%', textAlign: 'center' },
  veil: { position: 'absolute', inset: 0, display: 'grid', placeItems: 'center', background: 'rgba(0, 0, 0, 0.5)' },
  toolbox: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 'max(24px, env(safe-area-inset-bottom))',
    display: 'flex',
    justifyContent: 'center',
    gap: 12,
  },
  button: { width: 52, height: 52, border: 0, borderRadius: 26, color: 'white' },
} as const satisfies Record<string, CSSProperties>;
