import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIsFocused } from '@react-navigation/native';
import { deleteOrganisation } from '@/actions/school/profile';
import { HeaderButton } from '@/components/screen/Header';
import { Screen } from '@/components/screen/Screen';
import { OptionSheet } from '@/components/window/OptionSheet';
import type { Opening } from '@/components/window/useOpening';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { useAppDispatch } from '@/store';
import { confirm } from '@/utils/confirm';
import { back, open, type SceneProps } from '@/utils/navigation';
import { SchoolStatusBlocker } from '../founding/SchoolStatusBlocker';
import { SchoolPage } from './SchoolPage';
import { useSchool } from './useSchool';

const APPROVED = 1;

/** A school's profile for its administrator, who leads the school from here. */
export function SchoolAdminProfileScreen({ route: { params } }: SceneProps<'schoolAdminProfileScreen'>) {
  const { orgId } = params;
  const dispatch = useAppDispatch();
  const school = useSchool(orgId);
  const status = school?.profileStatusId ?? APPROVED;
  const isApproved = Boolean(school) && status === APPROVED;
  const isBlocked = status !== APPROVED;
  const menu = useRef<Opening>(null);
  const ways = [
    {
      key: 'pending',
      label: labels.pendingJoinRequest,
      onSelect: () => open('schoolPendingMembershipListScreen', { organisationId: orgId }),
    },
    {
      key: 'blacklisted',
      label: labels.blacklistedProfiles,
      onSelect: () => open('schoolBlacklistedMembershipListScreen', { organisationId: orgId }),
    },
    { key: 'fees', label: labels.feeCategory, onSelect: () => open('schoolFeeCategoryListScreen', { orgId }) },
  ];

  // It is settled as the school opens, and not when the last category has been deleted.
  const isSettled = useRef(false);
  const isReady = useIsFocused() && isApproved;
  const settle = useEffectEvent(() => {
    if (isSettled.current) return;
    isSettled.current = true;
    const create = () => open('schoolFeeCategoryListScreen', { orgId });
    if (school!.orgFeeCategoryCount < 1)
      confirm(labels.feeCategory, messages.wouldYouWantCreateFeeCategory, create, {
        yes: labels.createFeeCategory,
      });
  });
  useEffect(() => {
    if (isReady) settle();
  }, [isReady]);

  return (
    <View style={styles.fill}>
      {/* Screen readers would reach what is covered. */}
      <View aria-hidden={isBlocked} style={styles.fill}>
        <Screen
          title={labels.schoolProfile}
          canScroll={false}
          right={
            isApproved ? (
              <HeaderButton icon="group" title={labels.more} onPress={() => menu.current?.open()} canRepeat />
            ) : null
          }
        >
          <SchoolPage isAdmin orgId={orgId} school={school} />
          <OptionSheet ref={menu} options={ways} onSelect={({ onSelect }) => onSelect()} />
        </Screen>
      </View>
      <SchoolStatusBlocker
        isVisible={isBlocked}
        organisationStatusId={status}
        onPress={back}
        onDeleteSchoolPress={() =>
          confirm(
            labels.deleteApplication,
            messages.areYouSureYouWantToDeleteThis,
            () => void dispatch(deleteOrganisation({ organisationId: orgId })),
            { isDestructive: true },
          )
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
