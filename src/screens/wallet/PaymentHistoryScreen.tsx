import { getPaymentHistoryList } from '@/actions/wallet/payment';
import type { Payment } from '@/api/payment';
import { ListRow } from '@/components/list/ListRow';
import { PagedList } from '@/components/list/PagedList';
import { Screen } from '@/components/screen/Screen';
import { useSeen } from '@/components/screen/useSeen';
import { labels } from '@/i18n/labels';
import { useAppDispatch, useAppSelector } from '@/store';
import { formatPrice } from '@/utils/money/money';
import { open } from '@/utils/navigation';
import { readNumber } from '@/utils/readNumber';
import { formatMonthYear, formatShortDate } from '@/utils/time/dates';
import { labelled } from '@/utils/punctuation';

/** What was paid to the exam board, and for events. */
export function PaymentHistoryScreen() {
  const dispatch = useAppDispatch();
  const payments = useAppSelector(state => state.payment.paymentHistoryList);
  useSeen(
    'payment',
    payments.map(({ id }) => id),
  );
  return (
    <Screen title={labels.paymentHistory} canScroll={false}>
      <PagedList
        data={payments}
        load={() => dispatch(getPaymentHistoryList())}
        headingOf={({ paymentDateTime }, now) => formatMonthYear(paymentDateTime, now)}
        emptyIcon="payment"
        emptyText={labels.youHaveNotMadeAnyTransactions}
        renderItem={({ item }) => (
          <ListRow
            title={titleOf(item)}
            notes={[
              labelled(labels.paymentDate, formatShortDate(item.paymentDateTime)),
              labelled(labels.paymentType, item.paymentTypeName || item.paymentType),
            ]}
            value={formatPrice(item.paymentCurrency, readNumber(item.paymentAmount))}
            onPress={() => open('paymentDetailScreen', { paymentItem: item })}
          />
        )}
      />
    </Screen>
  );
}

function titleOf(payment: Payment) {
  const { instrumentName, grade, eventEnrolmentId, eventName, subEventName } = payment;
  if (payment.pieceEvaluationInstrumentName) return payment.pieceEvaluationInstrumentName;
  if (instrumentName && grade) return `${instrumentName} - ${grade}`;
  const event = eventEnrolmentId && [eventName, subEventName].filter(Boolean).join(' - ');
  return event || payment.paymentTypeName || '';
}
