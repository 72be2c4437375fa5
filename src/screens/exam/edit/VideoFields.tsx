import { Button } from '@/components/basics/Button';
import { TextDisplayWithLabel } from '@/components/basics/TextDisplayWithLabel';
import { LabelledInput } from '@/components/form/LabelledInput';
import { RadioGroupWithLabel } from '@/components/form/RadioGroupWithLabel';
import { VideoPickerWithLabel } from '@/components/form/VideoPickerWithLabel';
import { labels } from '@/i18n/labels';
import type { Change } from '@/reducers/slice';

type Video = {
  type: 'link' | 'upload';
  link: string;
  /** Where the video lies once it is uploaded. */
  uploadedLink: string;
  filePath: string;
  thumbnailPath: string;
  fileHash: string;
  isCompressed: boolean;
};

type VideoFieldsProps = {
  video: Omit<Video, 'link' | 'uploadedLink'> & { link: string | null; uploadedLink: string | null };
  onChange: (change: Change<Video>) => void;
  error: string;
  /** Checks the link that was typed. */
  onLinkLeft: () => void;
  pieceNum?: number;
};

const modes = [
  { key: 'link', label: labels.pasteVideoLink },
  { key: 'upload', label: labels.recordAndUploadVideoNow },
] as const;

/** The video of a performance: a link to one elsewhere, or a file of this phone, which gets a link when it is uploaded. */
export function VideoFields({ video, onChange, error, onLinkLeft, pieceNum }: VideoFieldsProps) {
  const { type, link, uploadedLink, filePath, thumbnailPath } = video;
  const replaceUpload = () => {
    // What is saved meanwhile keeps it.
    onChange({ prop: 'link', value: uploadedLink ?? '' });
    onChange({ prop: 'uploadedLink', value: '' });
  };
  return (
    <>
      <RadioGroupWithLabel
        label={labels.video}
        isStacked
        isRequired
        options={modes}
        value={type}
        onChange={value => onChange({ prop: 'type', value })}
      />
      {type === 'link' ? (
        <LabelledInput
          placeholder={labels.pasteVideoLink}
          keyboardType="url"
          canPaste
          canClear
          value={link}
          error={error}
          onChange={value => onChange({ prop: 'link', value })}
          onBlur={onLinkLeft}
        />
      ) : uploadedLink ? (
        <>
          <TextDisplayWithLabel label={labels.uploadedLink} value={uploadedLink} link={uploadedLink} isSelectable />
          <Button kind="outline" icon="replay" title={labels.reuploadVideo} onPress={replaceUpload} />
        </>
      ) : (
        <VideoPickerWithLabel
          source="all"
          pieceNum={pieceNum}
          filePath={filePath}
          thumbnailPath={thumbnailPath}
          error={error}
          onSelect={chosen => {
            onChange({ prop: 'thumbnailPath', value: chosen.thumbnailPath });
            onChange({ prop: 'fileHash', value: chosen.fileHash ?? '' });
            onChange({ prop: 'isCompressed', value: chosen.compressed });
            onChange({ prop: 'filePath', value: chosen.filePath });
          }}
          onRemove={() => {
            onChange({ prop: 'fileHash', value: '' });
            onChange({ prop: 'filePath', value: '' });
          }}
        />
      )}
    </>
  );
}
