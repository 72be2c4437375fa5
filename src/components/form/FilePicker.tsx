import { useImperativeHandle, useState, type Ref } from 'react';
import { labels } from '@/i18n/labels';
import { notPicked } from '@/utils/media/notPicked';
import { pickPdfs, pickPictures } from '@/utils/platform/pick';
import type { PickedFile } from '@/utils/platform/pickTypes';
import { SourceSheet } from '@/components/window/SourceSheet';
import { useWanted } from './useWanted';

export type FilePickerHandle = { openPicker: () => void };

type FilePickerProps = {
  ref: Ref<FilePickerHandle>;
  /** The most photos that may be picked. */
  maxFiles: number;
  onImageSelect: (photos: PickedFile[]) => void;
  onPDFSelect: (files: PickedFile[]) => void;
};

/** Asks for photos or a PDF file once its owner opens it. */
export function FilePicker({ ref, maxFiles, onImageSelect, onPDFSelect }: FilePickerProps) {
  const [isOpen, setOpen] = useState(false);
  const picking = useWanted();
  useImperativeHandle(ref, () => ({ openPicker: () => setOpen(true) }));

  const pick = async (ask: () => Promise<PickedFile[]>, report: (files: PickedFile[]) => void) => {
    const isWanted = picking.begin();
    const files = await ask().catch(notPicked);
    if (!isWanted()) return;
    setOpen(false);
    if (files?.length) report(files);
  };

  return (
    <SourceSheet
      isVisible={isOpen}
      onClose={() => {
        picking.drop();
        setOpen(false);
      }}
      canRepeat
      sources={[
        {
          label: labels.photo,
          picture: 'photo-library',
          onPress: () => pick(() => pickPictures(maxFiles), onImageSelect),
        },
        { label: labels.pdf, picture: 'picture-as-pdf', onPress: () => pick(pickPdfs, onPDFSelect) },
      ]}
    />
  );
}
