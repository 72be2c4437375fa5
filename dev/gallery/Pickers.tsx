import { useRef, useState } from 'react';
import { Button } from '@/components/basics/Button';
import { CustomDurationModalPicker } from '@/components/form/CustomDurationModalPicker';
import { CustomTimeIntervalModalPicker } from '@/components/form/CustomTimeIntervalModalPicker';
import { DatePicker } from '@/screens/lesson/form/DatePicker';
import { DatePickerWithLabel } from '@/screens/account/DatePickerWithLabel';
import { FilePicker, type FilePickerHandle } from '@/components/form/FilePicker';
import { PhotoPickerModal } from '@/components/form/PhotoPickerModal';
import { PhotoPickerWithLabel } from '@/components/form/PhotoPickerWithLabel';
import { PickerValue } from '@/components/form/PickerValue';
import { Screen } from '@/components/screen/Screen';
import { Text } from '@/components/basics/Text';
import { TimePicker } from '@/screens/lesson/form/TimePicker';
import { VideoPickerWithLabel, type PickedVideo } from '@/components/form/VideoPickerWithLabel';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import { formateShortTime, formatShortDateNaturalSpace } from '@/utils/time/dates';

const picture = `data:image/svg+xml,${encodeURIComponent('<svg xmlns="http://www.w3.org/2000/svg" width="60" height="40"><rect width="60" height="40" fill="#6b8f71"/><circle cx="30" cy="20" r="12" fill="#f4e3b2"/></svg>')}`;
const today = new Date();
const earliest = new Date(new Date().setHours(9, 30, 0, 0));

export function Pickers() {
  const [dob, setDob] = useState('');
  const [date, setDate] = useState<Date>();
  const [time, setTime] = useState<Date>();
  const [minutes, setMinutes] = useState(0);
  const [photo, setPhoto] = useState('');
  const [files, setFiles] = useState('');
  const [video, setVideo] = useState<PickedVideo>();
  const filePicker = useRef<FilePickerHandle>(null);
  const videoField = {
    label: labels.performanceVideo,
    headerText: labels.selectPerformanceVideo,
    onSelect: setVideo,
    onRemove: () => setVideo(undefined),
    filePath: video?.filePath,
    thumbnailPath: video?.thumbnailPath,
  };
  return (
    <Screen title={labels.candidateRegistration}>
      <DatePickerWithLabel
        label={labels.dateOfBirth}
        isRequired
        placeholder={labels.selectDateOfBirth}
        maxDate={today}
        value={dob}
        onChange={setDob}
      />
      <DatePickerWithLabel
        label={labels.dateOfBirth}
        value="2001-05-12"
        onChange={setDob}
        error={messages.unsavedChangesWillBeLost}
      />
      <DatePicker label={labels.startDate} minDate={today} value={date} onChange={setDate}>
        <PickerValue text={formatShortDateNaturalSpace(date)} placeholder={labels.startDate} />
      </DatePicker>
      <TimePicker
        label={labels.slotStart}
        minTime={earliest}
        minuteInterval={5}
        value={time}
        onChange={setTime}
        tooEarlyMessage={fillIn(messages.pleasePickTimeBetweenAAndBOnly, '09:30am', '11:55pm')}
      >
        <PickerValue text={formateShortTime(time)} placeholder={labels.slotStart} />
      </TimePicker>
      <CustomTimeIntervalModalPicker label={labels.slotEnd} minTime={earliest} value={time} onChange={setTime}>
        <PickerValue text={formateShortTime(time)} placeholder={labels.slotEnd} />
      </CustomTimeIntervalModalPicker>
      <CustomDurationModalPicker label={labels.tDuration} startTime={earliest} minDuration={30} onChange={setMinutes}>
        <PickerValue text={minutes ? fillIn(labels.nMinutes, minutes) : undefined} placeholder={labels.tDuration} />
      </CustomDurationModalPicker>
      <PhotoPickerModal side={1200} onImageSelect={({ path }) => setPhoto(path)}>
        {pick => <Button kind="outline" title={labels.uploadProfilePhoto} onPress={pick} canRepeat />}
      </PhotoPickerModal>
      <Button
        kind="outline"
        title={`${labels.photo} / ${labels.pdf}`}
        onPress={() => filePicker.current?.openPicker()}
        canRepeat
      />
      <Text>{files}</Text>
      <PhotoPickerWithLabel
        label={labels.photoId}
        isRequired
        side={600}
        value={photo}
        onChange={setPhoto}
        error={photo ? '' : messages.unsavedChangesWillBeLost}
      />
      <PhotoPickerWithLabel label={labels.photoId} value="" onChange={setPhoto} defaultPhotoUri={picture} />
      <VideoPickerWithLabel
        {...videoField}
        isRequired
        source="all"
        error={video ? '' : messages.unsavedChangesWillBeLost}
      />
      <VideoPickerWithLabel
        {...videoField}
        uploadedLink="https://lumaris.example/videos/a-rather-long-name-of-a-video.mp4"
      />
      <FilePicker
        ref={filePicker}
        maxFiles={3}
        onImageSelect={picked => setFiles(picked.map(({ name }) => name).join())}
        onPDFSelect={picked => setFiles(picked.map(({ name }) => name).join())}
      />
    </Screen>
  );
}
