import { useRef, useState, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { Task } from '@/actions/results';
import type { PaymentMethodDetail } from '@/api/fund';
import { Button } from '@/components/basics/Button';
import { CheckBoxWithText } from '@/components/form/CheckBoxWithText';
import { LabelledField } from '@/components/form/LabelledField';
import { useTask } from '@/components/form/useTask';
import { SolidItemContainer } from '@/components/list/SolidItemContainer';
import { Screen } from '@/components/screen/Screen';
import type { Opening } from '@/components/window/useOpening';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { backTo } from '@/utils/navigation';
import { PaymentMethod } from './PaymentMethod';
import { WithdrawModal } from './WithdrawModal';

type WithdrawalSummaryProps = {
  paymentMethod: PaymentMethodDetail;
  /** Of the fee. */
  percentage: string;
  /** What the window shows in which the password is asked for. */
  prices: ReactNode;
  isReady?: boolean;
  send: (password: string) => Task;
  children: ReactNode;
};

/** The last step of a withdrawal: the person looks through it, confirms it and gives the password. */
export function WithdrawalSummary({
  paymentMethod,
  percentage,
  prices,
  isReady = true,
  send,
  children,
}: WithdrawalSummaryProps) {
  const [isConditionAgreed, setConditionAgreed] = useState(false);
  const dialog = useRef<Opening>(null);
  const { run, isRunning, frame } = useTask(() => backTo('landingScreen'));
  const withdraw = (password: string) => {
    dialog.current?.close();
    void run(send(password));
  };

  return (
    <Screen
      {...frame}
      title={labels.withdrawalSummary}
      action={
        <Button
          title={labels.withdraw}
          isDisabled={isRunning || !isConditionAgreed || !isReady}
          onPress={() => dialog.current?.open()}
          canRepeat
        />
      }
    >
      <LabelledField label={labels.receivingMethod}>
        <SolidItemContainer style={styles.method}>
          <PaymentMethod method={paymentMethod} style={styles.row} />
        </SolidItemContainer>
      </LabelledField>
      {children}
      <CheckBoxWithText
        label={messages.confirmAllInfoAreCorrect}
        value={isConditionAgreed}
        onChange={setConditionAgreed}
      />
      <WithdrawModal ref={dialog} percentage={percentage} onSubmit={withdraw}>
        {prices}
      </WithdrawModal>
    </Screen>
  );
}

const styles = StyleSheet.create({ method: { padding: 0, overflow: 'hidden' }, row: { marginBottom: -2 } });
