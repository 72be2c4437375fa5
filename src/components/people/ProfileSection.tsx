import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLOR, MAX_CONTENT_WIDTH, space } from '@/constants/theme';
import { SectionHeader } from '@/components/list/SectionHeader';

type ProfileSectionProps = Pick<ComponentProps<typeof SectionHeader>, 'right' | 'value'> & {
  title: string;
  children?: ReactNode;
};

/** One of the subjects that a profile tells of, below its head. */
export const ProfileSection = ({ children, ...heading }: ProfileSectionProps) => (
  <View style={[styles.section, children ? styles.full : null]}>
    <View style={styles.content}>
      <SectionHeader {...heading} />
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
