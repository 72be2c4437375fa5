import { lazy, Suspense } from 'react';
import { useAppSelector } from '@/store';

/** Windows that any scene can raise; each watches for its turn. */
const windows = [
  lazy(async () => ({ default: (await import('@/components/NetworkErrorModal')).NetworkErrorModal })),
  lazy(async () => ({ default: (await import('@/components/ShareLessonModal')).ShareLessonModal })),
  lazy(async () => ({ default: (await import('@/components/MeetDisplayModal')).MeetDisplayModal })),
  lazy(async () => ({ default: (await import('@/utils/platform/CardSheet')).CardSheet })),
];

/** They load after the splash: in time to tell of a lost connection, and not before anything can be seen. */
export function Windows() {
  const scene = useAppSelector(state => state.common.currentScene);
  if (!scene || scene === 'splashScreen') return null;
  return <Suspense>{windows.map((Window, place) => <Window key={place} />)}</Suspense>;
}
