import { getInterfaceLanguage, getTimeZone } from '@/utils/platform/locale';
import { restart, type Opened } from '@/utils/platform/restart';
import { addUnfinished, hasUnfinished } from '@/utils/unfinished';

const getPlace = () => getTimeZone() + getInterfaceLanguage();
const begunIn = getPlace();

/**
 * Phones leave an open app in the time zone and the language that it has begun in. In others it begins anew, unless something
 * would be lost by that; what was `opened` opens then. Answers whether it does.
 */
export function restartAbroad(opened: Opened = {}) {
  if (getPlace() === begunIn || hasUnfinished()) return false;
  // Where that fails the app goes on as it is.
  restart(opened).catch(addUnfinished);
  return true;
}
