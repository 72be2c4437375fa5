import { SeparatorWithLabel } from '@/components/basics/SeparatorWithLabel';
import { SheetSource } from '@/components/board/SheetSource';
import { PhotoPickerModal } from '@/components/form/PhotoPickerModal';
import { Screen } from '@/components/screen/Screen';
import { labels } from '@/i18n/labels';
import { replace, type SceneProps } from '@/utils/navigation';

/** Asks for the sheet of music to draw on. */
export const AnnotationUploadPhotoScreen = ({ route: { params } }: SceneProps<'annotationUploadPhotoScreen'>) => (
  <Screen title={labels.annotateMusicSheet} canScroll={false}>
    <PhotoPickerModal
      mode="album"
      onImageSelect={({ path }) => replace('annotationDocumentScreen', { ...params, localImagePath: path })}
    >
      {pick => <SheetSource icon="photo-library" text={labels.chooseMusicSheetImage} onPress={pick} />}
    </PhotoPickerModal>
    <SeparatorWithLabel label={labels.or} isCentred />
    <SheetSource
      icon="refresh"
      text={labels.myTeacherStudentWillUploadInstead}
      onPress={() => replace('annotationDocumentScreen', params)}
    />
  </Screen>
);
