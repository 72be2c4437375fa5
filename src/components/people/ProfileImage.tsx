import { labels } from '@/i18n/labels';
import { canOpen, open } from '@/utils/navigation';
import { Avatar, type AvatarProps } from './Avatar';
import { Touchable } from '@/components/basics/Touchable';

type ProfileImageProps = Pick<AvatarProps, 'uri' | 'name' | 'size'> & { onPress?: () => void };

/** A person's own picture. A touch shows it full screen, unless `onPress` says otherwise. */
export function ProfileImage({ size = 'profile', onPress, ...avatar }: ProfileImageProps) {
  const { uri } = avatar;
  if (!uri || (!onPress && !canOpen('photoViewerScreen'))) return <Avatar {...avatar} size={size} />;
  return (
    <Touchable
      aria-label={labels.profilePhoto}
      onPress={onPress ?? (() => open('photoViewerScreen', { source: { uri } }))}
    >
      <Avatar {...avatar} size={size} />
    </Touchable>
  );
}
