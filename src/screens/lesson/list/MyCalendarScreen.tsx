import { Screen } from '@/components/screen/Screen';
import { labels } from '@/i18n/labels';
import { OfferMenu } from './OfferMenu';
import { Timetable } from './Timetable';

export const MyCalendarScreen = () => (
  <Screen title={labels.myTimeTable} canScroll={false}>
    <OfferMenu>
      <Timetable />
    </OfferMenu>
  </Screen>
);
