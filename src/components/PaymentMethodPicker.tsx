import { StyleSheet, View } from 'react-native';
import { COLOR, radius, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { Choice } from './Choice';
import { Icon } from './Icon';
import { Text } from './Text';

export type PaymentGateway = typeof gateways[number]['id'];

type PaymentMethodPickerProps = {
  /** The methods on offer, in any order; all of them without it. */
  gateways?: readonly PaymentGateway[];
  value?: PaymentGateway;
  onChange: (gateway: PaymentGateway) => void;
};

// BTCN is BT for payments in CNY, OP is AP for people verified in mainland China.
const gateways = [
  { id: 'BT', icon: 'credit-card', color: '#253B80', name: () => labels.paypalOrCard },
  { id: 'BTCN', icon: 'credit-card', color: '#253B80', name: () => labels.paypalOrCard },
  { id: 'AP', icon: 'account-balance-wallet', color: '#1677FF', name: () => labels.alipay },
  { id: 'OP', icon: 'account-balance-wallet', color: '#1677FF', name: () => labels.alipay },
  { id: 'WX', icon: 'wechat', color: '#07A35A', name: () => labels.wechatpay },
] as const;

export function PaymentMethodPicker({ gateways: offered, value, onChange }: PaymentMethodPickerProps) {
  return (
    <View role="radiogroup" aria-label={labels.paymentMethod} style={styles.list}>
      {gateways.filter(({ id }) => !offered || offered.includes(id)).map(({ id, icon, color, name }) => (
        <Choice key={id} kind="radio" label={name()} isChosen={id === value} onPress={() => onChange(id)} style={styles.method}>
          <Icon name={icon} size={28} color={color} />
          <View style={styles.name}><Text kind="strong">{name()}</Text></View>
        </Choice>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { alignSelf: 'stretch', gap: space.s },
  method: { minHeight: 60, gap: space.m, paddingHorizontal: space.m, borderWidth: 1, borderColor: COLOR.SYSTEM_LIGHT_MID_GRAY, borderRadius: radius.m, backgroundColor: COLOR.WHITE },
  name: { flexShrink: 1 },
});
