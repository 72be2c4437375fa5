import { appealForm, getAppealDue, getAppealExamDetails, submitAppeal } from '@/actions/exam/results';
import { getOptionsForAppealExam } from '@/actions/exam/legalStatements';
import { Button } from '@/components/basics/Button';
import { Text } from '@/components/basics/Text';
import { TextDisplayWithLabel } from '@/components/basics/TextDisplayWithLabel';
import { LabelledInput } from '@/components/form/LabelledInput';
import { RadioGroupWithLabel } from '@/components/form/RadioGroupWithLabel';
import { useForm } from '@/components/form/useForm';
import { Await } from '@/components/screen/Await';
import { Screen } from '@/components/screen/Screen';
import { labels } from '@/i18n/labels';
import { useAppDispatch, useAppSelector } from '@/store';
import { isVMXTeacher } from '@/store/selectors';
import { formatPrice } from '@/utils/money/money';
import { back, backTo, open, type SceneProps } from '@/utils/navigation';
import { formatName } from '@/utils/people/names';

const PAID = 1;

/** Appeals against a result: with remarks and free, or paid, to have the exam marked again. */
export function AppealExamScreen({
  route: {
    params: { examId },
  },
}: SceneProps<'candidateAppealExamDetailsScreen' | 'teacherAppealExamDetailsScreen'>) {
  const dispatch = useAppDispatch();
  const isTeacher = useAppSelector(isVMXTeacher);
  const options = useAppSelector(state => state.legalStatement.appealOptions);
  const { values, change, field, submit, frame } = useForm(appealForm, submitAppeal, () =>
    dispatch(appealForm.change({ prop: 'appealReason', value: '' })),
  );
  const { appealOptionId, appealReason, appealPrice, paymentCurrency, studentFirstName, studentLastName } = values;
  const isPaid = appealOptionId === PAID;

  const pay = () =>
    open('paymentMethodSummaryScreen', {
      ...dispatch(getAppealDue()),
      // What lies between is about a result that no longer stands.
      onPaymentSuccess: () => backTo('homeScreen'),
      onPaymentFail: mode => {
        back();
        if (mode === 'alert') back();
      },
    });
  return (
    <Await
      title={labels.appealExam}
      isThere={values.examId === examId}
      load={() => dispatch(getAppealExamDetails(examId))}
    >
      <Screen
        {...frame}
        title={labels.appealExam}
        hasChanges={appealReason !== ''}
        action={
          <Button
            title={isPaid ? labels.proceedToPayment : labels.submitAppeal}
            onPress={isPaid ? pay : submit}
            canRepeat={!isPaid}
          />
        }
      >
        {isTeacher ? (
          <TextDisplayWithLabel label={labels.candidateName} value={formatName(studentFirstName, studentLastName)} />
        ) : null}
        <TextDisplayWithLabel label={labels.instrument} value={values.instrumentName} />
        <TextDisplayWithLabel label={labels.grade} value={values.gradeName} />
        <Await isThere={options.length > 0} load={() => dispatch(getOptionsForAppealExam())}>
          <RadioGroupWithLabel
            label={labels.appealOption}
            isRequired
            options={options}
            value={appealOptionId}
            onChange={key => change('appealOptionId', key)}
          />
          <Text kind="note">{options.find(({ key }) => key === appealOptionId)?.details}</Text>
        </Await>
        {isPaid ? (
          <TextDisplayWithLabel label={labels.cost} value={formatPrice(paymentCurrency, appealPrice)} />
        ) : (
          <LabelledInput {...field('appealReason')} label={labels.remarks} isRequired isMultiline />
        )}
      </Screen>
    </Await>
  );
}
