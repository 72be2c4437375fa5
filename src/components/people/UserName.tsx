import { StyleSheet } from 'react-native';
import { COLOR } from '@/constants/theme';
import { messages } from '@/i18n/messages';
import { formatName } from '@/utils/people/names';
import { Icon } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';

type UserNameProps = {
  firstName?: string | null;
  lastName?: string | null;
  /** 1 marks a profile that the platform has approved. */
  profileStatusId?: number | null;
  /** Large and white, for the head of a profile. */
  isHeading?: boolean;
};

/** Somebody's name, with a mark behind it where the platform has approved the profile. */
export function UserName({ firstName, lastName, profileStatusId, isHeading = false }: UserNameProps) {
  const name = formatName(firstName, lastName);
  const isVerified = profileStatusId === 1;
  return (
    <Text
      kind={isHeading ? 'title' : 'strong'}
      role={isHeading ? 'heading' : undefined}
      aria-label={isVerified ? `${name}, ${messages.verified}` : name}
      style={[styles.name, isHeading && styles.heading]}
    >
      {name}
      {isVerified ? (
        <>
          {'\u00a0'}
          <Icon name="verified" size={18} color={isHeading ? COLOR.WHITE : COLOR.BLUE} style={styles.mark} />
        </>
      ) : null}
    </Text>
  );
}

const styles = StyleSheet.create({
  name: { maxWidth: '100%', textAlign: 'center' },
  mark: { verticalAlign: 'middle' },
  heading: { color: COLOR.WHITE },
});
