import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLOR, space } from '@/constants/theme';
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
    <SectionHeader title={title} right={right} />
    {children}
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
  full: { paddingBottom: space.m },
});
