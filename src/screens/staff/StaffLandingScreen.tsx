import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { launchWaiting } from '@/actions/launcher';
import { loginBackPreviousUser } from '@/actions/session';
import { HomeDrawer } from '@/components/HomeDrawer';
import { Icon, type IconName } from '@/components/Icon';
import { Screen } from '@/components/Screen';
import { SolidItemContainer } from '@/components/SolidItemContainer';
import { StaffHeader } from '@/components/StaffHeader';
import { Text } from '@/components/Text';
import { TouchableOpacityDebounce } from '@/components/TouchableOpacityDebounce';
import { useBell } from '@/components/useBell';
import type { Opening } from '@/components/useOpening';
import { COLOR } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { useAppDispatch, useAppSelector } from '@/store';
import { isVMXSupport } from '@/store/selectors';
import { wayTo } from '@/utils/navigation';

/** Where administrators and support people are at home. */
export function StaffLandingScreen() {
  const dispatch = useAppDispatch();
  const isSupport = useAppSelector(isVMXSupport);
  const bell = useBell();
  const drawer = useRef<Opening>(null);
  useEffect(() => {
    dispatch(launchWaiting());
  }, [dispatch]);

  return (
    <Screen
      header={
        <StaffHeader
          {...bell}
          role={isSupport ? 'support' : 'admin'}
          onMenu={() => drawer.current?.open()}
          onSwitchBack={() => dispatch(loginBackPreviousUser())}
        />
      }
    >
      <Tile icon="search" label={labels.search} color={COLOR.LUMARIS_RED} onPress={wayTo('loginAsScreen')} />
      <Tile
        icon="forum"
        label={labels.chat}
        color={COLOR.COBALT_BLUE}
        onPress={wayTo('chatListScreen', { isLoggedInAsAdmin: true })}
      />
      <HomeDrawer ref={drawer} isStaff />
    </Screen>
  );
}

function Tile({ icon, label, color, onPress }: { icon: IconName; label: string; color: string; onPress?: () => void }) {
  if (!onPress) return null;
  return (
    <TouchableOpacityDebounce onPress={onPress}>
      <SolidItemContainer style={styles.tile}>
        <Icon name={icon} size={60} color={color} />
        <Text kind="strong" style={{ color }}>
          {label}
        </Text>
      </SolidItemContainer>
    </TouchableOpacityDebounce>
  );
}

const styles = StyleSheet.create({ tile: { minHeight: 200, alignItems: 'center', justifyContent: 'center' } });
