import { Screen } from '@/components/screen/Screen';
import { labels } from '@/i18n/labels';
import { LessonList } from './LessonList';

export const LessonListScreen = () => (
  <Screen title={labels.myClasses} canScroll={false}>
    <LessonList />
  </Screen>
);
