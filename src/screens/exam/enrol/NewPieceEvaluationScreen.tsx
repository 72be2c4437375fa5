import { useEffect } from 'react';
import { getInstrumentList } from '@/actions/common';
import { getEnrolPieceEvaluationDisclaimer } from '@/actions/exam/legalStatements';
import {
  checkNewPieceEvaluationFieldsAndProceedToPayment,
  getChosenOption,
  getPieceEvaluationOptions,
  getStudentListForNewPieceEvaluation,
  newPieceEvaluationForm,
  openNewPieceEvaluation,
} from '@/actions/exam/newPieceEvaluation';
import { Button } from '@/components/basics/Button';
import { Text } from '@/components/basics/Text';
import { LabelledField } from '@/components/form/LabelledField';
import { PickerWithLabel } from '@/components/form/PickerWithLabel';
import { RadioGroupWithLabel } from '@/components/form/RadioGroupWithLabel';
import { useForm } from '@/components/form/useForm';
import { CandidatePicker } from '@/components/people/CandidatePicker';
import { Await } from '@/components/screen/Await';
import { Screen } from '@/components/screen/Screen';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { useAppDispatch, useAppSelector } from '@/store';
import { isVMXTeacher } from '@/store/selectors';
import { formatPrice } from '@/utils/money/money';
import { choosePayment } from './choosePayment';

/** Requests the evaluation of one piece: a student for the own person, a teacher for one of the candidates. */
export function NewPieceEvaluationScreen() {
  const dispatch = useAppDispatch();
  const isTeacher = useAppSelector(isVMXTeacher);
  const instruments = useAppSelector(state => state.common.instruments);
  const disclaimer = useAppSelector(state => state.legalStatement.enrolPieceEvaluationDisclaimerText);
  const option = useAppSelector(getChosenOption);
  useEffect(() => {
    void dispatch(getInstrumentList());
    void dispatch(getEnrolPieceEvaluationDisclaimer());
    if (isTeacher) void dispatch(getStudentListForNewPieceEvaluation());
  }, [dispatch, isTeacher]);

  const { values, choice, submit, isRunning, frame } = useForm(newPieceEvaluationForm, () =>
    checkNewPieceEvaluationFieldsAndProceedToPayment(due =>
      choosePayment(due, () => dispatch(openNewPieceEvaluation())),
    ),
  );
  const { studentId, studentList, instrumentId, options, currencyCode } = values;
  const isChosen = instrumentId !== '' && option && (studentId !== null || !isTeacher);

  return (
    <Screen
      {...frame}
      title={labels.newPerformanceEvaluation}
      action={<Button title={labels.proceedToPayment} isDisabled={!isChosen || isRunning} onPress={submit} canRepeat />}
    >
      {isTeacher ? (
        <CandidatePicker
          {...choice('studentId')}
          candidates={studentList}
          photoText={messages.uploadPhotoBeforeEnrol}
          onEmpty={() => dispatch(getStudentListForNewPieceEvaluation())}
        />
      ) : null}
      <PickerWithLabel
        {...choice('instrumentId')}
        label={labels.instrument}
        isRequired
        options={instruments}
        placeholder={labels.selectInstrument}
        onEmpty={() => dispatch(getInstrumentList())}
      />
      <Await isThere={options.length > 0} load={() => dispatch(getPieceEvaluationOptions())}>
        <RadioGroupWithLabel
          {...choice('pieceEvaluationOptionId')}
          label={labels.pieceLength}
          isRequired
          isStacked
          options={options.map(({ value, label }) => ({ key: value, label }))}
        />
        <LabelledField label={labels.paymentAmount}>
          <Text kind="subtitle">{formatPrice(currencyCode, option?.price ?? 0)}</Text>
        </LabelledField>
      </Await>
      <Text kind="note">{disclaimer}</Text>
    </Screen>
  );
}
