import type { PaymentMethodDetail } from '@/api/fund';
import { ListRow, type ListRowProps } from '@/components/list/ListRow';
import { PaymentMark } from '@/img/PaymentMark';
import { pictureSize } from '@/constants/theme';
import { getReceivingChannel } from './receivingChannels';

/** The row of an account that receives withdrawals. */
export function PaymentMethod({ method, ...row }: { method: PaymentMethodDetail } & Partial<ListRowProps>) {
  const channel = getReceivingChannel(method);
  return (
    <ListRow
      picture={channel ? <PaymentMark method={channel.marks[0]} size={pictureSize.m} /> : null}
      title={method.beneficiary_name.toUpperCase()}
      notes={channel && [channel.label, ...channel.linesOf(method)]}
      {...row}
    />
  );
}
