import {
  approvePendingMember,
  blacklistPendingMember,
  declinePendingMember,
  getPendingMembers,
} from '@/actions/school/members';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import type { SceneProps } from '@/utils/navigation';
import { MembershipList } from './MembershipList';

/** Who would like to join a school. */
export const SchoolPendingMembershipListScreen = ({
  route: {
    params: { organisationId },
  },
}: SceneProps<'schoolPendingMembershipListScreen'>) => (
  <MembershipList
    title={labels.pendingJoinRequest}
    ask={() => getPendingMembers({ organisationId })}
    emptyText={messages.noPendingJoinRequestFound}
    choicesFor={({ id, profile_type, pid }, name) => {
      const membership = { organisationId, organisationMembershipId: id };
      // The id of another kind of profile must never shut out a student who has the same.
      const profile = { teach: { teachProfileId: pid }, learn: { learnProfileId: pid } }[profile_type];
      return [
        { key: 'approve', label: labels.approve, decision: approvePendingMember(membership) },
        {
          key: 'decline',
          label: labels.decline,
          question: messages.areYouSureYouWantToDeclineRequest,
          decision: declinePendingMember(membership),
        },
        { key: 'view', label: fillIn(labels.viewNameProfile, name) },
        {
          key: 'blacklist',
          label: fillIn(labels.blacklistName, name),
          question: messages.areYouSureYouWantToBlacklistRequest,
          decision: profile ? blacklistPendingMember({ organisationId, ...profile }) : async () => null,
        },
      ];
    }}
  />
);
