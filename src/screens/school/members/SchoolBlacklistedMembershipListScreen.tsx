import { getBlacklistedMembers, unblacklistProfile } from '@/actions/school/members';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import type { SceneProps } from '@/utils/navigation';
import { MembershipList } from './MembershipList';

/** Whom a school has shut out. */
export const SchoolBlacklistedMembershipListScreen = ({
  route: {
    params: { organisationId },
  },
}: SceneProps<'schoolBlacklistedMembershipListScreen'>) => (
  <MembershipList
    title={labels.blacklistedProfiles}
    ask={() => getBlacklistedMembers({ organisationId })}
    emptyText={messages.youHaveNotBlacklistedAnyone}
    choicesFor={({ id }, name) => [
      { key: 'view', label: fillIn(labels.viewNameProfile, name) },
      {
        key: 'remove',
        label: fillIn(labels.removeNameFromBlacklist, name),
        decision: unblacklistProfile({ organisationId, organisationMembershipId: id }),
      },
    ]}
  />
);
