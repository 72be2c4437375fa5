import { LinkGroups } from '@/components/list/LinkGroups';
import { labels } from '@/i18n/labels';
import { open } from '@/utils/navigation';

/** What there is to do before a lesson, and a way to one that begins later. */
export const NowLinks = () => (
  <LinkGroups
    groups={[
      [
        { title: labels.audioSetting, onPress: () => open('jitsiAudioSettingScreen') },
        { title: labels.scheduleLesson, onPress: () => open('createMeetScheduleScreen', {}) },
      ],
    ]}
  />
);
