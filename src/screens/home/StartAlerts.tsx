import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useIsFocused } from '@react-navigation/native';
import { giveUp } from '@/api/client';
import { launchWaiting } from '@/actions/start/launcher';
import { updateUserProfileIndividualItems } from '@/actions/account/user';
import { InputDialogModal } from './InputDialogModal';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { useAppDispatch, useAppSelector } from '@/store';
import { getSetting, isIncompleteProfileAccount, isVMXTeacher } from '@/store/selectors';
import { confirm } from '@/utils/confirm';
import { currentScene, open } from '@/utils/navigation';
import { alert } from '@/utils/platform/alert';
import { splashTime } from '@/utils/splashTime';
import { delay } from '@/utils/time/durations';

type StartAlertsProps = {
  /** The user has just signed in or started the app. */
  isNewLaunch: boolean;
  onUploadCertificate: () => void;
};

/** Opens what waited for the home, or asks for what the account lacks: the mobile number, then one thing more. Teachers are asked for their rate in any case. */
export function StartAlerts({ isNewLaunch, onUploadCertificate }: StartAlertsProps) {
  const dispatch = useAppDispatch();
  const { mobile, noPassword, referenceRate, profileStatusId } = useAppSelector(state => state.user.user);
  const isTeacher = useAppSelector(isVMXTeacher);
  const isIncomplete = useAppSelector(isIncompleteProfileAccount);
  const mustHaveMobile = useAppSelector(state => getSetting(state, 'isForceMobileSetup'));
  const isFocused = useIsFocused();
  const [isAskingForMobile, setAskingForMobile] = useState(false);
  const hasLanded = useRef(false);
  const left = useRef<('mobile' | 'more' | 'rate')[]>(['mobile', 'more', 'rate']);

  const askNext = () => {
    // Whoever has gone on to another scene is asked when back.
    const question = isInFront() && left.current.shift();
    if (!question) return;
    const { cancel, later, hint, upgradeAccount } = labels;
    /** A no brings the next question, a yes leads away from them. */
    const offer = (title: string, text: string, no: string, onYes: () => void) =>
      confirm(title, text, onYes, { yes: labels.yes, no, onNo: askNext });
    if (question === 'mobile' && !mobile && mustHaveMobile) setAskingForMobile(true);
    else if (question === 'more' && isTeacher && Number(profileStatusId) !== 1)
      offer(hint, messages.uploadCertToTeach, cancel, onUploadCertificate);
    else if (question === 'more' && isIncomplete && isNewLaunch)
      offer(upgradeAccount, messages.profileIsIncompleteCompleteNow, later, () =>
        open('accountUpgradeChooseRoleScreen'),
      );
    else if (question === 'more' && !isIncomplete && noPassword)
      offer('', messages.passwordSetup, later, () => open('changePasswordScreen'));
    else if (question === 'rate' && isTeacher && referenceRate === 0)
      offer('', messages.setUpReferenceRate, cancel, () => open('editReferenceRateScreen', { referenceRate }));
    else askNext();
  };

  const ask = useEffectEvent(askNext);
  useEffect(() => {
    if (!isFocused) return;
    const isLedOn = !hasLanded.current && dispatch(launchWaiting());
    hasLanded.current = true;
    if (isLedOn) {
      left.current = ['rate'];
      return;
    }
    let isHere = true;
    // The home appears first.
    const appear = async () => {
      await splashTime();
      await delay(500);
      if (isHere) ask();
    };
    void appear();
    return () => {
      isHere = false;
    };
  }, [dispatch, isFocused]);

  const skipMobile = () => {
    giveUp();
    setAskingForMobile(false);
    left.current = ['rate'];
    askNext();
  };
  const saveMobile = async (text: string) => {
    const end = await dispatch(updateUserProfileIndividualItems({ mobile: text.trim() }));
    // Without a connection the number stays, to be sent again.
    if (!end) return;
    setAskingForMobile(false);
    alert(end.title, end.content, [{ text: labels.ok, onPress: askNext }]);
  };
  return (
    <InputDialogModal
      isVisible={isAskingForMobile}
      isLocked
      title={labels.enterMobileNo}
      message={messages.pleaseEnterValidMobileNumber}
      keyboardType="phone-pad"
      maxLength={20}
      isValid={text => text.length >= 7}
      onSubmit={saveMobile}
      onClose={skipMobile}
    />
  );
}

const isInFront = () => (currentScene() ?? 'landingScreen') === 'landingScreen';
