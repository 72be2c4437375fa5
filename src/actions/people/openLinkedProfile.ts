import { GivenUp, NoAnswer } from '@/api/failures';
import { unhashSchoolId } from '@/api/organisation';
import { messages } from '@/i18n/messages';
import type { Thunk } from '@/store';
import type { LinkedProfile } from '@/utils/links';
import { canOpen, open } from '@/utils/navigation';
import { request } from '@/actions/request';

/** The id of the school that a link names by a hash. */
export async function unhashOid({ oidHashed }: { oidHashed: string }, join = false) {
  const { oid, schoolProfile } = await unhashSchoolId({ oidHashed, join });
  return oid ?? schoolProfile?.id;
}

type Way = {
  /** Offers to add the person once the profile has loaded. */
  shouldPromptAddRelation?: boolean;
  /** Invites to the school. */
  join?: boolean;
  /** `replace` shows the profile in place of the current scene. */
  show?: typeof open;
  /** The person has read that there is nothing to show. */
  onFail?: () => void;
  /** No answer has come, though the person didn't give it up. */
  onLost?: () => void;
};

/** Shows the profile that a link or a scanned code leads to. */
export const openLinkedProfile =
  (profile: LinkedProfile, { shouldPromptAddRelation, join, show = open, onFail, onLost }: Way = {}): Thunk<unknown> =>
  dispatch => {
    if (profile.role !== 'school') return show('profilePreviewScreen', { ...profile.keys, shouldPromptAddRelation });
    return dispatch(
      request(
        messages.unableToLoadContent,
        async () => {
          // Asking for the school may also invite to it, so it must be possible to see it.
          const find = () =>
            unhashOid(profile, join).catch(failure => {
              if (failure instanceof NoAnswer && !(failure instanceof GivenUp)) onLost?.();
              throw failure;
            });
          const oid = canOpen('schoolProfilePreviewScreen') && (await find());
          if (!oid) throw new Error('There is no school to show.');
          show('schoolProfilePreviewScreen', { orgId: oid });
        },
        { onFail },
      ),
    );
  };
