import { AvatarGroup } from '@/components/people/AvatarGroup';
import { SectionHeader } from '@/components/list/SectionHeader';
import type { Meet } from '@/api/meet';
import { labels } from '@/i18n/labels';
import { formatName } from '@/utils/people/names';

/** Who comes to a meet. */
export function MeetPeople({ meet: { participants, invitees } }: { meet: Meet }) {
  const people = [...participants, ...invitees];
  if (!people.length) return null;
  return (
    <>
      <SectionHeader title={labels.lessonParticipants} />
      <AvatarGroup
        people={people.map(person => ({
          uri: person.avatar_url,
          name: formatName(person.first_name, person.last_name),
        }))}
      />
    </>
  );
}
