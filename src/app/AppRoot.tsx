import { useEffect, useState, type ComponentType } from 'react';
import { Splash } from '@/screens/start/Splash';

/** Shows the splash at once; everything else loads behind it. */
export function AppRoot() {
  const [Shell, setShell] = useState<ComponentType>();

  useEffect(() => {
    const load = () => import('./AppShell').then(({ AppShell }) => setShell(() => AppShell), error => {
      console.warn('The app could not be loaded.', error);
      setTimeout(load, 2000);
    });
    // The splash is drawn first.
    requestAnimationFrame(() => setTimeout(load));
  }, []);

  return Shell ? <Shell /> : <Splash />;
}
