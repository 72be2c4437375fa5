import { askToCompleteProfile } from '@/actions/account/askToCompleteProfile';
import { launchHelpScreen } from '@/actions/help';
import { BasicAccountOverlay } from '@/components/account/BasicAccountOverlay';
import { Page } from '@/components/screen/Page';
import { Screen } from '@/components/screen/Screen';
import { COLOR } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { useAppSelector } from '@/store';
import { isVMXTeacher } from '@/store/selectors';
import { open, type SceneProps } from '@/utils/navigation';
import { HomeMenu, type MenuEntry } from '@/components/home/HomeMenu';
import { UpcomingSection } from './UpcomingSection';

/** Everything about lessons on one page. */
export function ManageLessonsScreen({
  route: {
    params: { basic = false },
  },
}: SceneProps<'manageMyLessonScreen' | 'manageMyClassScreen'>) {
  const isTeacher = useAppSelector(isVMXTeacher);
  const hasNewMessage = useAppSelector(state => state.chat.chatRoom.showNewChatAlert);
  const own: MenuEntry[] = isTeacher
    ? [
        {
          icon: 'add',
          title: labels.cLesson,
          color: COLOR.DARK_ORANGE,
          onPress: () => open('createMeetScheduleScreen'),
        },
        {
          icon: 'groups',
          title: labels.myStudents,
          color: COLOR.COBALT_BLUE,
          onPress: () => open('myLessonStudentListScreen'),
        },
        { icon: 'calendar', title: labels.myClasses, color: COLOR.LUMARIS_RED, onPress: () => open('myLessonScreen') },
      ]
    : [
        {
          icon: 'add',
          title: labels.deposit,
          color: COLOR.EMERALD_GREEN,
          onPress: () => (basic ? askToCompleteProfile() : open('topUpFundScreen')),
        },
        {
          icon: 'groups',
          title: labels.bookLesson,
          color: COLOR.COBALT_BLUE,
          onPress: () => open('myLessonTeacherListScreen'),
        },
        { icon: 'calendar', title: labels.myClasses, color: COLOR.LUMARIS_RED, onPress: () => open('myClassScreen') },
      ];
  return (
    <Screen title={labels.lessons} canScroll={false}>
      <Page>
        {basic ? null : <UpcomingSection isPersistent />}
        <HomeMenu
          entries={[
            ...own,
            {
              icon: 'library-music',
              title: labels.resources,
              color: COLOR.DARK_TEAL,
              onPress: () => open('resourceScreen'),
            },
            { icon: 'help', title: labels.help, color: COLOR.LIGHT_BLACK, onPress: launchHelpScreen },
            {
              icon: 'forum',
              title: labels.chat,
              color: COLOR.PURPLE,
              badge: hasNewMessage && labels.newMsg,
              onPress: () => open('chatListScreen'),
            },
          ]}
        />
      </Page>
      {basic && isTeacher ? <BasicAccountOverlay /> : null}
    </Screen>
  );
}
