import type { RoomMode } from '@/actions/room/openCall';
import { RoundButtonWithIcon } from '@/components/basics/RoundButtonWithIcon';
import { labels } from '@/i18n/labels';

type RoomWaysProps = {
  /** The call itself can be entered, not only its boards. */
  isOpen: boolean;
  enter: (mode: RoomMode) => void;
};

/** Ways into a room for others than those who simply want to talk. */
export const RoomWays = ({ isOpen, enter }: RoomWaysProps) => (
  <>
    <RoundButtonWithIcon
      icon="video-vintage"
      title={labels.dualCamera}
      isDisabled={!isOpen}
      onPress={() => enter('secondCamera')}
    />
    <RoundButtonWithIcon
      icon="visibility"
      title={labels.spectatorMode}
      isDisabled={!isOpen}
      onPress={() => enter('spectator')}
    />
    <RoundButtonWithIcon icon="blackboard" title={labels.smartBoard} onPress={() => enter('smartboard')} />
  </>
);
