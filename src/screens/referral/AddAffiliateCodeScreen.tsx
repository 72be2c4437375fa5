import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { checkAffiliateCode } from '@/actions/referral/affiliateCode';
import { Button } from '@/components/basics/Button';
import { Icon } from '@/components/basics/Icon';
import { SeparatorWithLabel } from '@/components/basics/SeparatorWithLabel';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { LabelledInput } from '@/components/form/LabelledInput';
import { useTask } from '@/components/form/useTask';
import { Screen } from '@/components/screen/Screen';
import { COLOR, radius, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { isEmptyOrWhiteSpace } from '@/utils/form/checks';
import { back, open, type SceneProps } from '@/utils/navigation';

/** Takes a partner's code, typed or scanned, and hands it to whoever has opened the screen once it has proved good. */
export function AddAffiliateCodeScreen({
  route: {
    params: {
      onAffiliateCodeApplied,
      validateMethod,
      infoText,
      popAfterSuccess = false,
      showCancelButton = false,
      cancelButtonText = labels.cancel,
      onCancel,
    },
  },
}: SceneProps<'addAffiliateCodeScreen'>) {
  const [code, setCode] = useState('');
  const { run, frame } = useTask(() => {
    if (popAfterSuccess) back();
    onAffiliateCodeApplied(code);
  });
  const canApply = !isEmptyOrWhiteSpace(code);
  const apply = (code: string) => void run(checkAffiliateCode(code, validateMethod));
  const applyTyped = () => {
    if (canApply) apply(code);
  };
  const scan = () =>
    open('qrCodeScannerScreen', {
      onQRCodeRead: text => {
        setCode(text);
        apply(text);
      },
    });
  const cancel = () => {
    back();
    onCancel?.();
  };

  return (
    <Screen
      {...frame}
      title={labels.addAffiliateCode}
      onSubmit={applyTyped}
      action={
        <>
          <Button title={labels.applyAffiliateCode} isDisabled={!canApply} onPress={applyTyped} canRepeat />
          {showCancelButton ? <Button kind="outline" title={cancelButtonText} onPress={cancel} /> : null}
        </>
      }
    >
      <Touchable onPress={scan} style={styles.scan}>
        <Icon name="qr-code-scanner" size={120} />
        <Text kind="strong">{labels.tapToScanQRCode}</Text>
      </Touchable>
      <SeparatorWithLabel isCentred label={labels.or.toUpperCase()} />
      <LabelledInput placeholder={labels.enterAffiliateCode} value={code} onChange={setCode} canPaste canClear />
      {infoText ? (
        <View style={styles.info}>
          <Text kind="small">{infoText}</Text>
        </View>
      ) : null}
    </Screen>
  );
}

const styles = StyleSheet.create({
  scan: { alignSelf: 'center', alignItems: 'center', gap: space.s, padding: space.m },
  info: { padding: space.m, borderWidth: 1, borderColor: COLOR.SYSTEM_MID_GRAY, borderRadius: radius.m },
});
