import { useState, type ReactNode } from 'react';
import { labels } from '@/i18n/labels';
import { notPicked } from '@/utils/media/notPicked';
import { pickPicture } from '@/utils/platform/pick';
import type { PickedFile, PictureOptions } from '@/utils/platform/pickTypes';
import { SourceSheet } from '@/components/window/SourceSheet';
import { useWanted } from './useWanted';

type PhotoPickerModalProps = PictureOptions & {
  /** Opens the camera or the album at once; without it the person is asked which. */
  mode?: 'camera' | 'album';
  onImageSelect: (photo: PickedFile) => void;
  /** What the person touches: `{pick => <Button title={labels.uploadProfilePhoto} onPress={pick} />}`. */
  children: (pick: () => void) => ReactNode;
};

/** Lets the person take or choose a photo. */
export function PhotoPickerModal({ mode, side, onImageSelect, children }: PhotoPickerModalProps) {
  const [isAsking, setAsking] = useState(false);
  const picking = useWanted();

  const pick = async (from: 'camera' | 'album') => {
    const isWanted = picking.begin();
    const photo = await pickPicture(from, { side }).catch(notPicked);
    if (!photo || !isWanted()) return;
    setAsking(false);
    onImageSelect(photo);
  };

  return (
    <>
      {children(() => (mode ? pick(mode) : setAsking(true)))}
      <SourceSheet
        isVisible={isAsking}
        onClose={() => {
          picking.drop();
          setAsking(false);
        }}
        sources={[
          { label: labels.camera, picture: 'photo-camera', onPress: () => pick('camera') },
          { label: labels.album, picture: 'photo-library', onPress: () => pick('album') },
        ]}
      />
    </>
  );
}
