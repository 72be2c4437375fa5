/*
 * Shows the messages in the store and a field for writing the next one. A text leaves through say
 * and is not added to the list here: the list grows only when new messages come in with the state.
 * The panel takes its top and height from the visual viewport, so the field stays above an open
 * keyboard.
 */
import { useEffect, useRef, useState, type FormEvent } from 'react';
import { say } from './call';
import { useWindow } from './ConfirmDialog';
import { Icon } from './Icon';
import { texts } from './start';
import { dispatch, type State } from './store';

/** What the people in the call write to each other. */
export function Chat({ state: { messages } }: { state: State }) {
  const [text, setText] = useState('');
  const last = useRef<HTMLLIElement>(null);
  const place = useVisiblePlace();
  const close = () => dispatch({ type: 'TOGGLE_CHAT' });
  // The height counts as well as the messages: a keyboard that opens shortens the list and would
  // leave the newest message out of sight. With no messages yet there is no last one, and nothing
  // scrolls.
  useEffect(() => last.current?.scrollIntoView(), [messages, place.height]);

  const send = (event: FormEvent) => {
    event.preventDefault();
    // Spaces alone are not sent. The field is emptied only if say returns something truthy;
    // otherwise the text stays for another try.
    if (text.trim() && say(text.trim())) setText('');
  };
  return (
    <section className="chat" aria-label={texts.chat} style={place} {...useWindow(close)}>
      <header>
        <h1>{texts.chat}</h1>
        <button className="close" aria-label={texts.close} onClick={close}>
          <Icon name="close" />
        </button>
      </header>
      {messages.length ? (
        <ul aria-live="polite">
          {messages.map(({ name, text, isOwn }, place) => (
            <li key={place} ref={place === messages.length - 1 ? last : undefined} className={isOwn ? 'own' : ''}>
              {isOwn ? null : <b>{name}</b>}
              {text}
            </li>
          ))}
        </ul>
      ) : (
        <p>{texts.chatHint}</p>
      )}
      <form onSubmit={send}>
        <input
          aria-label={texts.message}
          placeholder={texts.message}
          value={text}
          onInput={event => setText(event.currentTarget.value)}
          enterKeyHint="send"
          autoComplete="off"
        />
        <button aria-label={texts.send} disabled={!text.trim()}>
          <Icon name="send" />
        </button>
      </form>
    </section>
  );
}

/** What the keyboard leaves of the page. */
function useVisiblePlace() {
  // Without a visualViewport both values are undefined, and the style then sets nothing.
  const measure = () => ({ top: visualViewport?.offsetTop, height: visualViewport?.height });
  const [place, setPlace] = useState(measure);
  useEffect(() => {
    const follow = () => setPlace(measure());
    visualViewport?.addEventListener('resize', follow);
    return () => visualViewport?.removeEventListener('resize', follow);
  }, []);
  return place;
}
