import { useState } from 'react';
import { Button } from '@/components/Button';
import { DatePickerWithLabel } from '@/components/DatePickerWithLabel';
import { PhotoPickerModal } from '@/components/PhotoPickerModal';
import { PhotoPickerWithLabel } from '@/components/PhotoPickerWithLabel';
import { Screen } from '@/components/Screen';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';

const picture = `data:image/svg+xml,${encodeURIComponent('<svg xmlns="http://www.w3.org/2000/svg" width="60" height="40"><rect width="60" height="40" fill="#6b8f71"/><circle cx="30" cy="20" r="12" fill="#f4e3b2"/></svg>')}`;

export function Pickers() {
  const [day, setDay] = useState('');
  const [photo, setPhoto] = useState('');
  return (
    <Screen title={labels.candidateRegistration}>
      <DatePickerWithLabel label={labels.dateOfBirth} isRequired placeholder={labels.selectDateOfBirth} maxDate={new Date()} value={day} onChange={setDay} />
      <DatePickerWithLabel label={labels.dateOfBirth} value="2001-05-12" onChange={setDay} error={messages.unsavedChangesWillBeLost} />
      <PhotoPickerModal side={1200} onImageSelect={({ path }) => setPhoto(path)}>
        {pick => <Button kind="outline" title={labels.uploadProfilePhoto} onPress={pick} canRepeat />}
      </PhotoPickerModal>
      <PhotoPickerWithLabel label={labels.photoId} isRequired side={600} value={photo} onChange={setPhoto} error={photo ? '' : messages.unsavedChangesWillBeLost} />
      <PhotoPickerWithLabel label={labels.photoId} value="" onChange={setPhoto} defaultPhotoUri={picture} />
    </Screen>
  );
}
