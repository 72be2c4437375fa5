import { Screen } from '@/components/screen/Screen';
import { Tabs } from '@/components/screen/Tabs';
import { labels } from '@/i18n/labels';
import { LessonList } from './LessonList';
import { OfferMenu } from './OfferMenu';
import { Timetable } from './Timetable';

/** Everything that is booked with the viewer, as a timetable and as a list. */
export const MyLessonScreen = () => (
  <Screen title={labels.myClasses} canScroll={false}>
    <OfferMenu>
      <Tabs
        tabs={[
          { name: labels.myTimetable, page: <Timetable /> },
          { name: labels.myClasses, page: <LessonList /> },
        ]}
      />
    </OfferMenu>
  </Screen>
);
