import { LinkGroups } from '@/components/list/LinkGroups';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { alert } from '@/utils/platform/alert';

const explain = () => alert(labels.bookLesson, messages.requestRequiredLessonDetail);

/** Says that a booking waits for the teacher, and on request what becomes of the money meanwhile. */
export const ApprovalRow = () => (
  <LinkGroups
    groups={[[{ picture: 'info-outline', title: messages.requestRequiredLesson, onPress: explain, leadsOn: false }]]}
  />
);
