import { Suspense, useEffect, useState } from 'react';
import { initializeAppV2, showSplash } from '@/actions/start/startUp';
import { useAppDispatch } from '@/store';
import { lazily } from '@/utils/lazily';
import { Splash } from './Splash';

const IntroSlides = lazily(() => import('./IntroSlides'), 'IntroSlides');

/** The splash while the app starts up; on the first launch the intro comes before that. */
export function SplashScreen() {
  const dispatch = useAppDispatch();
  const [isIntroShown, setIntroShown] = useState(false);
  useEffect(() => {
    void IntroSlides.preload();
    void dispatch(showSplash()).then(setIntroShown);
  }, [dispatch]);

  const start = () => {
    setIntroShown(false);
    void dispatch(initializeAppV2());
  };
  return isIntroShown ? (
    <Suspense fallback={<Splash />}>
      <IntroSlides onDone={start} />
    </Suspense>
  ) : (
    <Splash />
  );
}
