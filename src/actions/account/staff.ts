import { adminLoginAs } from '@/api/auth';
import { searchUserByName } from '@/api/profile';
import { labels } from '@/i18n/labels';
import { changeAccount } from './session';

/** Finds accounts by a part of their name. */
export const searchAllByName = async (search: { name: string; page: number }) => (await searchUserByName(search)).users;

/** Ends the staff session and goes on as the account `uid`. */
export const loginAs = ({ uid }: { uid: number }) =>
  changeAccount(device => adminLoginAs({ uid, ...device }), [labels.failedToGetAuthentication]);
