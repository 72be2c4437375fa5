import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { askToCompleteProfile } from '@/actions/account/askToCompleteProfile';
import { launchMyQrCodeScreen } from '@/actions/people/qrCode';
import { COLOR, space, TOUCH_SIZE } from '@/constants/theme';
import { WIZARD_TYPE } from '@/constants/values';
import { labels } from '@/i18n/labels';
import { useAppDispatch, useAppSelector } from '@/store';
import { isIncompleteProfileAccount, isVMXAdmin, isVMXSupport, isVMXTeacher } from '@/store/selectors';
import { open } from '@/utils/navigation';
import { StatusBar } from '@/utils/platform/StatusBar';
import { HeaderButton } from '@/components/screen/Header';
import { Icon } from '@/components/basics/Icon';
import { Popover } from '@/components/window/Popover';
import { Ringing } from '@/components/basics/Ringing';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';

type HomeHeaderProps = {
  onMenu: () => void;
  onNotifications: () => void;
  /** The bell rings. */
  hasNewNotification?: boolean;
  /** For users who are administrators or support staff too. */
  onLoginAsAdmin: () => void;
  onLoginAsSupport: () => void;
};

/** The bar over the pages of a student's or teacher's home. */
export function HomeHeader({
  onMenu,
  onNotifications,
  hasNewNotification = false,
  onLoginAsAdmin,
  onLoginAsSupport,
}: HomeHeaderProps) {
  const { top, left, right } = useSafeAreaInsets();
  const isAdmin = useAppSelector(isVMXAdmin);
  const isSupport = useAppSelector(isVMXSupport);
  const bell = (
    <HeaderButton
      icon="notifications"
      title={labels.notifications}
      hasDot={hasNewNotification}
      onPress={onNotifications}
      canRepeat
    />
  );

  return (
    <View style={[styles.container, { paddingTop: top, paddingLeft: left, paddingRight: right }]}>
      <StatusBar barStyle="dark-content" />
      <View style={styles.bar}>
        <HeaderButton icon="menu" title={labels.menu} onPress={onMenu} canRepeat />
        <View style={styles.middle}>
          <SearchPill />
        </View>
        {hasNewNotification ? <Ringing>{bell}</Ringing> : bell}
        <ShareMenu />
        {isAdmin ? (
          <HeaderButton icon="admin-panel-settings" title={labels.loginAsAdmin} onPress={onLoginAsAdmin} canRepeat />
        ) : null}
        {isSupport && !isAdmin ? (
          <HeaderButton icon="headset-mic" title={labels.loginAsSupport} onPress={onLoginAsSupport} canRepeat />
        ) : null}
      </View>
    </View>
  );
}

/** Teachers look for students, everybody else for a teacher. */
function SearchPill() {
  const isTeacher = useAppSelector(isVMXTeacher);
  const search = () =>
    isTeacher
      ? open('searchStudentScreen', { shouldPromptAddRelation: true })
      : open('wizardResultScreen', { searchType: WIZARD_TYPE.BY_NAME, q: '' });
  return (
    <Touchable onPress={search} style={styles.pill}>
      <View style={styles.line}>
        <Icon name="search" size={20} color={COLOR.QUIET_TEXT} />
        <View style={styles.text}>
          <Text kind="note" maxFontSizeMultiplier={1.4}>
            {isTeacher ? labels.searchStudent : labels.searchTeacher}
          </Text>
        </View>
      </View>
    </Touchable>
  );
}

/** The user's own code, and reading those of others. */
function ShareMenu() {
  const dispatch = useAppDispatch();
  const isTeacher = useAppSelector(isVMXTeacher);
  const isIncomplete = useAppSelector(isIncompleteProfileAccount);
  const addSomeone = isTeacher ? labels.addStudent : labels.addTeacher;

  const share = () => (isIncomplete ? askToCompleteProfile() : dispatch(launchMyQrCodeScreen()));
  const add = () =>
    open('qrCodeScannerScreen', {
      onlyFindRole: isTeacher ? 'learner' : 'teacher',
      headerLabel: addSomeone,
      shouldPromptAddRelation: true,
    });
  const options = [
    {
      key: 'share',
      icon: 'share',
      label: labels.shareMyProfile,
      onSelect: share,
    },
    {
      key: 'scan',
      icon: 'qr-code-scanner',
      label: labels.scan,
      onSelect: () => open('qrCodeScannerScreen'),
    },
    { key: 'add', icon: 'person-add', label: addSomeone, onSelect: add },
  ] as const;
  return (
    <Popover
      label={labels.share}
      trigger={<Icon name="share" />}
      options={options}
      onSelect={({ onSelect }) => onSelect()}
      width={220}
    />
  );
}

const styles = StyleSheet.create({
  container: { backgroundColor: COLOR.WHITE },
  bar: { flexDirection: 'row', alignItems: 'center', minHeight: 60, paddingHorizontal: space.xs },
  middle: { flex: 1 },
  pill: { minHeight: TOUCH_SIZE, justifyContent: 'center' },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingVertical: space.xs,
    borderBottomWidth: 1,
    borderColor: COLOR.LIGHT_BLACK,
  },
  text: { flex: 1 },
});
