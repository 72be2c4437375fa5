import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';
import { addUnfinished } from '@/utils/unfinished';

let lastId = 0;

/** Keeps the screen on, and the app from beginning anew, until the function it gives is called. */
export function keepAwake() {
  const id = `app-${++lastId}`;
  const finish = addUnfinished();
  const isOn = activateKeepAwakeAsync(id).then(
    () => true,
    () => false,
  );
  return () => {
    finish();
    void isOn.then(is => {
      if (is) void deactivateKeepAwake(id);
    });
  };
}
