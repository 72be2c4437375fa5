import { adminLoginAs } from '@/api/auth';
import { searchUserByName, type FoundUser } from '@/api/profile';
import type { Page } from '@/api/page';
import { labels } from '@/i18n/labels';
import { loader } from '@/actions/request';
import { changeAccount } from './session';

const search = loader();

/** Finds accounts by a part of their name. `keep` gets the answer to the latest search only. */
export const searchAllByName = (
  { name, page }: { name: string; page: number },
  keep: (users: Page<FoundUser>) => void,
) =>
  search(
    () => searchUserByName({ name, page }),
    ({ users }) => keep(users),
  );

/** Ends the staff session and goes on as the account `uid`. */
export const loginAs = ({ uid }: { uid: number }) =>
  changeAccount(device => adminLoginAs({ uid, ...device }), [labels.failedToGetAuthentication]);
