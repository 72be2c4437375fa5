/*
 * Draws the whole call from the state of the store and the size of the window, and draws it anew
 * when either changes. People stand in tiles, or one is large with the others in a filmstrip; a
 * small window leaves out tiles, filmstrip and buttons. The sound of the others has elements of
 * its own, so it goes on whichever view is shown. A tap that reaches main shows or hides the
 * toolbox. Chat, menu and dialogs stand beside main, not in it, so taps on them don't.
 */
import { useEffect, useState, useSyncExternalStore, type CSSProperties } from 'react';
import { leave, receivePictures } from './call';
import { Chat } from './Chat';
import { ConfirmDialog, WaitForOwnerDialog } from './ConfirmDialog';
import { AudioTrack } from './Media';
import { Notices } from './Notices';
import { ParticipantMenu } from './ParticipantMenu';
import { start, texts } from './start';
import { dispatch, getState, isToolboxVisible, largeParticipantOf, showsTiles, subscribe } from './store';
import { LocalThumbnail, ParticipantView, Thumbnail } from './Thumbnail';
import { Toolbox } from './Toolbox';

const TILE_ASPECT_RATIO = 16 / 9;
/**
 * Taken off the width of every tile, so that those in a row don't touch.
 */
const GAP = 4;
/** So far down the app tells what the call is about, while there are buttons: in lines, sideways in a single one. */
const TITLE = { upright: 176, sideways: 72 };

/** The whole call. In a corner of the app the other one's picture stands alone. */
export function Conference() {
  const state = useSyncExternalStore(subscribe, getState);
  const { width, height } = useWindowSize();
  // Only the id is kept, so the menu gets the participant as the store has him now. The empty
  // string means that no menu is open.
  const [menuId, setMenuId] = useState('');
  const { phase, participants, hostWidth } = state;
  // With a hostWidth of 400, a page of up to 240 pixels is small.
  const isSmall = width <= 0.6 * hostWidth;
  const isWide = width > height;
  const others = participants.filter(({ isLocal }) => !isLocal);
  const local = participants.find(({ isLocal }) => isLocal);
  const hasTiles = showsTiles(state) && !isSmall;
  // As much below them, so that two people stay where they are when the title goes.
  const title = isWide ? TITLE.sideways : TITLE.upright;
  // With the toolbox hidden the tiles get the whole height. Otherwise the title's height goes off
  // above and below: upright, a page 800 high leaves them 800 - 2 * 176 = 448.
  const edge = isToolboxVisible(state) ? title : 0;
  const large = largeParticipantOf(state);
  // Searched among the others, so one has no menu for oneself. If the person leaves the call,
  // nothing is found and the menu goes by itself.
  const menuOf = others.find(({ id }) => id === menuId);
  const hasFilmstrip = !showsTiles(state) && others.length > 0;

  // A small window asks for 180. Tiles ask for 360 once there are three others; with one or two
  // others the tiles are big enough for 720, as is the large picture.
  const neededHeight = isSmall ? 180 : hasTiles && others.length > 2 ? 360 : 720;
  // Depends on the height alone, so the many renders for other reasons don't ask for the pictures
  // again.
  useEffect(() => receivePictures(neededHeight), [neededHeight]);

  return (
    <>
      <main
        className={`${isSmall ? 'small' : ''} ${isWide ? 'wide' : ''}`}
        style={{ '--title': `${title}px` } as CSSProperties}
        onClick={() => dispatch({ type: 'SET_TOOLBOX_VISIBLE', visible: !isToolboxVisible(state) })}
      >
        {others.flatMap(({ id, tracks }) =>
          tracks.filter(track => track.getType() === 'audio').map(track => <AudioTrack key={id} track={track} />),
        )}
        {hasTiles ? (
          <div className="tiles" style={{ inset: `${edge}px 0` }}>
            {[...others, ...(local ? [local] : [])].map(participant => (
              <Thumbnail
                key={participant.id}
                participant={participant}
                tileView
                renderDisplayName
                styleOverrides={{ width: tileWidthFor(participants.length, width, height - 2 * edge) }}
                openMenu={() => setMenuId(participant.id)}
              />
            ))}
          </div>
        ) : large ? (
          <div className="large">
            <ParticipantView key={large.id} participant={large} avatarSize={isSmall ? 50 : 150} isLarge />
          </div>
        ) : null}

        {phase === 'joining' || phase === 'interrupted' ? (
          <div className="veil" role="status">
            <div className="spinner" />
            {isSmall ? null : phase === 'joining' ? texts.connecting : texts.reconnecting}
          </div>
        ) : null}

        {isSmall ? null : (
          <div className={`below ${hasFilmstrip && isWide ? 'beside-filmstrip' : ''}`}>
            {hasFilmstrip ? <div className="name">{large?.name}</div> : null}
            {isToolboxVisible(state) ? <Toolbox state={state} /> : null}
            {hasFilmstrip ? (
              <div className="filmstrip">
                {others.map(participant => (
                  <Thumbnail
                    key={participant.id}
                    participant={participant}
                    renderFilmStripName
                    openMenu={() => setMenuId(participant.id)}
                  />
                ))}
                <LocalThumbnail />
              </div>
            ) : null}
          </div>
        )}
        <Notices
          state={state}
          isAlone={phase === 'joined' && !others.length && !isSmall}
          hasMargin={hasFilmstrip && isWide}
        />
      </main>

      {isSmall ? null : state.isChatOpen ? (
        <Chat state={state} />
      ) : menuOf ? (
        <ParticipantMenu participant={menuOf} isModerator={Boolean(local?.isModerator)} close={() => setMenuId('')} />
      ) : null}
      {phase === 'notStarted' || phase === 'knocking' ? (
        <WaitForOwnerDialog text={texts[phase]} room={start.title} />
      ) : phase === 'refused' || phase === 'removed' ? (
        <ConfirmDialog text={texts[phase]} okText={texts.exitRoom} hideCancelButton onSubmit={leave} onCancel={leave} />
      ) : null}
    </>
  );
}

/** The largest with which all find room, however many stand in a row. */
function tileWidthFor(count: number, width: number, height: number) {
  // Tries each number of tiles in a row, from one to all. A tile is bound by its share of the
  // width and by the height of its row. Four people on 800 by 600: one in a row gives 266, two
  // give 400, three 266 and four 200, so two rows of two win.
  const widths = Array.from({ length: count }, (_, place) =>
    Math.min(width / (place + 1), (height / Math.ceil(count / (place + 1))) * TILE_ASPECT_RATIO),
  );
  // Rounded down before the gap goes off, so a row never grows wider than the page: the 400 of the
  // example become 396. It is called once for each tile drawn, so count is at least 1; of no
  // widths the maximum would be -Infinity.
  return Math.floor(Math.max(...widths)) - GAP;
}

function useWindowSize() {
  const measure = () => ({ width: window.innerWidth, height: window.innerHeight });
  const [size, setSize] = useState(measure);
  // The empty list keeps one listener for as long as the call is shown. Turning the phone changes
  // the window's size too, and so switches between upright and sideways.
  useEffect(() => {
    const follow = () => setSize(measure());
    window.addEventListener('resize', follow);
    return () => window.removeEventListener('resize', follow);
  }, []);
  return size;
}
