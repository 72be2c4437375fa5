import { StyleSheet, View } from 'react-native';
import { fieldUpdate } from '@/actions/registration';
import { Icon } from '@/components/Icon';
import { controlStyles, LabelledField } from '@/components/LabelledField';
import { Text } from '@/components/Text';
import { Touchable } from '@/components/Touchable';
import { TOUCH_SIZE } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { useAppDispatch, useAppSelector } from '@/store';

export function ReferralCodeField() {
  const dispatch = useAppDispatch();
  const code = useAppSelector(state => state.registration.referralCode);
  const use = (value: string) => { dispatch(fieldUpdate({ prop: 'referralCode', value })); };

  return (
    <LabelledField label={labels.referralCode}>
      <View>
        <Touchable aria-label={[labels.referralCode, code].filter(Boolean).join(', ')} onPress={() => {}} style={controlStyles.control}>
          <Text style={styles.code}>{code}</Text>
        </Touchable>
        {code ? <Touchable aria-label={labels.clear} onPress={() => use('')} style={styles.clear}><Icon name="close" size={20} /></Touchable> : null}
      </View>
    </LabelledField>
  );
}

const styles = StyleSheet.create({
  code: { flex: 1, textAlign: 'center' },
  clear: { position: 'absolute', right: 0, top: 0, bottom: 0, width: TOUCH_SIZE, alignItems: 'center', justifyContent: 'center' },
});
