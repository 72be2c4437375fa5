import { G, Path, Rect } from 'react-native-svg';
import { Drawing } from './Drawing';
import { INK, ROSE } from './colors';
import { introScenes } from './introScenes';

/** A video call on a computer. */
export const ComputerPicture = ({ size = 200 }: { size?: number }) => (
  <Drawing space={[190, 130]} height={size}>
    <Rect width={190} height={130} rx={16} fill={ROSE} />
    <G transform="translate(20 2)">{introScenes.learnerCall}</G>
    <Path d="M14 100H176L184 112A5 5 0 0 1 180 118H10A5 5 0 0 1 6 112Z" fill={INK} />
  </Drawing>
);
