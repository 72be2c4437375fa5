import { StyleSheet } from 'react-native';
import { COLOR } from '@/constants/theme';
import { messages } from '@/i18n/messages';
import { formatName } from '@/utils/names';
import { Icon } from './Icon';
import { Text } from './Text';

type ProfileNameProps = {
  firstName?: string | null;
  lastName?: string | null;
  /** 1 marks a profile that the platform has approved. */
  profileStatusId?: number | null;
};

/** The name at the head of a profile, on a dark ground. */
export function ProfileName({ firstName, lastName, profileStatusId }: ProfileNameProps) {
  const name = formatName(firstName, lastName);
  const isVerified = profileStatusId === 1;
  return (
    <Text kind="title" role="heading" aria-label={isVerified ? `${name}, ${messages.verified}` : name} style={styles.name}>
      {name}
      {isVerified ? <>{'\u00a0'}<Icon name="verified" size={20} color={COLOR.WHITE} /></> : null}
    </Text>
  );
}

const styles = StyleSheet.create({ name: { textAlign: 'center', color: COLOR.WHITE } });
