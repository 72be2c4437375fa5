import {
  findTitlesForPieceEvaluation,
  getPieceEvaluationDetailsById,
  getSyllabiListForPieceEvaluation,
  pieceForm,
  resetPieceEvaluationDetails,
  updateEditPieceEvaluationVideoField,
  validateAndSavePieceEvaluationDetails,
  validateAndShowTnCScreen,
} from '@/actions/exam/pieceEvaluations';
import { hasUploadToSave } from '@/actions/exam/pieceVideo';
import { LabelledInput } from '@/components/form/LabelledInput';
import { RadioGroupWithLabel } from '@/components/form/RadioGroupWithLabel';
import { useForm } from '@/components/form/useForm';
import { Await } from '@/components/screen/Await';
import { Screen } from '@/components/screen/Screen';
import { useOwnRecord } from '@/components/screen/useOwnRecord';
import { labels } from '@/i18n/labels';
import { useAppDispatch, useAppSelector } from '@/store';
import { back, type SceneProps } from '@/utils/navigation';
import { EditorActions } from './EditorActions';
import { EditorHeading } from './EditorHeading';
import { SyllabusFields } from './SyllabusFields';
import { VideoFields } from './VideoFields';
import { labelled } from '@/utils/punctuation';

/** Says which piece is to be evaluated, with its video, and hands it in. */
export function EditPieceEvaluationScreen({
  route: {
    params: { pieceEvaluationId },
  },
}: SceneProps<'candidateEditPieceEvaluationScreen'> | SceneProps<'teacherEditPieceEvaluationScreen'>) {
  const dispatch = useAppDispatch();
  const isThere = useAppSelector(state => pieceForm.values(state).pieceEvaluationId === pieceEvaluationId);
  useOwnRecord(resetPieceEvaluationDetails);
  return (
    <Await
      title={labels.uploadVideo}
      isThere={isThere}
      load={() => dispatch(getPieceEvaluationDetailsById(pieceEvaluationId))}
    >
      <Editor />
    </Await>
  );
}

const sources = [
  { key: 'a', label: labels.syllabusFromVmx },
  { key: 'n', label: labels.ownDetails },
] as const;

function Editor() {
  const dispatch = useAppDispatch();
  const { values, change, field, choice, run, submit, frame } = useForm(pieceForm, validateAndShowTnCScreen, back);
  const { onBlur: checkVideo, error: videoError } = field('video');
  const musicType = choice('musicTypeId');

  return (
    <Screen
      {...frame}
      title={labels.uploadVideo}
      hasChanges={values.hasPieceEvaluationChanged}
      action={
        <EditorActions
          onSave={() => run(validateAndSavePieceEvaluationDetails())}
          next={labels.proceedToSubmit}
          onNext={submit}
        />
      }
    >
      <EditorHeading
        title={labelled(labels.instrument, values.instrumentName)}
        candidate={values}
        facts={[[labels.pieceLength, values.optionName]]}
      />
      <RadioGroupWithLabel
        label={labels.pieceSource}
        isStacked
        isRequired
        options={sources}
        value={values.vmxBased || undefined}
        onChange={source => change('vmxBased', source)}
      />
      {values.vmxBased === 'a' ? (
        <SyllabusFields
          musicType={{
            ...musicType,
            options: values.musicTypes,
            onChange: key => {
              musicType.onChange(key);
              void dispatch(getSyllabiListForPieceEvaluation());
            },
          }}
          musicTitle={{
            ...choice('pieceNameId'),
            options: values.pieceNameList,
            onEmpty: () => dispatch(findTitlesForPieceEvaluation()),
          }}
        />
      ) : (
        <>
          <LabelledInput {...field('pieceNameOwn')} label={labels.musicTitle} isRequired canPaste />
          <LabelledInput {...field('pieceComposerOwn')} label={labels.composer} isRequired canPaste />
        </>
      )}
      <VideoFields
        video={values.video}
        isUnsaved={hasUploadToSave(values.video, values.saved)}
        error={videoError ?? ''}
        onChange={change => dispatch(updateEditPieceEvaluationVideoField(change))}
        onLinkLeft={checkVideo}
      />
    </Screen>
  );
}
