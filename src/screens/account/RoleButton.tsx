import { StyleSheet } from 'react-native';
import { Text } from '@/components/basics/Text';
import { TouchableOpacityDebounce } from '@/components/basics/TouchableOpacityDebounce';
import { space } from '@/constants/theme';
import { PeoplePicture } from '@/img/PeoplePicture';

type RoleButtonProps = { role: 'student' | 'teacher'; title: string; color?: string; onPress: () => void };

/** One of the two roles to choose between. */
export const RoleButton = ({ role, title, color, onPress }: RoleButtonProps) => (
  <TouchableOpacityDebounce onPress={onPress} style={styles.button}>
    <PeoplePicture kind={role} />
    <Text kind="subtitle" style={[styles.title, color ? { color } : null]}>
      {title}
    </Text>
  </TouchableOpacityDebounce>
);

const styles = StyleSheet.create({
  button: { alignItems: 'center', gap: space.s, padding: space.s },
  title: { textAlign: 'center' },
});
