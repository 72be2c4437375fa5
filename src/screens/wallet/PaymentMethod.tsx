import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PaymentMethodDetail } from '@/api/fund';
import { Icon } from '@/components/Icon';
import { Text } from '@/components/Text';
import { COLOR, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';

const icons = { 1: 'account-balance-wallet', 2: 'paypal', 3: 'account-balance' } as const;

/** An account that receives withdrawals, with room for a control beside it. */
export function PaymentMethod({ method, children }: { method: PaymentMethodDetail; children?: ReactNode }) {
  return (
    <View style={styles.row}>
      <Icon name={icons[method.payment_method_type_id]} size={32} color={COLOR.COBALT_BLUE} />
      <View style={styles.lines}>
        <Text kind="strong" style={styles.name}>{method.beneficiary_name}</Text>
        {linesOf(method).map(line => <Text key={line} kind="small" numberOfLines={1} ellipsizeMode="middle">{line}</Text>)}
      </View>
      {children}
    </View>
  );
}

function linesOf({ payment_method_type_id, alipay_email, alipay_mobile, paypal_email, bsb, bank_acc_no, bank_iban, bank_swift, bank_country }: PaymentMethodDetail) {
  const lines = {
    1: [alipay_email || alipay_mobile],
    2: [paypal_email],
    3: [bsb && `BSB: ${bsb}`, bank_acc_no, bank_iban && `${labels.iban}: ${bank_iban}`, bank_swift && `${labels.bankSwiftCode}: ${bank_swift}`, bank_country],
  }[payment_method_type_id];
  return lines.filter(Boolean) as string[];
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  lines: { flex: 1 },
  name: { textTransform: 'uppercase' },
});
