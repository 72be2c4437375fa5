import { StyleSheet, View } from 'react-native';
import { launchAdminChatRoomScreen } from '@/actions/help';
import type { FoundSchool, FoundTeacher } from '@/api/findTeacher';
import { COLOR, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { PeoplePicture } from '@/img/PeoplePicture';
import type { Card } from '@/reducers/findTeacher';
import { useAppSelector } from '@/store';
import { isVMXTeacher } from '@/store/selectors';
import { open } from '@/utils/navigation';
import { Badge } from '@/components/basics/Badge';
import { ActionCell, CellPicture, GridCell } from '@/components/list/GridCell';
import { Icon } from '@/components/basics/Icon';
import { Picture } from '@/components/media/Picture';
import { Stars } from '@/components/basics/Stars';
import { Text } from '@/components/basics/Text';
import { PersonCell } from './PersonCell';
import { UserName } from './UserName';
import { labelled } from '@/utils/punctuation';

type TeacherCellProps = {
  item: FoundTeacher | FoundSchool | Card;
  /** In place of what the cell leads to. */
  onPress?: () => void;
  /** The profile offers to add the teacher. */
  shouldPromptAddRelation?: boolean;
};

/** A teacher or a school in a grid, or one of the cards that stand among them. */
export function TeacherCell({ item, onPress, shouldPromptAddRelation }: TeacherCellProps) {
  if (item.id === 'HELP_SHORTCUT') return <HelpCell onPress={onPress} />;
  if (item.id === 'ADD_TEACHER')
    return <ActionCell picture={<Icon name="person-add" size={60} />} text={labels.addTeacher} onPress={onPress} />;
  if ('message' in item && item.message) {
    return (
      <ActionCell
        picture={<PeoplePicture kind="team" size={100} />}
        text={item.message}
        onPress={onPress ?? (() => open('subjectRequestScreen', { selectedIndex: 1 }))}
      />
    );
  }
  if ('organisation_status_id' in item && item.organisation_status_id) {
    return <School school={item} onPress={onPress ?? (() => open('schoolProfilePreviewScreen', { orgId: item.id }))} />;
  }
  if (!('firstname' in item)) return null;
  const known = {
    firstName: item.firstname,
    lastName: item.lastname,
    avatarUrl: item.avatarURL,
    level: item.user_level_id,
    profileStatusId: item.profile_status_id,
    averageRating: item.average_rating,
    languages: item.languages,
  };
  const article = item.featuredArticles?.[0];
  const openOwn = () =>
    article
      ? open('articleScreen', { id: article.id })
      : open('profilePreviewScreen', { teachId: item.id, known, shouldPromptAddRelation });
  return (
    <PersonCell
      person={known}
      isFeatured={Boolean(article)}
      onPress={onPress ?? openOwn}
      background={article?.sources[0]?.url}
      badge={article && { text: labels.featured, color: COLOR.LUMARIS_THIRD }}
    >
      <Subjects pictures={item.subjects} />
      {Number(item.average_rating) ? <Stars rating={item.average_rating} size={20} /> : null}
    </PersonCell>
  );
}

function HelpCell({ onPress }: { onPress?: () => void }) {
  const isTeacher = useAppSelector(isVMXTeacher);
  return (
    <ActionCell
      picture={<PeoplePicture kind="support" size={100} />}
      text={isTeacher ? messages.needAssistance : messages.needHelpFindingTeacher}
      onPress={onPress ?? launchAdminChatRoomScreen}
    />
  );
}

function School({ school, onPress }: { school: FoundSchool; onPress?: () => void }) {
  const { avatar_url, name, active_teach_profiles_count, subjects, organisation_memberships } = school;
  const membership = membershipBadge(organisation_memberships?.[0]);
  return (
    <GridCell onPress={onPress} background={avatar_url} badge={{ text: labels.school, color: COLOR.ORANGE }}>
      <CellPicture of="school" uri={avatar_url} isFeatured />
      <UserName firstName={name} />
      <View style={styles.line}>
        <Icon name="school" size={18} color={COLOR.QUIET_TEXT} />
        <Text kind="note">{labelled(labels.teacher, active_teach_profiles_count)}</Text>
      </View>
      <Subjects pictures={subjects} />
      {membership ? <Badge {...membership} /> : null}
    </GridCell>
  );
}

const ADMINISTRATOR = 2;

/** What the signed-in user is to a school. */
export function membershipBadge(membership?: FoundSchool['organisation_memberships'][number]) {
  if (membership?.membership_status_id === 2) return { text: labels.requestSent, color: COLOR.SYSTEM_GRAY };
  if (membership?.membership_status_id !== 1) return undefined;
  return membership.org_membership_type_id === ADMINISTRATOR
    ? { text: labels.admin, color: COLOR.BLUE }
    : { text: labels.joined, color: COLOR.GREEN };
}

function Subjects({ pictures }: { pictures: readonly (string | null)[] }) {
  const shown = pictures.filter(Boolean).slice(0, 4);
  return shown.length ? (
    <View style={styles.line}>
      {shown.map((uri, place) => (
        <Picture key={place} uri={uri} fallback={null} style={styles.subject} />
      ))}
    </View>
  ) : null;
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  subject: { width: 24, height: 24, borderRadius: 12 },
});
