import { labels } from '@/i18n/labels';
import { canOpen, open } from '@/utils/navigation';
import { Avatar } from './Avatar';
import { Touchable } from '@/components/basics/Touchable';

type ProfileImageProps = { uri?: string | null; size?: number; onPress?: () => void };

/** The large picture of a profile. A touch shows it full screen, unless `onPress` says otherwise. */
export function ProfileImage({ uri, size = 146, onPress }: ProfileImageProps) {
  if (!uri || (!onPress && !canOpen('photoViewerScreen'))) return <Avatar uri={uri} size={size} />;
  return (
    <Touchable
      aria-label={labels.profilePhoto}
      onPress={onPress ?? (() => open('photoViewerScreen', { source: { uri } }))}
    >
      <Avatar uri={uri} size={size} />
    </Touchable>
  );
}
