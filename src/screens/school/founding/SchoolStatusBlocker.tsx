import { Animated, StyleSheet, View } from 'react-native';
import { Button } from '@/components/basics/Button';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { COLOR, pictureSize, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { AvatarPicture } from '@/img/AvatarPicture';
import { useAppearing } from '@/utils/useAppearing';

type SchoolStatusBlockerProps = {
  isVisible: boolean;
  /** 2 deactivated, 3 awaiting approval, 4 rejected. */
  organisationStatusId?: number;
  /** A press anywhere but on the button. */
  onPress: () => void;
  onDeleteSchoolPress: () => void;
};

const reasons: { [status: number]: string } = {
  2: messages.schoolIsDeactivated,
  3: messages.schoolPendingApproval,
  4: messages.schoolIsRejected,
};

/** Covers the profile of a school that isn't approved, and says why. Who was rejected can delete the application. */
export function SchoolStatusBlocker({
  isVisible,
  organisationStatusId = 0,
  onPress,
  onDeleteSchoolPress,
}: SchoolStatusBlockerProps) {
  const { shown, isGone } = useAppearing(isVisible);
  if (isGone) return null;
  return (
    <Animated.View accessibilityViewIsModal style={[styles.cover, { opacity: shown }]}>
      <Touchable aria-label={labels.back} onPress={onPress} style={StyleSheet.absoluteFill} />
      <View pointerEvents="box-none" style={styles.content}>
        <View pointerEvents="none" style={styles.texts}>
          <AvatarPicture of="school" size={pictureSize.profile} color={COLOR.LUMARIS_THEME_PRIMARY_COLOR} />
          <Text style={styles.text}>{reasons[organisationStatusId]}</Text>
          {organisationStatusId === 4 ? (
            <>
              <Text kind="strong" style={styles.text}>
                {labels.or.toUpperCase()}
              </Text>
              <Text style={styles.text}>{messages.youMayDeleteYourOrgAndReapply}</Text>
            </>
          ) : null}
        </View>
        {organisationStatusId === 4 ? <Button title={labels.deleteApplication} onPress={onDeleteSchoolPress} /> : null}
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, zIndex: 5, backgroundColor: 'rgba(0, 0, 0, 0.9)' },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space.l, padding: space.l },
  texts: { alignItems: 'center', gap: space.m, maxWidth: 400 },
  text: { textAlign: 'center', color: COLOR.WHITE },
});
