import { Animated, StyleSheet, View } from 'react-native';
import { COLOR, radius, space } from '@/constants/theme';
import { messages } from '@/i18n/messages';
import { open } from '@/utils/navigation';
import { useAppearing } from '@/utils/useAppearing';
import { Icon } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';

/** Lies over a page that a basic account can't use yet, and leads on to completing the account. */
export function BasicAccountOverlay() {
  const { shown } = useAppearing(true);
  return (
    <Animated.View style={[styles.veil, { opacity: shown }]}>
      <Touchable onPress={() => open('accountUpgradeChooseRoleScreen')} style={styles.message}>
        <View style={styles.badge}>
          <Icon name="person" size={56} color={COLOR.WHITE} />
        </View>
        <Text style={styles.text}>{messages.completeProfileStartRemoteLesson}</Text>
      </Touchable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.7)',
  },
  message: { maxWidth: '70%', marginBottom: 65, alignItems: 'center', gap: space.m },
  badge: {
    width: 100,
    height: 100,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: COLOR.LUMARIS_RED,
  },
  text: { textAlign: 'center', color: COLOR.WHITE },
});
