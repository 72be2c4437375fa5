import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';

let lastId = 0;

/** Keeps the screen on until the function it gives is called. */
export function keepAwake() {
  const id = `app-${++lastId}`;
  const isOn = activateKeepAwakeAsync(id).then(
    () => true,
    () => false,
  );
  return () => {
    void isOn.then(is => {
      if (is) void deactivateKeepAwake(id);
    });
  };
}
