import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/basics/Text';
import { CollapsibleCard } from '@/components/list/CollapsibleCard';
import { SolidItemContainer } from '@/components/list/SolidItemContainer';
import { Screen } from '@/components/screen/Screen';
import { COLOR, radius, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import { LevelBadge } from '@/img/LevelBadge';
import { fillArray } from '@/utils/lists';
import { gradesOf, HIGHEST_LEVEL } from './grades';

/** How the level of a user rises, and what each level stands for. */
export const UserLevelInfoListScreen = () => (
  <Screen title={labels.userLevelInfo}>
    <SolidItemContainer>
      <Text>{messages.userLevelInfoMessage}</Text>
    </SolidItemContainer>
    {fillArray(1, HIGHEST_LEVEL).map(level => (
      <CollapsibleCard key={level} picture={<LevelBadge level={level} />} title={fillIn(labels.levelFullN, level)}>
        <Grades level={level} />
      </CollapsibleCard>
    ))}
  </Screen>
);

function Grades({ level }: { level: number }) {
  const { academic, language, music } = gradesOf(level);
  return (
    <>
      <Lines>
        <Line name={labels.academic} grade={academic} />
      </Lines>
      <Lines>
        <Line name={labels.language} grade={language} />
      </Lines>
      <Lines title={labels.music}>
        {music.map(({ board, grade }) => (
          <Line key={board} name={board} grade={grade} />
        ))}
      </Lines>
    </>
  );
}

const Lines = ({ title, children }: { title?: string; children: ReactNode }) => (
  <View>
    {title ? (
      <Text kind="strong" style={styles.title}>
        {title}
      </Text>
    ) : null}
    <View style={styles.lines}>{children}</View>
  </View>
);

const Line = ({ name, grade }: { name: string; grade: string }) => (
  <View accessible style={styles.line}>
    <Text kind="small" style={styles.name}>
      {name}
    </Text>
    <Text kind="small" style={styles.grade}>
      {grade}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  title: { padding: space.s, textTransform: 'uppercase' },
  lines: { padding: space.s, gap: space.s, borderRadius: radius.m, backgroundColor: COLOR.SYSTEM_EXTRA_LIGHT_GRAY },
  line: { flexDirection: 'row', gap: space.s },
  name: { flex: 2, fontWeight: '600', textTransform: 'uppercase' },
  grade: { flex: 3, textTransform: 'uppercase' },
});
