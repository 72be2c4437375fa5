import { lazy, Suspense } from 'react';
import { Splash } from '@/screens/start/Splash';

const firstFrame = new Promise<void>(resolve => requestAnimationFrame(() => setTimeout(resolve)));

const AppShell = lazy(async () => {
  await firstFrame;
  return { default: (await import('./AppShell')).AppShell };
});

/** Shows the splash at once; everything else loads behind it. */
export const AppRoot = () => <Suspense fallback={<Splash />}><AppShell /></Suspense>;
