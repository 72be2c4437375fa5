import { StyleSheet, View } from 'react-native';
import {
  enrolmentForm,
  getEditEventEnrolmentDetails,
  resetEditEventEnrolmentState,
  saveEventEnrolmentDetails,
  uploadEventEnrolVideo,
  validateAndSubmitEventEnrolmentDetail,
} from '@/actions/event/enrolment';
import { Button } from '@/components/basics/Button';
import { TextDisplayWithLabel } from '@/components/basics/TextDisplayWithLabel';
import { LabelledInput } from '@/components/form/LabelledInput';
import { PhotoPickerWithLabel } from '@/components/form/PhotoPickerWithLabel';
import { PickerWithLabel } from '@/components/form/PickerWithLabel';
import { useForm } from '@/components/form/useForm';
import { VideoPickerWithLabel } from '@/components/form/VideoPickerWithLabel';
import { Await } from '@/components/screen/Await';
import { Screen } from '@/components/screen/Screen';
import { useOwnRecord } from '@/components/screen/useOwnRecord';
import { space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { fillIn } from '@/i18n/table';
import { useAppDispatch, useAppSelector } from '@/store';
import { isVMXTeacher } from '@/store/selectors';
import { formatName } from '@/utils/people/names';
import { back, type SceneProps } from '@/utils/navigation';
import { getAgeGroupString } from '@/utils/time/ages';

/** Completes an enrolment with the performance and what belongs to it. */
export function EditEventEnrolmentScreen({
  route: {
    params: { eventEnrolmentId },
  },
}: SceneProps<'editEventEnrolmentScreen'>) {
  const dispatch = useAppDispatch();
  const isThere = useAppSelector(state => state.event.editEventEnrolment.eventEnrolmentId === eventEnrolmentId);
  useOwnRecord(resetEditEventEnrolmentState);
  return (
    <Await
      title={labels.eventEnrolmentDetails}
      isThere={isThere}
      load={() => dispatch(getEditEventEnrolmentDetails(eventEnrolmentId))}
    >
      <DetailsForm />
    </Await>
  );
}

function DetailsForm() {
  const isTeacher = useAppSelector(isVMXTeacher);
  const { values, change, field, choice, submit, run, frame } = useForm(
    enrolmentForm,
    validateAndSubmitEventEnrolmentDetail,
    back,
  );
  const { saved, videoFilePath, videoLink, genreId, musicTitle, photoIdFilePath } = values;
  const { onChange: keepVideo, error: videoError } = choice('videoFilePath');

  return (
    <Screen
      {...frame}
      title={labels.eventEnrolmentDetails}
      hasChanges={
        Boolean(videoFilePath || photoIdFilePath) ||
        genreId !== saved.genreId ||
        (musicTitle ?? '') !== saved.musicTitle ||
        (saved.videoLink !== '' && !videoLink)
      }
      action={
        <View style={styles.buttons}>
          {videoFilePath ? (
            <Button
              key="upload"
              kind="outline"
              title={labels.uploadVideo}
              onPress={() => run(uploadEventEnrolVideo())}
              style={styles.button}
            />
          ) : (
            <Button
              key="save"
              kind="outline"
              title={labels.save}
              onPress={() => run(saveEventEnrolmentDetails())}
              style={styles.button}
            />
          )}
          <Button title={labels.submit} onPress={submit} canRepeat style={styles.button} />
        </View>
      }
    >
      {isTeacher ? (
        <TextDisplayWithLabel label={labels.candidateName} value={formatName(values.firstName, values.lastName)} />
      ) : null}
      <TextDisplayWithLabel label={labels.event} value={values.eventName} />
      <TextDisplayWithLabel
        label={labels.ageGroup}
        value={getAgeGroupString(values.ageLower, values.ageUpper, values.ageGroupName)}
      />
      <TextDisplayWithLabel label={labels.category} value={values.subEventName} />
      <TextDisplayWithLabel label={labels.musicPeriod} value={values.musicGroupName} />
      <TextDisplayWithLabel label={labels.duration} value={fillIn(labels.upToMinutes, values.duration)} />
      <PickerWithLabel
        {...choice('genreId')}
        label={labels.genre}
        isRequired
        options={values.genres}
        placeholder={labels.selectGenre}
      />
      <LabelledInput {...field('musicTitle')} value={musicTitle ?? ''} label={labels.musicTitle} isRequired canClear />
      <PhotoPickerWithLabel
        {...choice('photoIdFilePath')}
        label={labels.photoId}
        isRequired
        defaultPhotoUri={values.photoIdUrl}
        side={600}
      />
      <VideoPickerWithLabel
        label={labels.performanceVideo}
        isRequired
        source="all"
        headerText={labels.selectPerformanceVideo}
        uploadedLink={videoLink}
        filePath={videoFilePath}
        thumbnailPath={values.videoThumbnailPath}
        error={videoError}
        onSelect={video => {
          change('videoThumbnailPath', video.thumbnailPath);
          change('videoFileHash', video.fileHash);
          change('isVideoCompressed', video.compressed);
          keepVideo(video.filePath);
        }}
        onRemove={() => change('videoFilePath', '')}
        onRemoveUpload={() => change('videoLink', '')}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: space.s },
  button: { flex: 1 },
});
