import { StyleSheet, View } from 'react-native';
import type { Article } from '@/api/article';
import { Avatar } from '@/components/people/Avatar';
import { MaybeTouchable } from '@/components/basics/MaybeTouchable';
import { SolidItemContainer } from '@/components/list/SolidItemContainer';
import { Stars } from '@/components/basics/Stars';
import { Text } from '@/components/basics/Text';
import { space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { LevelBadge } from '@/img/LevelBadge';
import { open } from '@/utils/navigation';
import { getFullname } from '@/utils/people/names';
import { formatRole } from '@/utils/people/roles';
import { trimStr } from '@/utils/text';
import { inLine, labelled } from '@/utils/punctuation';

/** Who has written an article. */
export function AuthorCard({
  article: { teach_profile: teacher, learn_profile: learner, language },
}: {
  article: Article;
}) {
  const author = teacher ?? learner;
  if (!author) return null;
  const { id, avatarUrl, firstName, lastName, userLevelId, average_rating } = author;
  const name = getFullname(firstName, lastName);
  const known = { firstName, lastName, avatarUrl, level: userLevelId };
  const lines = teacher
    ? (
        [
          [labels.areaOfFocus, shortened(teacher.focus)],
          [labels.experience, teacher.experience && inLine(shortened(teacher.experience), labels.yr)],
          [labels.qualification, shortened(teacher.qualification)],
        ] as const
      ).flatMap(([label, value]) => (value ? labelled(label, value) : []))
    : [formatRole(learner?.VMXRole)];

  return (
    <MaybeTouchable
      onPress={() => open('profilePreviewScreen', { ...(teacher ? { teachId: id } : { learnId: id }), known })}
    >
      <SolidItemContainer style={styles.card}>
        <Avatar uri={avatarUrl} name={name} size="l" />
        <View style={styles.texts}>
          <View style={styles.name}>
            {userLevelId ? <LevelBadge level={userLevelId} size={28} /> : null}
            <View style={styles.nameText}>
              <Text kind="strong">{name}</Text>
            </View>
          </View>
          {teacher && language?.length ? <Text kind="note">{language.slice(0, 3).join(' · ')}</Text> : null}
          <Stars rating={average_rating} />
          {lines.map(line => (
            <Text key={line} kind="note" numberOfLines={2}>
              {line}
            </Text>
          ))}
        </View>
      </SolidItemContainer>
    </MaybeTouchable>
  );
}

const shortened = (text?: string | number | null) => trimStr(String(text ?? ''), 12);

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center' },
  texts: { flex: 1, gap: 2 },
  name: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  nameText: { flex: 1 },
});
