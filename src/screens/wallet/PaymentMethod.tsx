import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PaymentMethodDetail } from '@/api/fund';
import { Text } from '@/components/basics/Text';
import { space } from '@/constants/theme';
import { PaymentMark } from '@/img/PaymentMark';
import { getReceivingChannel } from './receivingChannels';

/** An account that receives withdrawals, with room for a control beside it. */
export function PaymentMethod({ method, children }: { method: PaymentMethodDetail; children?: ReactNode }) {
  const channel = getReceivingChannel(method);
  return (
    <View style={styles.row}>
      {channel?.marks.map(mark => (
        <PaymentMark key={mark} method={mark} />
      ))}
      <View style={styles.lines}>
        <Text kind="strong" style={styles.name}>
          {method.beneficiary_name}
        </Text>
        {channel ? <Text kind="note">{channel.label}</Text> : null}
        {channel
          ?.linesOf(method)
          .filter(Boolean)
          .map(line => (
            <Text key={line} kind="small">
              {line}
            </Text>
          ))}
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  lines: { flex: 1 },
  name: { textTransform: 'uppercase' },
});
