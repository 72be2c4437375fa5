import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLOR, MAX_CONTENT_WIDTH, space } from '@/constants/theme';
import { SectionHeader } from '@/components/list/SectionHeader';

type ProfileSectionProps = {
  title: string;
  /** A value, or an `EditButton`. */
  right?: ReactNode;
  children?: ReactNode;
};

/** One of the subjects that a profile tells of, below its head. */
export const ProfileSection = ({ title, right, children }: ProfileSectionProps) => (
  <View style={[styles.section, children ? styles.full : null]}>
    <View style={styles.content}>
      <SectionHeader title={title} right={right} />
      {children}
    </View>
  </View>
);

const styles = StyleSheet.create({
  section: {
    paddingHorizontal: space.m,
    paddingVertical: space.s,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: COLOR.SYSTEM_MID_GRAY,
    backgroundColor: COLOR.WHITE,
  },
  content: { width: '100%', maxWidth: MAX_CONTENT_WIDTH - 2 * space.m, alignSelf: 'center' },
  full: { paddingBottom: space.m },
});
