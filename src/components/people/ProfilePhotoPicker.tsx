import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '@/components/basics/Button';
import { LabelledField } from '@/components/form/LabelledField';
import { PhotoPickerModal } from '@/components/form/PhotoPickerModal';
import { space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { ProfileImage } from './ProfileImage';

type ProfilePhotoPickerProps = Omit<ComponentProps<typeof ProfileImage>, 'onPress'> & {
  isRequired?: boolean;
  error?: string;
  /** Gets the path of a newly chosen photo. */
  onChange: (path: string) => void;
};

/** The photo at the top of a profile's form, with a button for another one. */
export const ProfilePhotoPicker = ({ isRequired = false, error, onChange, ...photo }: ProfilePhotoPickerProps) => (
  <LabelledField error={error} style={styles.photo}>
    <ProfileImage {...photo} />
    <PhotoPickerModal side={1200} onImageSelect={({ path }) => onChange(path)}>
      {pick => (
        <Button kind="outline" title={labels.uploadProfilePhoto + (isRequired ? ' *' : '')} onPress={pick} canRepeat />
      )}
    </PhotoPickerModal>
  </LabelledField>
);

const styles = StyleSheet.create({ photo: { alignItems: 'center', gap: space.m } });
