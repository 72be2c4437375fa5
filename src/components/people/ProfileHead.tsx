import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { LinearGradient } from 'expo-linear-gradient';
import { COLOR, MAX_CONTENT_WIDTH, space } from '@/constants/theme';
import { formatName } from '@/utils/people/names';
import { Icon } from '@/components/basics/Icon';
import { Picture } from '@/components/media/Picture';
import { Skeleton } from '@/components/basics/Skeleton';
import { Text } from '@/components/basics/Text';
import { useToEdges } from '@/components/screen/useToEdges';
import { ProfileImage } from './ProfileImage';
import { UserName } from './UserName';

type ProfileHeadProps = {
  /** A school has its name in the first. While both are missing, shapes hold their place. */
  firstName?: string | null;
  lastName?: string | null;
  avatarUrl?: string | null;
  of?: 'person' | 'school';
  /** 1 marks a profile that the platform has approved. */
  profileStatusId?: number | null;
  /** Below the name, such as the languages spoken. */
  note?: string;
  /** Changes the picture; without it a press enlarges it. */
  onEdit?: () => void;
  /** White `HeaderButton`s, one below the other beside the picture. */
  left?: ReactNode;
  right?: ReactNode;
  /** What else stands below the name, and the `Figures`. */
  children?: ReactNode;
};

/** The dark head of a profile: who it is, what can be done, and the figures that count. */
export function ProfileHead({
  firstName,
  lastName,
  avatarUrl,
  of = 'person',
  profileStatusId,
  note,
  onEdit,
  left,
  right,
  children,
}: ProfileHeadProps) {
  const name = formatName(firstName, lastName);
  const toEdges = useToEdges();
  return (
    <LinearGradient colors={ground} style={[styles.ground, toEdges]}>
      <Picture uri={avatarUrl} blurRadius={8} fallback={null} style={styles.behind} />
      <View style={styles.content}>
        <View style={styles.top}>
          <View style={styles.side}>{left}</View>
          <View>
            <ProfileImage of={of} uri={avatarUrl} name={of === 'person' ? name : undefined} onPress={onEdit} />
            {onEdit ? (
              <View pointerEvents="none" style={styles.pencil}>
                <Icon name="edit" size={18} />
              </View>
            ) : null}
          </View>
          <View style={[styles.side, styles.right]}>{right}</View>
        </View>
        {name ? (
          <UserName isHeading firstName={firstName} lastName={lastName} profileStatusId={profileStatusId} />
        ) : (
          <View style={styles.shape}>
            <Skeleton width={180} height={30} />
          </View>
        )}
        {note ? <Text style={styles.note}>{note}</Text> : null}
        {children}
      </View>
    </LinearGradient>
  );
}

/** The row of `Figure`s in the head of a profile. */
export const Figures = ({ children }: { children: ReactNode }) => <View style={styles.figures}>{children}</View>;

const ground = [COLOR.BLACK, COLOR.LIGHT_BLACK] as const;

const styles = StyleSheet.create({
  ground: { overflow: 'hidden' },
  // Its blurred edges lie outside.
  behind: {
    position: 'absolute',
    top: -20,
    bottom: -20,
    left: -20,
    right: -20,
    opacity: 0.25,
    backgroundColor: 'transparent',
  },
  content: {
    width: '100%',
    maxWidth: MAX_CONTENT_WIDTH,
    alignSelf: 'center',
    alignItems: 'center',
    gap: space.s,
    padding: space.s,
    paddingTop: space.m,
  },
  top: { flexDirection: 'row', alignSelf: 'stretch', justifyContent: 'center' },
  side: { flex: 1, alignItems: 'flex-start' },
  right: { alignItems: 'flex-end' },
  pencil: {
    position: 'absolute',
    right: 6,
    bottom: 6,
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    backgroundColor: COLOR.WHITE,
  },
  shape: { opacity: 0.3 },
  note: { textAlign: 'center', color: COLOR.SYSTEM_LIGHT_GRAY },
  figures: { flexDirection: 'row', alignSelf: 'stretch', justifyContent: 'space-around' },
});
