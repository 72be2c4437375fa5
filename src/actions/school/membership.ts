import { untilGivenUp } from '@/api/client';
import * as api from '@/api/organisation';
import type { SchoolProfile } from '@/api/organisation';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import type { Thunk } from '@/store';
import { isIncompleteProfileAccount, isVMXTeacher } from '@/store/selectors';
import { confirm } from '@/utils/confirm';
import { open, replace } from '@/utils/navigation';
import { alert } from '@/utils/platform/alert';
import { askToCompleteProfile } from '@/actions/account/askToCompleteProfile';
import { orNull, request, unlessGone } from '@/actions/request';
import { bringSchoolProfile, getSchoolProfile, keepSchool } from './profile';

/** Whatever became of it, the school shows how things stand. `show` brings that once it is done. */
const change = (
  orgId: number,
  work: Thunk<Promise<unknown>>,
  show: (school: { orgId: number }) => Thunk<Promise<unknown>> = getSchoolProfile,
) =>
  request(messages.somethingWrong, async dispatch => {
    await dispatch(work).catch(async failure => {
      await untilGivenUp(dispatch(getSchoolProfile({ orgId }))).catch(orNull);
      throw failure;
    });
    await untilGivenUp(dispatch(show({ orgId })));
  });

/** Only the profile tells whether one was let in at once. Without it the person hears so, and can ask again. */
const joinSchoolOrg = ({ id: organisationId }: SchoolProfile) =>
  change(organisationId, () => api.joinSchool({ organisationId }), bringSchoolProfile);

/** Leaves a school, or takes back what it was asked: the membership that shows, which is the first. The school may have ended it before. */
export const unjoinSchool = (school: SchoolProfile) =>
  change(school.id, async dispatch => {
    const [membership, ...others] = school.organisation_memberships ?? [];
    if (!membership) return;
    await api
      .deleteMembership({ organisationId: school.id, organisationMembershipId: membership.id })
      .catch(unlessGone);
    dispatch(keepSchool({ ...school, organisation_memberships: others }));
  });

/** Teachers hear of the commission first, and belong to one school at a time. */
export const joinSchool =
  (school: SchoolProfile): Thunk =>
  (dispatch, getState) => {
    const state = getState();
    const { otherGroupMembership, profitPercentage } = school;
    const other = otherGroupMembership?.at(0);
    const join = () => dispatch(joinSchoolOrg(school));
    if (isIncompleteProfileAccount(state))
      return askToCompleteProfile(labels.hint, messages.completeProfileBeforeJoiningOrg, () =>
        open('schoolProfilePreviewScreen', { orgId: school.id }),
      );
    if (!isVMXTeacher(state)) return void join();
    if (!other)
      return confirm(labels.joinSchool, fillIn(messages.comNotice, profitPercentage), join, { no: labels.cancel });
    alert(labels.joinSchool, fillIn(messages.joinOneSchoolAtATime, other.organisation_name), [
      { text: labels.ok, style: 'cancel' },
      { text: labels.viewSchool, onPress: () => replace('schoolProfilePreviewScreen', { orgId: other.oid }) },
    ]);
  };

export const leaveSchool =
  (school: SchoolProfile): Thunk =>
  dispatch =>
    confirm(labels.leaveSchool, messages.areYouSureWantToLeave, () => dispatch(unjoinSchool(school)), {
      isDestructive: true,
    });
