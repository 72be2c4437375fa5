/*
 * Lays the short messages of the call over its upper part: whom one waits for, what has happened,
 * and who knocks. Notices come from the store and each line takes itself out of it after a while,
 * whereas a knock has no timer here and stays until it leaves the state. Taps on a knock don't
 * reach the page, where they would show or hide the toolbox.
 */
import { useEffect } from 'react';
import { answerKnock } from './call';
import { Named } from './Named';
import { start, texts } from './start';
import { StatelessAvatar } from './StatelessAvatar';
import { dispatch, isToolboxVisible, type Notice, type State } from './store';

/**
 * In milliseconds, counted for each notice from its own appearance.
 */
const SHOWN_FOR = 5000;

type NoticesProps = { state: State; isAlone: boolean; hasMargin: boolean };

/** Who is awaited, what has happened in the call, and who asks to be let in. */
export const Notices = ({ state, isAlone, hasMargin }: NoticesProps) => (
  <div className={`above ${hasMargin ? 'beside-filmstrip' : ''} ${isToolboxVisible(state) ? 'below-title' : ''}`}>
    {isAlone ? <Callee of={state.hasMet ? null : start.callee} /> : null}
    <div role="status">
      {state.notices.map(notice => (
        <NoticeLine key={notice.id} {...notice} />
      ))}
    </div>
    {state.knocking.map(({ id, name }) => (
      <div key={id} className="notice knocking" role="alert" onClick={event => event.stopPropagation()}>
        <p>
          <Named text={texts.wantsToJoin} name={name} />
        </p>
        <button onClick={() => answerKnock(id, false)}>{texts.decline}</button>
        <button className="main" onClick={() => answerKnock(id, true)}>
          {texts.admit}
        </button>
      </div>
    ))}
  </div>
);

/**
 * Gets null once somebody has been met, and then tells only in general that one waits, without
 * name or picture.
 */
const Callee = ({ of: callee }: { of: typeof start.callee }) => (
  <div className="notice callee" role="status">
    {callee ? <StatelessAvatar size={50} url={callee.avatarUrl} name={callee.name} /> : null}
    <p>{callee ? <Named text={texts.waitingFor} name={callee.name} /> : texts.waiting}</p>
  </div>
);

function NoticeLine({ id, kind, name, text }: Notice) {
  // The id stays the same through renders, so other changes in the call don't start the time
  // again. A line that goes earlier takes its timer along.
  useEffect(() => {
    const timer = setTimeout(() => dispatch({ type: 'NOTICE_REMOVED', id }), SHOWN_FOR);
    return () => clearTimeout(timer);
  }, [id]);
  // Named fills only the first {0}, which is the one put in front here, so a {0} that somebody
  // writes in a message stays as it is.
  return (
    <div className={`notice ${kind}`}>
      <Named text={kind === 'said' ? `{0}: ${text}` : texts[kind]} name={name} />
    </div>
  );
}
