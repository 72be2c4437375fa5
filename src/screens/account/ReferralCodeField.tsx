import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/components/basics/Icon';
import { controlStyles, LabelledField } from '@/components/form/LabelledField';
import { ReferralCodeModal } from './ReferralCodeModal';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import type { Opening } from '@/components/window/useOpening';
import { COLOR, TOUCH_SIZE } from '@/constants/theme';
import { labels } from '@/i18n/labels';

/** Holds the code of the friend who sent the person here; the window that it opens checks the code. */
export function ReferralCodeField({
  value: code = '',
  onChange,
}: {
  value?: string;
  onChange: (code: string) => void;
}) {
  const modal = useRef<Opening>(null);

  return (
    <LabelledField label={labels.referralCode}>
      <View>
        <Touchable
          aria-label={`${labels.referralCode}, ${code || labels.enterReferralCode}`}
          onPress={() => modal.current?.open()}
          style={controlStyles.control}
        >
          <Text style={!code && styles.hint}>{code || labels.enterReferralCode}</Text>
        </Touchable>
        {code ? (
          <Touchable aria-label={labels.clear} onPress={() => onChange('')} style={styles.clear}>
            <Icon name="close" size={20} color={COLOR.QUIET_TEXT} />
          </Touchable>
        ) : null}
      </View>
      <ReferralCodeModal ref={modal} code={code} onCodeConfirmed={confirmed => onChange(confirmed.code)} />
    </LabelledField>
  );
}

const styles = StyleSheet.create({
  hint: { color: COLOR.QUIET_TEXT },
  clear: {
    position: 'absolute',
    right: 0,
    top: 0,
    bottom: 0,
    width: TOUCH_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
