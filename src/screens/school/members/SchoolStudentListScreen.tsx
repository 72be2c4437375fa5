import { getSchoolProfileStudentListByPage } from '@/actions/school/members';
import { HeaderButton } from '@/components/screen/Header';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { open, type SceneProps } from '@/utils/navigation';
import { MemberList } from './MemberList';

/** The students of a school. Its administrator can search them. */
export function SchoolStudentListScreen({
  route: {
    params: { organisationId, admin = false },
  },
}: SceneProps<'schoolStudentListScreen'>) {
  const search = admin ? () => open('searchScreen', { orgId: organisationId }) : undefined;
  return (
    <MemberList
      title={labels.students}
      right={search ? <HeaderButton icon="search" title={labels.searchStudent} onPress={search} /> : null}
      ask={page => getSchoolProfileStudentListByPage({ organisationId, page })}
      emptyText={messages.noStudentsFound}
      profileOf={({ id }) => ({ learnId: id })}
    />
  );
}
