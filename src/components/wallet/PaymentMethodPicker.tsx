import { labels } from '@/i18n/labels';
import { PaymentChoices } from './PaymentChoices';

export type PaymentGateway = (typeof gateways)[number]['key'];

type PaymentMethodPickerProps = {
  /** The methods on offer, in any order; all of them without it. */
  gateways?: readonly PaymentGateway[];
  value?: PaymentGateway;
  onChange: (gateway: PaymentGateway) => void;
};

// BTCN is BT for payments in CNY, OP is AP for people verified in mainland China.
const gateways = [
  { key: 'BT', marks: ['paypal', 'card'], label: labels.paypalOrCard },
  { key: 'BTCN', marks: ['paypal', 'card'], label: labels.paypalOrCard },
  { key: 'AP', marks: ['alipay'], label: labels.alipay },
  { key: 'OP', marks: ['alipay'], label: labels.alipay },
  { key: 'WX', marks: ['wechatpay'], label: labels.wechatpay },
] as const;

export const PaymentMethodPicker = ({ gateways: offered, ...rest }: PaymentMethodPickerProps) => (
  <PaymentChoices
    label={labels.paymentMethod}
    options={gateways.filter(({ key }) => !offered || offered.includes(key))}
    {...rest}
  />
);
