import { useEffect } from 'react';
import { getGradesList } from '@/actions/common';
import { musicPieceForm, validateAndSubmitMusicPieceRequest } from '@/actions/exam/musicPieceRequests';
import { Button } from '@/components/basics/Button';
import { LabelledInput } from '@/components/form/LabelledInput';
import { PhotoPickerWithLabel } from '@/components/form/PhotoPickerWithLabel';
import { PickerWithLabel } from '@/components/form/PickerWithLabel';
import { useForm } from '@/components/form/useForm';
import { Screen } from '@/components/screen/Screen';
import { labels } from '@/i18n/labels';
import { useAppDispatch, useAppSelector } from '@/store';
import { back, open } from '@/utils/navigation';
import { bracketed } from '@/utils/punctuation';

/** Asks the exam board to add a piece to its syllabus. */
export function NewMusicPieceScreen() {
  const dispatch = useAppDispatch();
  const grades = useAppSelector(state => state.common.grades);
  const hasChanges = useAppSelector(state => state.syllabus.hasSyllabusChanged);
  useEffect(() => {
    void dispatch(getGradesList());
  }, [dispatch]);
  const { field, choice, submit, isRunning, frame } = useForm(
    musicPieceForm,
    validateAndSubmitMusicPieceRequest,
    () => {
      back();
      open('musicPieceListScreen');
    },
  );

  return (
    <Screen
      {...frame}
      title={labels.newMusicPiece}
      hasChanges={hasChanges}
      action={<Button title={labels.request} isDisabled={isRunning} onPress={submit} canRepeat />}
    >
      <PickerWithLabel
        {...choice('gradeId')}
        label={labels.gradeRequested}
        isRequired
        options={grades}
        placeholder={labels.selectGrade}
        onEmpty={() => dispatch(getGradesList())}
      />
      <LabelledInput {...field('composerName')} label={labels.composer} isRequired maxLength={100} />
      <LabelledInput {...field('pieceTitle')} label={labels.nameOfThePiece} isRequired maxLength={200} />
      <LabelledInput
        {...field('videoLink')}
        label={labels.sampleVideoLink}
        isRequired
        maxLength={250}
        inputMode="url"
        canPaste
      />
      <PhotoPickerWithLabel
        {...choice('musicSheetUri')}
        label={bracketed(labels.uploadSheetMusic, 'JPEG/PNG')}
        isRequired
      />
    </Screen>
  );
}
