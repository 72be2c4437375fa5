import { getInterfaceLanguage, getTimeZone } from '@/utils/platform/locale';
import { restart } from '@/utils/platform/restart';
import { hasUnfinished } from '@/utils/unfinished';

const getPlace = () => getTimeZone() + getInterfaceLanguage();
const begunIn = getPlace();

/**
 * Phones leave an open app in the time zone and the language that it has begun in. In others it begins anew, unless something
 * would be lost by that.
 */
export function restartAbroad() {
  if (getPlace() !== begunIn && !hasUnfinished()) void restart();
}
