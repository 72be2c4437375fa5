import type { ReactElement } from 'react';
import type { SchoolStudent, SchoolTeacher } from '@/api/organisation';
import type { Page } from '@/api/page';
import type { ProfileKeys } from '@/api/profile';
import { PagedList } from '@/components/list/PagedList';
import { useHeldPages } from '@/components/list/useHeldPages';
import { PersonCell } from '@/components/people/PersonCell';
import { Screen } from '@/components/screen/Screen';
import { getNumOfColumns } from '@/utils/getNumOfColumns';
import { open } from '@/utils/navigation';

type Member = SchoolStudent & Partial<SchoolTeacher>;

type MemberListProps = {
  title: string;
  /** Beside the title. */
  right?: ReactElement | null;
  ask: (page: number) => Promise<Page<Member>>;
  emptyText: string;
  /** What the profile of a member opens with. */
  profileOf: (member: Member) => ProfileKeys & { organisationId?: number };
};

/** The teachers or the students of a school. */
export function MemberList({ title, right, ask, emptyText, profileOf }: MemberListProps) {
  const members = useHeldPages(ask);
  return (
    <Screen title={title} right={right} canScroll={false}>
      <PagedList
        {...members}
        numColumns={getNumOfColumns()}
        emptyText={emptyText}
        renderItem={({ item }) => {
          const known = knownOf(item);
          return (
            <PersonCell
              person={known}
              hasLevelPill
              onPress={() => open('profilePreviewScreen', { ...profileOf(item), known })}
            />
          );
        }}
      />
    </Screen>
  );
}

const knownOf = ({ firstname, lastname, avatarURL, user_level_id, languages }: Member) => ({
  firstName: firstname,
  lastName: lastname,
  avatarUrl: avatarURL,
  level: user_level_id,
  languages: languages?.map(({ answer }) => answer),
});
