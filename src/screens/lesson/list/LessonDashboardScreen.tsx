import { LinkGroups } from '@/components/list/LinkGroups';
import { Screen } from '@/components/screen/Screen';
import { labels } from '@/i18n/labels';
import { open } from '@/utils/navigation';

/** The ways to what a teacher offers. */
export const LessonDashboardScreen = () => (
  <Screen title={labels.manageMyLessons}>
    <LinkGroups
      groups={[
        [
          { picture: 'event', title: labels.createLesson, onPress: () => open('createMeetScheduleScreen') },
          { picture: 'edit-calendar', title: labels.editLesson, onPress: () => open('hostedMeetScheduleListScreen') },
        ],
      ]}
    />
  </Screen>
);
