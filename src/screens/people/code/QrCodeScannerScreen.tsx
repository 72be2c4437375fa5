import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { launchMyQrCodeScreen } from '@/actions/people/qrCode';
import { openLinkedProfile } from '@/actions/people/openLinkedProfile';
import { Button } from '@/components/basics/Button';
import { Screen } from '@/components/screen/Screen';
import { COLOR, radius, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import { useAppDispatch, useAppSelector } from '@/store';
import { isIncompleteProfileAccount, isVMXTeacher } from '@/store/selectors';
import { getDeepLinkComponents, getLinkedProfile } from '@/utils/links';
import { back, replace, wayBack, type SceneProps } from '@/utils/navigation';
import { leadToSettings } from '@/utils/leadToSettings';
import { alert } from '@/utils/platform/alert';
import { CodeReader } from '@/utils/platform/CodeReader';
import { hasCameraPermission } from '@/utils/platform/permissions';
import { vibrate } from '@/utils/platform/vibration';

/** A code that the camera hasn't reported for so many milliseconds has left its view. */
const OUT_OF_VIEW = 2000;

/** Reads the codes that other phones show, and opens whose they are. */
export function QrCodeScannerScreen({ route: { params } }: SceneProps<'qrCodeScannerScreen'>) {
  const { onlyFindRole, headerLabel = labels.scan, shouldPromptAddRelation, onQRCodeRead } = params;
  const dispatch = useAppDispatch();
  const { bottom } = useSafeAreaInsets();
  const [isPermitted, setPermitted] = useState(false);
  const isTeacher = useAppSelector(isVMXTeacher);
  // The window that tells of it lies over the camera.
  const isOffline = useAppSelector(state => state.common.isShowNetworkErrorModal);
  const hasCode = !useAppSelector(isIncompleteProfileAccount) && !onQRCodeRead;

  useEffect(() => {
    const leave = wayBack();
    void hasCameraPermission(messages.cameraQRPermission).then(isGiven => {
      if (isGiven) return setPermitted(true);
      leave();
      leadToSettings(labels.cameraPermission, messages.cameraQRPermission);
    });
  }, []);

  // The camera reports a code again and again while it is in view. One that couldn't be looked up is tried again after that.
  const last = useRef({ text: '', seenAt: 0, hasFailed: false });
  const read = (text: string) => {
    const { seenAt, hasFailed } = last.current;
    const isLast = text === last.current.text;
    const now = performance.now();
    if (isLast) last.current.seenAt = now;
    if (isOffline || (isLast && !(hasFailed && now - seenAt > OUT_OF_VIEW))) return;
    const profile = getLinkedProfile(getDeepLinkComponents(text));
    if (!profile && !onQRCodeRead) return;
    const code = { text, seenAt: now, hasFailed: false };
    last.current = code;
    vibrate(250);
    if (onQRCodeRead) {
      back();
      onQRCodeRead(text);
    } else if (profile && onlyFindRole && profile.role !== onlyFindRole) {
      const role = onlyFindRole === 'teacher' ? labels.teacher : labels.student;
      alert(labels.error, fillIn(messages.thisIsNotARoleProfile, role));
    } else if (profile) {
      const onFail = () => {
        code.hasFailed = true;
      };
      void dispatch(openLinkedProfile(profile, { shouldPromptAddRelation, join: !isTeacher, show: replace, onFail }));
    }
  };

  return (
    <Screen
      title={headerLabel}
      isTransparent
      color={COLOR.WHITE}
      isStatusBarHidden
      canScroll={false}
      style={styles.screen}
    >
      {isPermitted ? <CodeReader onRead={read} style={StyleSheet.absoluteFill} /> : null}
      <View pointerEvents="none" style={styles.middle}>
        <View style={styles.frame} />
      </View>
      {hasCode ? (
        <Button
          icon="qr-code"
          title={labels.myQRCode}
          color={COLOR.SHADE}
          onPress={() => dispatch(launchMyQrCodeScreen(replace))}
          style={[styles.mine, { marginBottom: bottom + space.l }]}
        />
      ) : null}
    </Screen>
  );
}

const styles = StyleSheet.create({
  screen: { alignItems: 'center', justifyContent: 'flex-end', backgroundColor: COLOR.BLACK },
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  frame: { width: 260, height: 260, borderWidth: 4, borderRadius: radius.l, borderColor: COLOR.WHITE, opacity: 0.5 },
  mine: { alignSelf: 'center' },
});
