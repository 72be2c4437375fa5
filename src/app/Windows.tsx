import { Suspense } from 'react';
import { useAppSelector } from '@/store';
import { lazily } from '@/utils/lazily';

/** Windows that any scene can raise; each watches for its turn. */
const windows = [
  lazily(() => import('@/components/window/NetworkErrorModal'), 'NetworkErrorModal'),
  lazily(() => import('@/components/lesson/ShareLessonModal'), 'ShareLessonModal'),
  lazily(() => import('@/components/lesson/MeetDisplayModal'), 'MeetDisplayModal'),
  lazily(() => import('@/utils/platform/CardSheet'), 'CardSheet'),
];

/** They load after the splash: in time to tell of a lost connection, and not before anything can be seen. */
export function Windows() {
  const scene = useAppSelector(state => state.common.currentScene);
  const session = useAppSelector(state => state.auth.session);
  if (!scene || scene === 'splashScreen') return null;
  return (
    // What one person has opened goes with that person.
    <Suspense key={session}>
      {windows.map((Window, place) => (
        <Window key={place} />
      ))}
    </Suspense>
  );
}
