import type { Thunk } from '@/store';
import { isVMXTeacher } from '@/store/selectors';
import { open } from '@/utils/navigation';
import { formatName } from '@/utils/people/names';

/** The code by which others find the signed-in user's profile. */
export const launchMyQrCodeScreen =
  (show = open): Thunk =>
  (_, getState) => {
    const { firstName, lastName, avatarUrl, userLevel, city, state, country, qualification, averageRating, pidHashed } =
      getState().user.user;
    show('qrCodeScreen', {
      basicInfo: {
        avatarUrl,
        userName: formatName(firstName, lastName),
        level: userLevel?.level,
        city,
        state,
        country,
        qualification,
        averageRating: Number(averageRating) || 0,
      },
      [isVMXTeacher(getState()) ? 'tidHashed' : 'lidHashed']: pidHashed,
    });
  };
