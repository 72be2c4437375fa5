import { requestForPaymentReceiptToEmail } from '@/actions/wallet/payment';
import type { Payment } from '@/api/payment';
import { Button } from '@/components/basics/Button';
import { TextDisplayWithLabel } from '@/components/basics/TextDisplayWithLabel';
import { useTask } from '@/components/form/useTask';
import { SolidItemContainer } from '@/components/list/SolidItemContainer';
import { Screen } from '@/components/screen/Screen';
import { labels } from '@/i18n/labels';
import { formatPrice } from '@/utils/money/money';
import type { SceneProps } from '@/utils/navigation';
import { formatNaturalDateTime } from '@/utils/time/dates';

const gateways: Record<string, string | undefined> = {
  BT: labels.paypal,
  AP: labels.alipay,
  OP: labels.alipay,
  APCN: labels.alipay,
  WXCN: labels.wechatpay,
  DD: labels.directDeposit,
};

export function PaymentDetailScreen({
  route: {
    params: { paymentItem: payment },
  },
}: SceneProps<'paymentDetailScreen'>) {
  const { id, paymentCurrency, paymentAmount, examId, pieceEvaId, eventEnrolmentId } = payment;
  const { run, frame } = useTask();
  const rows = [
    [labels.paymentType, payment.paymentTypeName || payment.paymentType],
    [labels.paymentDate, formatNaturalDateTime(payment.paymentDateTime)],
    [labels.paymentAmount, formatPrice(paymentCurrency, paymentAmount)],
    [labels.paymentGateway, gateways[payment.paymentGateway]],
    ...subjectOf(payment),
  ] as const;
  return (
    <Screen {...frame} title={labels.paymentDetail}>
      <SolidItemContainer>
        {rows.map(([label, value]) => (
          <TextDisplayWithLabel key={label} label={label} value={value ?? ''} />
        ))}
      </SolidItemContainer>
      {examId || pieceEvaId || eventEnrolmentId ? (
        <Button
          title={labels.sendReceiptToMyEmail}
          icon="mail"
          onPress={() => run(requestForPaymentReceiptToEmail({ paymentId: id, examId, pieceEvaId, eventEnrolmentId }))}
        />
      ) : null}
    </Screen>
  );
}

/** What was paid for. */
function subjectOf(payment: Payment) {
  if (payment.examId)
    return [
      [labels.instrument, payment.instrumentName],
      [labels.grade, payment.grade],
    ] as const;
  if (payment.pieceEvaId) return [[labels.instrument, payment.pieceEvaluationInstrumentName]] as const;
  if (payment.eventEnrolmentId)
    return [
      [labels.event, payment.eventName],
      [labels.category, payment.subEventName],
    ] as const;
  return [];
}
