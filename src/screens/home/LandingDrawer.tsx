import { useEffect, type Ref } from 'react';
import { launchHelpScreen } from '@/actions/help';
import { getManagingSchools, openManagedSchool } from '@/actions/school/managedSchools';
import { HomeDrawer } from '@/components/home/HomeDrawer';
import type { Opening } from '@/components/window/useOpening';
import { WIZARD_TYPE } from '@/constants/values';
import { labels } from '@/i18n/labels';
import { useAppDispatch, useAppSelector } from '@/store';
import { isVMXTeacher } from '@/store/selectors';
import { back, open } from '@/utils/navigation';

/** The drawer of a student's or teacher's home. Teachers reach their school from it. */
export function LandingDrawer({ ref }: { ref: Ref<Opening> }) {
  const dispatch = useAppDispatch();
  const isTeacher = useAppSelector(isVMXTeacher);
  const runsSchool = useAppSelector(state => state.organisation.managingSchools.length > 0);
  useEffect(() => {
    if (isTeacher) void dispatch(getManagingSchools());
  }, [dispatch, isTeacher]);

  const openSchool = () =>
    runsSchool ? dispatch(openManagedSchool()) : open('schoolIntroScreen', { onJoinSchoolPress: joinSchool });
  return (
    <HomeDrawer
      ref={ref}
      rows={[
        ...(isTeacher ? [{ icon: 'school', label: labels.schoolOrg, onPress: openSchool } as const] : []),
        {
          icon: 'group',
          label: labels.myReferralCode,
          onPress: () => open('myReferralCodeScreen'),
        },
        {
          icon: 'library-music',
          label: labels.resources,
          onPress: () => open('resourceScreen'),
        },
        {
          icon: 'settings',
          label: labels.settings,
          onPress: () => open('settingScreen'),
        },
        { icon: 'help', label: labels.help, onPress: launchHelpScreen },
      ]}
    />
  );
}

/** Leaves the introduction to schools for the search among them. */
function joinSchool() {
  back();
  open('wizardResultScreen', { searchType: WIZARD_TYPE.BY_NAME, q: '', isSearchSchoolOnly: true });
}
