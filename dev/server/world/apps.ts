import type { Person } from './people';
import { MINUTE } from './times';
import type { World } from './world';

const RECENTLY = 5 * MINUTE;

/** Notes an app of whoever `isOf` tells. Gives the function to call when it is gone, which a broken line may only feign. */
export function openApp(world: World, isOf: (person: Person) => boolean) {
  world.openApps.add(isOf);
  return (isClosed = false) => {
    const forget = () => world.openApps.delete(isOf);
    if (isClosed) forget();
    else setTimeout(forget, RECENTLY).unref();
  };
}

/** Whether the person has the app open, or had it within the last minutes, perhaps in another window. */
export const isHere = (world: World, person: Person) => [...world.openApps].some(isOf => isOf(person));
