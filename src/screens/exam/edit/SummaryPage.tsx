import { StyleSheet, View } from 'react-native';
import {
  isDiploma,
  updateExamDetails,
  validateAndSavePieceDetails,
  validateForSubmitExam,
} from '@/actions/exam/examDetails';
import { hasVideoToUpload } from '@/actions/exam/pieceVideo';
import type { Task } from '@/actions/results';
import { Text } from '@/components/basics/Text';
import { LinkedText } from '@/components/content/LinkedText';
import { LabelledInput } from '@/components/form/LabelledInput';
import { PhotoPickerWithLabel } from '@/components/form/PhotoPickerWithLabel';
import { PickedPicture } from '@/components/form/PickedPicture';
import { SolidItemContainer } from '@/components/list/SolidItemContainer';
import { PlaySign } from '@/components/media/PlaySign';
import { Page } from '@/components/screen/Page';
import { INTEGER } from '@/constants/values';
import { space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import { useAppDispatch, useAppSelector } from '@/store';
import { getSelectedOption } from '@/utils/lists';
import { getThumbnailPath } from '@/utils/media/videos';
import { open } from '@/utils/navigation';
import { EditorActions } from './EditorActions';
import { EditorHeading } from './EditorHeading';
import { pieceName } from './pieceName';
import { labelled } from '@/utils/punctuation';

/** All pieces at a glance, with what a diploma needs besides; from here the exam is handed in. */
export function SummaryPage({ run }: { run: (task: Task) => unknown }) {
  const exam = useAppSelector(state => state.exam);
  const isForDiploma = useAppSelector(isDiploma);
  return (
    <Page
      action={
        <EditorActions
          onSave={() => run(validateAndSavePieceDetails())}
          next={labels.proceedToSubmitExam}
          onNext={() => run(validateForSubmitExam())}
        />
      }
    >
      <EditorHeading
        title={labels.summary.toUpperCase()}
        candidate={exam}
        facts={[
          [labels.instrument, exam.instrumentName],
          [labels.grade, exam.grade],
        ]}
      />
      {exam.pieceDetails.map((_, index) => (
        <PieceSummary key={index} index={index} />
      ))}
      {isForDiploma ? <DiplomaFields /> : null}
    </Page>
  );
}

function PieceSummary({ index }: { index: number }) {
  const piece = useAppSelector(state => state.exam.pieceDetails[index]);
  const musicTypes = useAppSelector(state => state.syllabus.musicTypes);
  const { musicTypeId, musicTitleId, musicSelectionList, video } = piece;
  const { type, link, uploadedLink, filePath, thumbnailPath } = video;
  return (
    <SolidItemContainer>
      <View>
        <Text kind="strong">{pieceName(index)}</Text>
        <Text>{labelled(labels.musicType, getSelectedOption(musicTypeId, musicTypes)?.label ?? '')}</Text>
        <Text>{labelled(labels.musicTitle, getSelectedOption(musicTitleId, musicSelectionList)?.label ?? '')}</Text>
        <LinkedText text={labelled(labels.video, (type === 'link' ? link : uploadedLink) ?? '')} />
      </View>
      {hasVideoToUpload(piece.video) ? (
        <PickedPicture
          uri={getThumbnailPath(thumbnailPath)}
          aspectRatio={2}
          label={labels.play}
          onPress={() => open('videoPlayerScreen', { videoPath: filePath, thumbnailPath })}
        >
          <PlaySign />
        </PickedPicture>
      ) : null}
    </SolidItemContainer>
  );
}

function DiplomaFields() {
  const dispatch = useAppDispatch();
  const { remarks, photoIdUri, defaultPhotoIdUri, examError, gradeId } = useAppSelector(state => state.exam);
  const minutes = Number(gradeId) >= INTEGER.GRADE_ID.LVMX ? 30 : 20;
  return (
    <>
      <LabelledInput
        label={labels.remarks}
        isMultiline
        value={remarks}
        onChange={value => dispatch(updateExamDetails({ prop: 'remarks', value }))}
      />
      <PhotoPickerWithLabel
        label={labels.photoId}
        isRequired
        side={1200}
        value={photoIdUri}
        defaultPhotoUri={defaultPhotoIdUri}
        error={examError.photoId}
        onChange={value => dispatch(updateExamDetails({ prop: 'photoIdUri', value }))}
      />
      <SolidItemContainer>
        <View style={styles.requirement}>
          <Text kind="strong">{labels.photoIdRequirement}</Text>
          <Text kind="small">{messages.photoIdRequirement}</Text>
        </View>
        <View style={styles.requirement}>
          <Text kind="strong">{labels.playingTimeRequirement}</Text>
          <Text kind="small">{fillIn(messages.additionalRequirement1, minutes)}</Text>
          <Text kind="small">{messages.additionalRequirement2}</Text>
          <Text kind="small">{messages.additionalRequirement3}</Text>
        </View>
      </SolidItemContainer>
    </>
  );
}

const styles = StyleSheet.create({ requirement: { gap: space.s } });
