import { FlashList } from '@shopify/flash-list';
import type { FoundSchool, FoundTeacher } from '@/api/findTeacher';
import type { MyStudent } from '@/api/lesson';
import { Screen } from '@/components/screen/Screen';
import { StudentCell } from '@/components/people/StudentCell';
import { TeacherCell } from '@/components/people/TeacherCell';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { getNumOfColumns } from '@/utils/getNumOfColumns';
import { startNavigation } from '@/utils/navigation';
import { picture } from './picture';

startNavigation(() => true);

const subjects = ['a', 'b', 'c', 'd', 'e'].map(picture);

const teacher = (id: number, firstname: string, lastname: string, more: Partial<FoundTeacher> = {}): FoundTeacher => ({
  id,
  firstname,
  lastname,
  avatarURL: picture(`portrait-female-${firstname}`),
  user_level_id: id % 14,
  profile_status_id: id % 2,
  languages: ['English', '普通话', 'Français'],
  subjects,
  average_rating: '4.5',
  ...more,
});
const school = (
  id: number,
  name: string,
  membership?: FoundSchool['organisation_memberships'][number],
): FoundSchool => ({
  id,
  organisation_status_id: 1,
  name,
  avatar_url: id % 2 ? picture(`square-${name}`) : null,
  active_teach_profiles_count: 12,
  subjects: [subjects[0], null, ...subjects],
  organisation_memberships: membership ? [membership] : [],
});
const student = (id: number, profileFirstName: string, profileLastName: string, userLevel: number): MyStudent => ({
  id,
  learn_profile_id: id,
  profileFirstName,
  profileLastName,
  profileAvatarUrl: id % 2 ? picture(`portrait-male-${profileFirstName}`) : null,
  userLevel,
  lessonCount: id * 7,
});

const teachers = [
  teacher(1, 'Daniel', 'Okafor'),
  teacher(2, '小雨', '王', { average_rating: '0.0' }),
  teacher(13, 'Maximiliana', 'Konstantinopolou-Featherstonehaugh', {
    languages: ['Português brasileiro', 'Bahasa Indonesia'],
  }),
  teacher(4, 'Hugo', 'Martin', { featuredArticles: [{ id: 3, sources: [{ url: picture('wide-news') }] }] }),
  school(1, 'Northern Rivers Conservatorium of Music and Performing Arts', {
    membership_status_id: 1,
    org_membership_type_id: 2,
  }),
  school(2, '露玛音乐学校', { membership_status_id: 2, org_membership_type_id: 1 }),
  { id: 'HELP_SHORTCUT' },
  { id: 'ADD_TEACHER' },
  { id: 'wantToTeach', message: messages.becomeTeacher },
  teacher(5, 'Ava', '', { avatarURL: 'http://localhost:1/none', languages: [], subjects: [] }),
];
const students = [
  student(1, 'Mia', 'Chen', 3),
  student(2, 'Maximiliana', 'Konstantinopolou', 0),
  { id: 'ADD_STUDENT' } as const,
];

export function People() {
  return (
    <Screen title={labels.searchResult} canScroll={false}>
      <FlashList
        data={[
          ...teachers.map(item => ({ item, isStudent: false as const })),
          ...students.map(item => ({ item, isStudent: true as const })),
        ]}
        numColumns={getNumOfColumns()}
        renderItem={({ item }) =>
          item.isStudent ? <StudentCell item={item.item} /> : <TeacherCell item={item.item} />
        }
      />
    </Screen>
  );
}
