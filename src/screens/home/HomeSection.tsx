import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/basics/Button';
import { Skeleton } from '@/components/basics/Skeleton';
import { Text } from '@/components/basics/Text';
import { SectionHeader } from '@/components/list/SectionHeader';
import { usePages } from '@/components/list/usePages';
import { COLOR, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { renewAll } from '@/utils/renewals';

type HomeSectionProps = {
  title: string;
  /** At the right of the title. */
  right?: ReactNode;
  children: ReactNode;
};

export const HomeSection = ({ title, right, children }: HomeSectionProps) => (
  <View style={styles.section}>
    <SectionHeader title={title} right={right} />
    {children}
  </View>
);

/** Stands in the place of what is loading or couldn't be had, so that nothing below moves. */
export const Pending = ({ hasFailed, height }: { hasFailed: boolean; height: number }) => (
  <View style={{ minHeight: height }}>
    {hasFailed ? (
      <View aria-live="polite" style={styles.failed}>
        <Text style={styles.text}>{messages.somethingWrong}</Text>
        <Button kind="outline" title={labels.retry} onPress={renewAll} canRepeat />
      </View>
    ) : (
      <Skeleton height={height} />
    )}
  </View>
);

type LoadedSectionProps = HomeSectionProps & {
  load: () => Promise<boolean>;
  /** There is something to show, perhaps from before. */
  isKnown: boolean;
  height: number;
};

/** A section that loads itself. It isn't there when it has nothing to show. */
export function LoadedSection({ load, isKnown, height, children, ...heading }: LoadedSectionProps) {
  const { state } = usePages(load, 1);
  if (!isKnown && state === 'ready') return null;
  return (
    <HomeSection {...heading}>
      {isKnown ? children : <Pending hasFailed={state === 'failed'} height={height} />}
    </HomeSection>
  );
}

const styles = StyleSheet.create({
  section: { paddingHorizontal: space.xs, paddingTop: space.m },
  failed: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space.s },
  text: { textAlign: 'center', color: COLOR.QUIET_TEXT },
});
