import { back, type SceneProps } from '@/utils/navigation';
import { IntroSlides } from './IntroSlides';

export const AppIntroSliderScreen = ({ route: { params } }: SceneProps<'appIntroSliderScreen'>) => (
  <IntroSlides onDone={back} hideSkip={params.hideSkip} />
);
