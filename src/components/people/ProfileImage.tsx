import { labels } from '@/i18n/labels';
import { wayTo } from '@/utils/navigation';
import { MaybeTouchable } from '@/components/basics/MaybeTouchable';
import { Avatar, type AvatarProps } from './Avatar';

type ProfileImageProps = Pick<AvatarProps, 'uri' | 'name' | 'size' | 'of' | 'color'> & { onPress?: () => void };

/** The picture of a person or a school at its profile. A touch shows it full screen, unless `onPress` says otherwise. */
export function ProfileImage({ size = 'profile', onPress, ...avatar }: ProfileImageProps) {
  const { uri } = avatar;
  const press = onPress ?? (uri ? wayTo('photoViewerScreen', { source: { uri } }) : undefined);
  return (
    <MaybeTouchable onPress={press}>
      <Avatar {...avatar} size={size} label={press && labels.profilePhoto} />
    </MaybeTouchable>
  );
}
