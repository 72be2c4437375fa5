import { createStudentNewWithdrawal } from '@/actions/wallet/withdrawal';
import { SolidItemContainer } from '@/components/list/SolidItemContainer';
import { labels } from '@/i18n/labels';
import { useAppSelector } from '@/store';
import { feeOff } from '@/utils/money/fees';
import { getCurrencySignByCurrencyCode } from '@/utils/money/money';
import type { SceneProps } from '@/utils/navigation';
import { PriceRow } from '@/components/wallet/PriceRow';
import { WithdrawalSummary } from './WithdrawalSummary';

/** A withdrawal for which a student pays one fee, whatever the way. */
export function StudentWithdrawalSummaryScreen({
  route: {
    params: { amount, paymentMethod },
  },
}: SceneProps<'studentWithdrawalSummaryScreen'>) {
  const currencyCode = useAppSelector(state => state.fund.fundSummary.currencyCode);
  const percentage = useAppSelector(state => state.fund.fundWithdrawParam.serviceFeePercentage);
  const fee = feeOff(amount, (percentage ?? 0) / 100);
  const sign = getCurrencySignByCurrencyCode(currencyCode);
  return (
    <WithdrawalSummary
      paymentMethod={paymentMethod}
      percentage={fee.percentage}
      prices={<PriceRow isTotal label={labels.receivableAmount} value={`${sign}${fee.withoutFee}`} />}
      send={pw => createStudentNewWithdrawal({ pw, amount, paymentMethodDetailId: paymentMethod.id })}
    >
      <SolidItemContainer>
        <PriceRow label={labels.amount} value={`${currencyCode} ${sign}${amount}`} />
      </SolidItemContainer>
    </WithdrawalSummary>
  );
}
