import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { launchWaiting } from '@/actions/start/launcher';
import { loginBackPreviousUser } from '@/actions/account/session';
import { Badge } from '@/components/basics/Badge';
import { HomeDrawer } from '@/components/home/HomeDrawer';
import { Icon, type IconName } from '@/components/basics/Icon';
import { Screen } from '@/components/screen/Screen';
import { SolidItemContainer } from '@/components/list/SolidItemContainer';
import { StaffHeader } from './StaffHeader';
import { Text } from '@/components/basics/Text';
import { TouchableOpacityDebounce } from '@/components/basics/TouchableOpacityDebounce';
import { useBell } from '@/components/home/useBell';
import { useHasNewMessage } from '@/components/home/useHasNewMessage';
import type { Opening } from '@/components/window/useOpening';
import { COLOR } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { Logo } from '@/img/Logo';
import { useAppDispatch, useAppSelector } from '@/store';
import { isVMXSupport } from '@/store/selectors';
import { open } from '@/utils/navigation';

/** Where administrators and support people are at home. */
export function StaffLandingScreen() {
  const dispatch = useAppDispatch();
  const isSupport = useAppSelector(isVMXSupport);
  const bell = useBell();
  const hasNewMessage = useHasNewMessage();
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
      <Tile icon="search" label={labels.search} onPress={() => open('loginAsScreen')} />
      <Tile
        icon="forum"
        label={labels.chat}
        badge={hasNewMessage && labels.newMsg}
        onPress={() => open('chatListScreen', { isLoggedInAsAdmin: true })}
      />
      <HomeDrawer
        ref={drawer}
        logo={<Logo size={44} withName="beside" color={COLOR.WHITE} />}
        color={COLOR.LUMARIS_RED}
      />
    </Screen>
  );
}

type TileProps = { icon: IconName; label: string; badge?: string | false; onPress: () => void };

function Tile({ icon, label, badge, onPress }: TileProps) {
  return (
    <TouchableOpacityDebounce onPress={onPress}>
      <SolidItemContainer style={styles.tile}>
        <Icon name={icon} size={60} color={COLOR.QUIET_TEXT} />
        <Text kind="strong">{label}</Text>
        {badge ? <Badge text={badge} color={COLOR.BLUE} /> : null}
      </SolidItemContainer>
    </TouchableOpacityDebounce>
  );
}

const styles = StyleSheet.create({ tile: { minHeight: 200, alignItems: 'center', justifyContent: 'center' } });
