/*
 * Draws the row of call buttons from the state. The buttons keep nothing themselves: a press goes
 * to the call or the store, and the new look comes back with the next state. Clicks stop at the
 * bar, since on the page below they would hide the toolbox.
 */
import { leave, raiseHand, toggle } from './call';
import { Icon, type IconName } from './Icon';
import { texts } from './start';
import { dispatch, isMuted, isSharing, type State } from './store';

/** The buttons of the call. */
export function Toolbox({ state }: { state: State }) {
  const { phase, participants, isSilent, opening, tileViewEnabled, unread } = state;
  const local = participants.find(({ isLocal }) => isLocal);
  // Microphone, camera and hand show one's own state, so without a local participant there is no
  // bar.
  if (!local) return null;
  // Both are turned round from muted, so a pressed button means that the others can hear or see
  // one. While a device is in opening its button is disabled, and a second press can't cross the
  // first.
  const [isHeard, isSeen] = [!isMuted(local, 'audio'), !isMuted(local, 'video')];
  return (
    <div className="toolbox" role="toolbar" onClick={event => event.stopPropagation()}>
      <ToolButton
        name={texts.microphone}
        icon={isHeard ? 'microphone' : 'microphoneOff'}
        isToggled={isHeard}
        isDisabled={isSilent || opening.includes('audio')}
        onPress={() => toggle('audio')}
      />
      <ToolButton
        name={texts.camera}
        icon={isSeen ? 'camera' : 'cameraOff'}
        isToggled={isSeen}
        isDisabled={opening.includes('video')}
        onPress={() => toggle('video')}
      />
      <ToolButton name={texts.smartboard} icon="blackboard" onPress={() => dispatch({ type: 'LAUNCH_SMARTBOARD' })} />
      <ToolButton name={texts.hangUp} icon="door" onPress={leave} />
      <ToolButton name={texts.chat} icon="chat" count={unread} onPress={() => dispatch({ type: 'TOGGLE_CHAT' })} />
      <ToolButton
        name={texts.raiseHand}
        icon="hand"
        isToggled={local.hasRaisedHand}
        isDisabled={phase === 'joining'}
        onPress={() => raiseHand(!local.hasRaisedHand)}
      />
      <ToolButton
        name={texts.tiles}
        icon="tiles"
        isToggled={tileViewEnabled}
        isDisabled={participants.length < 2 || participants.some(isSharing)}
        onPress={() => dispatch({ type: 'SET_TILE_VIEW', enabled: !tileViewEnabled })}
      />
      <ToolButton name={texts.gift} icon="gift" onPress={() => dispatch({ type: 'LAUNCH_GIFT' })} />
    </div>
  );
}

type ToolButtonProps = {
  name: string;
  icon: IconName;
  /**
   * Left out for buttons that only do something, such as hanging up; they then carry no
   * aria-pressed and aren't read out as switches.
   */
  isToggled?: boolean;
  isDisabled?: boolean;
  /** Shown at its corner. */
  count?: number;
  /**
   * May return anything, also a promise: the result isn't used.
   */
  onPress: () => unknown;
};

/**
 * A count of 0, also the default, shows no number at the corner.
 */
const ToolButton = ({ name, icon, isToggled, isDisabled = false, count = 0, onPress }: ToolButtonProps) => (
  <button className={`tool ${icon}`} aria-label={name} aria-pressed={isToggled} disabled={isDisabled} onClick={onPress}>
    <Icon name={icon} />
    {count ? <span className="count">{count}</span> : null}
  </button>
);
