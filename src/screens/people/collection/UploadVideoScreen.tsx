import { freeUploadVideo, videoForm } from '@/actions/people/uploads';
import { Button } from '@/components/basics/Button';
import { LabelledInput } from '@/components/form/LabelledInput';
import { useForm } from '@/components/form/useForm';
import { VideoPickerWithLabel } from '@/components/form/VideoPickerWithLabel';
import { Screen } from '@/components/screen/Screen';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { back, type SceneProps } from '@/utils/navigation';

const LONGEST_TEXT = 100;

/** Publishes a video of the phone in the user's collection, or in a school's. */
export function UploadVideoScreen({ route: { params } }: SceneProps<'uploadVideoScreen'>) {
  const { values, change, field, choice, submit, frame } = useForm(
    videoForm,
    () => freeUploadVideo({ orgId: params?.organisationId }),
    () => {
      back();
      params?.onIntro?.();
    },
  );
  const { videoPath, thumbnailPath, title, synopsis } = values;
  const { onChange: keepPath, error } = choice('videoPath');

  return (
    <Screen
      {...frame}
      title={labels.uploadVideo}
      hasChanges={Boolean(videoPath || title || synopsis)}
      action={<Button title={labels.upload} onPress={submit} canRepeat />}
    >
      <VideoPickerWithLabel
        source="storage"
        hint={params?.onIntro && messages.introVideoLength}
        filePath={videoPath}
        thumbnailPath={thumbnailPath}
        error={error}
        onSelect={({ filePath, thumbnailPath, fileHash }) => {
          change('thumbnailPath', thumbnailPath);
          change('fileHash', fileHash);
          keepPath(filePath);
        }}
        onRemove={() => change('videoPath', '')}
      />
      <LabelledInput {...field('title')} label={labels.videoTitle} maxLength={LONGEST_TEXT} hasCounter canClear />
      <LabelledInput
        {...field('synopsis')}
        label={labels.description}
        isMultiline
        maxLength={LONGEST_TEXT}
        hasCounter
        canClear
      />
    </Screen>
  );
}
