import { getSchoolProfileTeacherListByPage } from '@/actions/school/members';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import type { SceneProps } from '@/utils/navigation';
import { MemberList } from './MemberList';

/** The teachers of a school. Its students also choose here with whom to book a lesson. */
export const SchoolTeacherListScreen = ({
  route: {
    params: { organisationId, headerText = labels.teachers, joinedSchool },
  },
}: SceneProps<'schoolTeacherListScreen'>) => (
  <MemberList
    title={headerText}
    ask={page => getSchoolProfileTeacherListByPage({ organisationId, page })}
    emptyText={messages.noTeachersFound}
    profileOf={({ id }) => ({ teachId: id, organisationId: joinedSchool ? organisationId : undefined })}
  />
);
