import { StyleSheet, View } from 'react-native';
import { COLOR, radius, space, TOUCH_SIZE } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { open } from '@/utils/navigation';
import { notPicked } from '@/utils/media/notPicked';
import { removeFile } from '@/utils/platform/files';
import { pickPicture } from '@/utils/platform/pick';
import type { PictureOptions } from '@/utils/platform/pickTypes';
import { Icon } from '@/components/basics/Icon';
import { LabelledField, type LabelledFieldProps } from './LabelledField';
import { PickedPicture } from './PickedPicture';
import { Picture } from '@/components/media/Picture';
import { useWanted } from './useWanted';
import { Text } from '@/components/basics/Text';
import { TouchableOpacityDebounce } from '@/components/basics/TouchableOpacityDebounce';

type PhotoPickerWithLabelProps = LabelledFieldProps &
  PictureOptions & {
    /** The path of the photo that was picked; empty without one. */
    value?: string | null;
    onChange: (path: string) => void;
    /** The only source; without it there are both. */
    mode?: 'camera' | 'album';
    /** A photo that the server has already; it shows until another is picked. */
    defaultPhotoUri?: string | null;
  };

const sources = [
  ['camera', 'photo-camera'],
  ['album', 'photo-library'],
] as const;
const show = (uri: string) => open('photoViewerScreen', { source: { uri } });

/** The field for one photo in forms. */
export function PhotoPickerWithLabel({
  value,
  onChange,
  defaultPhotoUri,
  mode,
  side,
  ...frame
}: PhotoPickerWithLabelProps) {
  const picking = useWanted();
  const pick = async (from: 'camera' | 'album') => {
    const isWanted = picking.begin();
    const photo = await pickPicture(from, { side }).catch(notPicked);
    if (photo && isWanted()) onChange(photo.path);
  };
  const remove = (path: string) => {
    // A photo cut to size is a copy of its own, which nobody needs any more.
    if (side) removeFile(path).catch(console.warn);
    onChange('');
  };

  return (
    <LabelledField {...frame}>
      {value ? (
        <PickedPicture
          uri={value}
          aspectRatio={1}
          label={labels.enlarge}
          onPress={() => show(value)}
          onRemove={() => remove(value)}
        />
      ) : (
        <View style={[styles.box, defaultPhotoUri ? styles.stored : null]}>
          {defaultPhotoUri ? <Picture uri={defaultPhotoUri} fallback={null} style={StyleSheet.absoluteFill} /> : null}
          {sources
            .filter(([from]) => !mode || from === mode)
            .map(([from, icon]) => (
              <TouchableOpacityDebounce key={from} onPress={() => pick(from)} style={styles.source}>
                <Icon name={icon} size={32} />
                <Text kind="small">{labels[from]}</Text>
              </TouchableOpacityDebounce>
            ))}
          {defaultPhotoUri ? (
            <TouchableOpacityDebounce
              aria-label={labels.enlarge}
              onPress={() => show(defaultPhotoUri)}
              style={styles.enlarge}
            >
              <Icon name="fullscreen" size={28} color={COLOR.WHITE} />
            </TouchableOpacityDebounce>
          ) : null}
        </View>
      )}
    </LabelledField>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.m,
    minHeight: 170,
    padding: space.m - 4,
    borderRadius: radius.m,
    overflow: 'hidden',
    backgroundColor: COLOR.SYSTEM_LIGHT_GRAY,
  },
  // Leaves the face free.
  stored: { minHeight: 240, alignItems: 'flex-end' },
  source: {
    minWidth: 96,
    alignItems: 'center',
    gap: space.xs,
    padding: space.m - 4,
    borderRadius: radius.m,
    backgroundColor: COLOR.WHITE,
  },
  enlarge: {
    position: 'absolute',
    right: space.xs,
    top: space.xs,
    width: TOUCH_SIZE,
    height: TOUCH_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: COLOR.SHADE,
  },
});
