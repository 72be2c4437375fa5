import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Picture } from '@/components/media/Picture';
import { labels } from '@/i18n/labels';
import { fillIn } from '@/i18n/table';
import type { SceneProps } from '@/utils/navigation';
import { FilePreview } from './FilePreview';

/** The photos that were picked, to be put in order and taken. */
export function SelectedPhotoPreviewScreen({
  route: {
    params: { images, onSelect, selectButtonLabel = labels.select, maxPhoto = Infinity, header },
  },
}: SceneProps<'selectedPhotoPreviewScreen'>) {
  const [photos, setPhotos] = useState(images);
  const canSelect = photos.length <= maxPhoto;
  return (
    <FilePreview
      header={header}
      files={photos}
      onChange={setPhotos}
      renderFile={({ path }) => <Picture uri={path} isWhole style={styles.fill} />}
      renderThumbnail={({ path }) => <Picture uri={path} style={styles.fill} />}
      hint={labels.longTapAndDragThumbnailToArrangePicture}
      selectText={canSelect ? `${selectButtonLabel} (${photos.length})` : fillIn(labels.onlyNPhotoPerUpload, maxPhoto)}
      canSelect={canSelect}
      onSelect={() => onSelect({ images: photos })}
    />
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
