import { Button } from '@/components/basics/Button';
import { Text } from '@/components/basics/Text';
import { TextDisplayWithLabel } from '@/components/basics/TextDisplayWithLabel';
import { LabelledInput } from '@/components/form/LabelledInput';
import { RadioGroupWithLabel } from '@/components/form/RadioGroupWithLabel';
import { VideoPickerWithLabel } from '@/components/form/VideoPickerWithLabel';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import type { EditedVideo } from '@/reducers/exam';
import type { Change } from '@/reducers/slice';

type VideoFieldsProps = {
  video: EditedVideo;
  /** The uploaded video isn't saved with its piece yet. */
  isUnsaved: boolean;
  onChange: (change: Change<EditedVideo>) => void;
  error: string;
  /** Checks the link that was typed. */
  onLinkLeft: () => void;
  pieceNum?: number;
};

const modes = [
  { key: 'link', label: labels.pasteVideoLink },
  { key: 'upload', label: labels.recordAndUploadVideoNow },
] as const;

/** Gives a performance its video. */
export function VideoFields({ video, isUnsaved, onChange, error, onLinkLeft, pieceNum }: VideoFieldsProps) {
  const { type, link, uploadedLink, filePath, thumbnailPath } = video;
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
          {isUnsaved ? (
            <Text kind="error" role="alert">
              {fillIn(messages.videoNotSavedYet, labels.save)}
            </Text>
          ) : null}
          <Button
            kind="outline"
            icon="replay"
            title={labels.reuploadVideo}
            onPress={() => onChange({ prop: 'uploadedLink', value: '' })}
          />
        </>
      ) : (
        <VideoPickerWithLabel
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
