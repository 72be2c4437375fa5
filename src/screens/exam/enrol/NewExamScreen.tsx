import { useEffect } from 'react';
import { getInstrumentList } from '@/actions/common';
import {
  checkAffiliationCode,
  checkNewExamFieldsAndProceedToPaymentV2,
  getExamPaymentInfo,
  getGradesForNewExam,
  getStudentListForNewExam,
  newExamForm,
  openNewExam,
} from '@/actions/exam/enrolment';
import { getEnrolExamDisclaimer } from '@/actions/exam/legalStatements';
import { Button } from '@/components/basics/Button';
import { Skeleton } from '@/components/basics/Skeleton';
import { Text } from '@/components/basics/Text';
import { CheckBoxWithText } from '@/components/form/CheckBoxWithText';
import { LabelledField } from '@/components/form/LabelledField';
import { LabelledInput } from '@/components/form/LabelledInput';
import { PickerWithLabel } from '@/components/form/PickerWithLabel';
import { useForm } from '@/components/form/useForm';
import { CandidatePicker } from '@/components/people/CandidatePicker';
import { Screen } from '@/components/screen/Screen';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { useAppDispatch, useAppSelector } from '@/store';
import { isVMXTeacher } from '@/store/selectors';
import { getExamPrice } from '@/utils/exam/examPrice';
import { formatPrice } from '@/utils/money/money';
import { bracketed } from '@/utils/punctuation';
import { choosePayment } from './choosePayment';

/** Enrols in an exam: a student the own person, a teacher one of the candidates. */
export function NewExamScreen() {
  const dispatch = useAppDispatch();
  const isTeacher = useAppSelector(isVMXTeacher);
  const { instruments, gradesAbove } = useAppSelector(state => state.common);
  const disclaimer = useAppSelector(state => state.legalStatement.enrolExamDisclaimerText);
  useEffect(() => {
    void dispatch(getInstrumentList());
    void dispatch(getEnrolExamDisclaimer());
    if (isTeacher) void dispatch(getStudentListForNewExam());
  }, [dispatch, isTeacher]);

  const finish = () => dispatch(openNewExam());
  const { values, change, field, choice, submit, isRunning, frame } = useForm(
    newExamForm,
    () => checkNewExamFieldsAndProceedToPaymentV2(due => choosePayment(due, finish)),
    finish,
  );
  const { studentId, instrumentId, gradeId, currencyCode, cnTranslationFee, error } = values;
  const [student, instrument, grade] = [choice('studentId'), choice('instrumentId'), choice('gradeId')];
  // Preliminary has the id 0.
  const isChosen = instrumentId !== null && gradeId !== null && (studentId !== null || !isTeacher);

  return (
    <Screen
      {...frame}
      title={labels.newExam}
      action={<Button title={labels.proceedToPayment} isDisabled={!isChosen || isRunning} onPress={submit} canRepeat />}
    >
      {isTeacher ? (
        <CandidatePicker
          {...student}
          candidates={values.studentList}
          photoText={messages.uploadPhotoBeforeEnrol}
          onEmpty={() => dispatch(getStudentListForNewExam())}
        />
      ) : null}
      <PickerWithLabel
        {...instrument}
        label={labels.instrument}
        isRequired
        options={instruments}
        placeholder={labels.selectInstrument}
        onChange={key => {
          instrument.onChange(key);
          void dispatch(getGradesForNewExam());
        }}
        onEmpty={() => dispatch(getInstrumentList())}
      />
      <PickerWithLabel
        {...grade}
        label={labels.grade}
        isRequired
        options={instrumentId === null ? [] : gradesAbove}
        placeholder={labels.selectGrade}
        onChange={key => {
          grade.onChange(key);
          void dispatch(getExamPaymentInfo());
        }}
        canRepeat
        onEmpty={() => dispatch(instrumentId === null ? newExamForm.check('instrumentId') : getGradesForNewExam())}
      />
      <LabelledInput
        {...field('affiliationCode')}
        label={labels.affiliationCode}
        maxLength={20}
        canPaste
        onBlur={() => dispatch(checkAffiliationCode())}
      />
      {values.cnTranslationAvailable ? (
        <CheckBoxWithText
          label={bracketed(
            labels.examReportChineseTranslationService,
            `+${formatPrice(currencyCode, cnTranslationFee)}`,
          )}
          value={values.isSelectCnTranslation}
          onChange={value => change('isSelectCnTranslation', value)}
        />
      ) : null}
      <LabelledField label={labels.paymentAmount} error={error.paymentAmount}>
        {gradeId !== null && !values.isPriceFinalized && !error.paymentAmount ? (
          <Skeleton width={120} height={26} />
        ) : (
          <Text kind="subtitle">{formatPrice(currencyCode, getExamPrice(values))}</Text>
        )}
      </LabelledField>
      <Text kind="note">{disclaimer}</Text>
    </Screen>
  );
}
