import { useState } from 'react';
import { refreshWallet, getExchangeRate } from '@/actions/wallet/fund';
import { payFundDepositByAlipayCN, payFundDepositByBraintree, payFundDepositByWechatCN } from '@/actions/wallet/topUp';
import { Button } from '@/components/basics/Button';
import { LabelledField } from '@/components/form/LabelledField';
import { PaymentMethodPicker, type PaymentGateway } from '@/components/wallet/PaymentMethodPicker';
import { Screen } from '@/components/screen/Screen';
import { SolidItemContainer } from '@/components/list/SolidItemContainer';
import { Text } from '@/components/basics/Text';
import { useTask } from '@/components/form/useTask';
import { settings } from '@/constants/settings';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import { useAppDispatch, useAppSelector } from '@/store';
import { confirm } from '@/utils/confirm';
import { exchange, feeOn } from '@/utils/money/fees';
import { formatFee, formatPrice } from '@/utils/money/money';
import { back, wayBack, type SceneProps } from '@/utils/navigation';
import { PriceRow } from '@/components/wallet/PriceRow';

const YUAN = 'CNY';

export function TopUpPaymentMethodScreen({
  route: {
    params: { amount, currencyCode },
  },
}: SceneProps<'topUpPaymentMethodScreen'>) {
  const dispatch = useAppDispatch();
  const { paypalSurchargeRate, defaultSurchargeRate } = useAppSelector(state => state.fund.fundSummary.topUpParams);
  const isWXInstalled = useAppSelector(state => state.common.isWXInstalled);
  const [gateway, setGateway] = useState<PaymentGateway>();
  const [yuanRate, setYuanRate] = useState(currencyCode === YUAN ? 1 : null);
  const { run, isRunning, frame } = useTask(() => {
    void dispatch(refreshWallet());
    back();
    back();
  });

  const isCard = gateway === 'BT' || gateway === 'BTCN';
  const currency = isCard ? currencyCode : YUAN;
  const price = isCard ? amount.toFixed(2) : yuanRate && exchange(amount, yuanRate);
  const { fee, withFee: total } = feeOn(price || 0, isCard ? paypalSurchargeRate : defaultSurchargeRate);

  const getRate = async () => {
    const rate = await dispatch(getExchangeRate({ fromCurrency: currencyCode, toCurrency: YUAN }));
    if (rate) return setYuanRate(rate);
    confirm('', messages.unableToGetExchangeRate, getRate, { yes: labels.retry, no: labels.cancel, onNo: wayBack() });
  };
  const choose = (chosen: PaymentGateway) => {
    setGateway(chosen);
    if ((chosen === 'AP' || chosen === 'WX') && !yuanRate) void getRate();
  };

  const pay = async () => {
    if (!price) return;
    const payInYuan = gateway === 'WX' ? payFundDepositByWechatCN : payFundDepositByAlipayCN;
    const end = await run(
      isCard
        ? payFundDepositByBraintree({ currencyCode, amount, surchargeAmount: fee, totalAmount: total })
        : payInYuan({ currencyCode, amount, cnyAmount: price, surchargeAmount: fee, totalCnyAmount: total }),
    );
    // The rate may have changed.
    if (end?.mode === 'error' && !isCard && currencyCode !== YUAN) void getRate();
  };

  return (
    <Screen
      {...frame}
      title={labels.studyCreditDeposit}
      action={
        gateway && price ? (
          <>
            {isCard ? (
              <Text kind="note">{fillIn(labels.paymentWillBeMadeToAccount, settings.merchantName)}</Text>
            ) : null}
            <PriceRow isTotal label={labels.paymentAmount} value={formatPrice(currency, total)} />
            <Button title={labels.pay} isDisabled={isRunning} onPress={pay} canRepeat />
          </>
        ) : null
      }
    >
      <LabelledField label={labels.paymentMethod}>
        <PaymentMethodPicker
          gateways={[currencyCode === YUAN ? 'BTCN' : 'BT', 'AP', ...(isWXInstalled ? ['WX' as const] : [])]}
          value={gateway}
          onChange={choose}
        />
      </LabelledField>
      {gateway ? (
        <SolidItemContainer>
          <PriceRow label={labels.topUpAmt} value={formatPrice(currencyCode, amount)} />
          {price && currency !== currencyCode ? (
            <PriceRow label={labels.convertedAmount} value={formatPrice(YUAN, price)} />
          ) : null}
          {price && fee > 0 ? <PriceRow label={feeLabel(gateway)} value={formatFee(currency, fee)} /> : null}
        </SolidItemContainer>
      ) : null}
    </Screen>
  );
}

const feeLabel = (gateway: PaymentGateway) =>
  gateway === 'AP'
    ? labels.alipayProcessingFee
    : gateway === 'WX'
      ? labels.wechatProcessingFee
      : labels.thirdPartyProcessingFee;
