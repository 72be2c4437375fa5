import { StyleSheet, View } from 'react-native';
import { COLOR, radius, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { PaymentMark } from '@/img/PaymentMark';
import { Choice } from './Choice';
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
  { id: 'BT', marks: ['paypal', 'card'], name: () => labels.paypalOrCard },
  { id: 'BTCN', marks: ['paypal', 'card'], name: () => labels.paypalOrCard },
  { id: 'AP', marks: ['alipay'], name: () => labels.alipay },
  { id: 'OP', marks: ['alipay'], name: () => labels.alipay },
  { id: 'WX', marks: ['wechatpay'], name: () => labels.wechatpay },
] as const;

export function PaymentMethodPicker({ gateways: offered, value, onChange }: PaymentMethodPickerProps) {
  return (
    <View role="radiogroup" aria-label={labels.paymentMethod} style={styles.list}>
      {gateways.filter(({ id }) => !offered || offered.includes(id)).map(({ id, marks, name }) => (
        <Choice key={id} kind="radio" label={name()} isChosen={id === value} onPress={() => onChange(id)} style={styles.method}>
          {marks.map(mark => <PaymentMark key={mark} method={mark} size={36} />)}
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
