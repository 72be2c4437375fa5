import { Screen } from '@/components/screen/Screen';
import { back } from '@/utils/navigation';
import { ExplorePage } from './ExplorePage';

/** The search for a teacher by itself. */
export const DatingScreen = () => (
  <Screen header={null} canScroll={false}>
    <ExplorePage onBack={back} />
  </Screen>
);
