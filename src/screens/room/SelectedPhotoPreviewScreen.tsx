import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Text } from '@/components/basics/Text';
import { Picture } from '@/components/media/Picture';
import { COLOR, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { fillIn } from '@/i18n/table';
import type { SceneProps } from '@/utils/navigation';
import { bracketed } from '@/utils/punctuation';
import { FilePreview } from './FilePreview';

/** The photos that were picked, to be put in order and taken. */
export function SelectedPhotoPreviewScreen({
  route: {
    params: { images, onSelect, selectButtonLabel = labels.select, maxPhoto = Infinity, header },
  },
}: SceneProps<'selectedPhotoPreviewScreen'>) {
  const [photos, setPhotos] = useState(images);
  const [damaged, setDamaged] = useState<string[]>([]);
  const chosen = photos.filter(({ path }) => !damaged.includes(path));
  const canSelect = chosen.length <= maxPhoto;
  const text = canSelect ? bracketed(selectButtonLabel, chosen.length) : fillIn(labels.onlyNPhotoPerUpload, maxPhoto);
  const leaveOut = (path: string) => () => setDamaged(all => [...all, path]);
  return (
    <FilePreview
      header={header}
      files={photos}
      onChange={setPhotos}
      renderFile={({ path }) => (
        <Picture
          uri={path}
          isWhole
          fallback={<Text style={styles.text}>{labels.unableToLoadSheetMusic}</Text>}
          onFail={leaveOut(path)}
          style={styles.fill}
        />
      )}
      renderThumbnail={({ path }) => <Picture uri={path} onFail={leaveOut(path)} style={styles.fill} />}
      hint={labels.longTapAndDragThumbnailToArrangePicture}
      selectText={chosen.length ? text : undefined}
      canSelect={canSelect}
      onSelect={() => onSelect({ images: chosen })}
    />
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  text: { padding: space.l, textAlign: 'center', color: COLOR.WHITE },
});
