import { pictureForm, uploadUserCertificate } from '@/actions/people/uploads';
import { Button } from '@/components/basics/Button';
import { LabelledInput } from '@/components/form/LabelledInput';
import { PhotoPickerWithLabel } from '@/components/form/PhotoPickerWithLabel';
import { useForm } from '@/components/form/useForm';
import { Screen } from '@/components/screen/Screen';
import { labels } from '@/i18n/labels';
import { back, type SceneProps } from '@/utils/navigation';

/** Uploads a certificate for the staff to look at, or a photo for the user's collection or a school's. */
export function UploadCertificateScreen({ route: { params } }: SceneProps<'uploadCertificateScreen'>) {
  const isPhoto = Boolean(params?.isPhoto);
  const { values, field, submit, frame } = useForm(
    pictureForm,
    () => uploadUserCertificate({ isPhoto, orgId: params?.organisationId }),
    back,
  );
  const title = isPhoto ? labels.uploadPhoto : labels.uploadCertificate;

  return (
    <Screen
      {...frame}
      title={title}
      onSubmit={values.filePath ? submit : undefined}
      hasChanges={Boolean(values.filePath || values.remarks)}
      action={<Button title={title} onPress={submit} isDisabled={!values.filePath} canRepeat />}
    >
      <LabelledInput
        {...field('remarks')}
        label={labels.remarks}
        placeholder={isPhoto ? labels.photoDescAndOrigin : labels.certDescAndOrigin}
        maxLength={1024}
      />
      <PhotoPickerWithLabel {...field('filePath')} label={labels.photo} isRequired />
    </Screen>
  );
}
