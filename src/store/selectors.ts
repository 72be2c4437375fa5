import type { State } from '@/store';
import { Environment } from '@/api/environment';
import type { AppSettings } from '@/api/startUp';
import { STRING } from '@/constants/values';
import { encrypted } from '@/utils/network/encrypted';
import { getFullname } from '@/utils/people/names';
import { appVersion } from '@/utils/platform/device';
import { getTimeZone } from '@/utils/platform/locale';
import { getAppLocaleCodeForApi, isChinaOrNearbyTimezone } from '@/utils/place/region';
import { holdsRole } from '@/utils/people/roles';
import { getVideoHash as hashVideo } from '@/utils/media/videos';

const { ADMIN, LUMARIS_ADMIN, STUDENT, SUPPORT, TEACHER } = STRING.ROLE;

export const isVMXTeacher = ({ user }: State) => holdsRole(user.user.vmxRole, TEACHER);
export const isVMXStudent = ({ user }: State) => holdsRole(user.user.vmxRole, STUDENT);
export const isVMXAdmin = ({ user }: State) => holdsRole(user.user.vmxRole, ADMIN);
export const isVMXSupport = ({ user }: State) => holdsRole(user.user.vmxRole, SUPPORT);
export const isVMXAdminOrSupport = (state: State) => isVMXAdmin(state) || isVMXSupport(state);

/** Whether the role is an administrator's by its whole name. */
export const isActualAdmin = ({ user }: State) =>
  [user.user.vmxRole].flat().some(role => role === ADMIN || role === LUMARIS_ADMIN);

export const getUserId = ({ user }: State) => user.user.id;
/** By this id the platform knows the user's public profile. */
export const getLumarisProfileId = ({ user }: State) => user.user.lumarisProfileId;
export const isOwnUser = (state: State, userId?: number | null) => getUserId(state) === userId;

/** Whether the account came from a quick registration and is neither a student's nor a teacher's yet. */
export const isIncompleteProfileAccount = ({ user }: State) => user.user.basic === 1;

export const getMyFullName = ({ user }: State) => getFullname(user.user.firstName, user.user.lastName);

/** The fingerprint of a video of the signed-in user. */
export const getVideoHash = ({ user }: State, filePath: string) => hashVideo(filePath, user.user);

/** Where the phone is, as far as the server knows. */
export const getPhysicalCountry = ({ common }: State) => common.physicalCountryCode;
export const isUserInChina = (state: State) => getPhysicalCountry(state) === 'CN';

/** Whether the user reads what is written for China. */
export const isCN = ({ user }: State) =>
  !!user.user.lastLoginCountry?.includes('CN') || getAppLocaleCodeForApi() === 'zh_CN';

/** Whether requests go to the servers in China. Where the country isn't known, the time zone tells. */
export function shouldUserConnectToCNServer(state: State) {
  if (appVersion.includes('-cn')) return true;
  const { physicalCountryCode, isRefreshCountryFail } = state.common;
  return physicalCountryCode && !isRefreshCountryFail ? isUserInChina(state) : isChinaOrNearbyTimezone(getTimeZone());
}

/** Where chats take place: as the app was built until the server has named it. */
export const getChatServerUrl = (state: State) =>
  encrypted(
    state.common.chatServerUrl || Environment.chatServerUrl[shouldUserConnectToCNServer(state) ? 'cn' : 'global'],
  );

/** The platform's web site, with its closing slash. */
export const getLumarisWebUrl = ({ common }: State) => common.lumarisUrl.replace(/api\//gi, '');

/** How often a lesson can take place. */
export const getRecurringDaysInWeek = ({ common }: State) => common.recurringDaysInWeek;

export const getSetting = ({ common }: State, key: keyof AppSettings) => !!common.appSettings?.[key];

/** Whether the link leads to a site whose videos are accepted. */
export const isValidVideoUrl = ({ common }: State, text: string) => new RegExp(common.validVideoRegex).test(text);

/** Whether the link leads to a video that was uploaded to the exam board. */
export const isUploadedVideoLink = ({ common }: State, text: string) => new RegExp(common.vmxVideoRegex).test(text);
