import { useState } from 'react';
import { proceedToSubmitExam } from '@/actions/exam/examDetails';
import { getEnrolExamTnCText } from '@/actions/exam/legalStatements';
import { proceedToSubmitPieceEvaluation } from '@/actions/exam/pieceEvaluations';
import type { Task } from '@/actions/results';
import { Button } from '@/components/basics/Button';
import { Text } from '@/components/basics/Text';
import { CheckBoxWithText } from '@/components/form/CheckBoxWithText';
import { useTask } from '@/components/form/useTask';
import { Await } from '@/components/screen/Await';
import { Screen } from '@/components/screen/Screen';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { useAppDispatch, useAppSelector } from '@/store';
import { back } from '@/utils/navigation';

type TermsProps = { submitLabel: string; submit: () => Task };

export const TnCScreen = () => <Terms submitLabel={labels.submitExam} submit={proceedToSubmitExam} />;
export const PieceEvaluationTnCScreen = () => (
  <Terms submitLabel={labels.submit} submit={proceedToSubmitPieceEvaluation} />
);

/** Stands between an editor and its submission. Once that is done, both close. */
function Terms({ submitLabel, submit }: TermsProps) {
  const dispatch = useAppDispatch();
  const text = useAppSelector(state => state.legalStatement.tnCText);
  const [isAgreed, setAgreed] = useState(false);
  const { run, isRunning, frame } = useTask(() => {
    back();
    back();
  });
  return (
    <Await
      title={labels.termsAndConditions}
      isThere={text !== null}
      mayBeOld
      load={() => dispatch(getEnrolExamTnCText())}
    >
      <Screen
        {...frame}
        title={labels.termsAndConditions}
        action={
          <>
            <CheckBoxWithText label={messages.agreeToTermsAndCondition} value={isAgreed} onChange={setAgreed} />
            <Button title={submitLabel} isDisabled={!isAgreed || isRunning} onPress={() => run(submit())} canRepeat />
          </>
        }
      >
        <Text>{text}</Text>
      </Screen>
    </Await>
  );
}
