import { form, platform, returns } from './endpoint';

/** Saves one setting of the teacher's profile. */
export const updateTeacherSettings = platform.post(
  'profile-settings',
  ({ settingKey, settingValue }: { settingKey: 'referral_enabled'; settingValue: boolean }) =>
    form({ key: settingKey, value: settingValue }),
  returns<{ referral_enabled: boolean }>,
);
