/*
 * Offers what one can do about another person: show them large and, as a moderator, mute or remove
 * them. Removing asks first, and the question takes the place of the menu. The owner must take the
 * component away when close is called, since it doesn't hide itself.
 */
import { useState } from 'react';
import { muteOther, removeOther } from './call';
import { ConfirmDialog, Dialog } from './ConfirmDialog';
import { Named } from './Named';
import { texts } from './start';
import { StatelessAvatar } from './StatelessAvatar';
import { dispatch, isMuted, type Participant } from './store';

type ParticipantMenuProps = { participant: Participant; isModerator: boolean; close: () => void };

/** What can be done about somebody else in the call. */
export function ParticipantMenu({ participant, isModerator, close }: ParticipantMenuProps) {
  const { id, name, avatarUrl } = participant;
  const [asks, setAsks] = useState(false);
  // Makes a click handler that acts first and then closes, without waiting for a result.
  const then = (act: () => void) => () => {
    act();
    close();
  };
  // Nothing sets this back to false: either answer closes, and a menu opened later starts with the
  // choices again.
  if (asks)
    return (
      <ConfirmDialog text={texts.removeQuestion} name={name} onSubmit={then(() => removeOther(id))} onCancel={close} />
    );
  return (
    <Dialog close={close}>
      <div className="person">
        <StatelessAvatar url={avatarUrl} name={name} />
        <Named name={name} />
      </div>
      <div className="choices">
        <button onClick={then(() => dispatch({ type: 'PIN_PARTICIPANT', id }))}>{texts.showLarge}</button>
        {isModerator && !isMuted(participant, 'audio') ? (
          <button onClick={then(() => muteOther(id))}>{texts.mute}</button>
        ) : null}
        {isModerator ? <button onClick={() => setAsks(true)}>{texts.remove}</button> : null}
      </div>
    </Dialog>
  );
}
