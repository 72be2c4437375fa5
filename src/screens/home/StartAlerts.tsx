import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { giveUp } from '@/api/client';
import { launchWaiting } from '@/actions/start/launcher';
import { updateUserProfileIndividualItems } from '@/actions/account/user';
import { useIsInSight } from '@/components/screen/useIsInSight';
import { InputDialogModal } from './InputDialogModal';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { useAppDispatch, useAppSelector } from '@/store';
import { getSetting, isIncompleteProfileAccount, isVMXTeacher } from '@/store/selectors';
import { confirm } from '@/utils/confirm';
import { open } from '@/utils/navigation';
import { useHasWindow } from '@/utils/openWindows';
import { alert } from '@/utils/platform/alert';
import { splashTime } from '@/utils/splashTime';
import { delay } from '@/utils/time/durations';

type StartAlertsProps = {
  /** The user has just signed in or started the app. */
  isNewLaunch: boolean;
  /** The user attends to the profile and isn't asked meanwhile. */
  isAtProfile: boolean;
  onUploadCertificate: () => void;
};

type Subject = 'mobile' | 'account' | 'rate';

const offer = (title: string, text: string, no: string, onYes: () => void) => () =>
  confirm(title, text, onYes, { yes: labels.yes, no });

/** Opens what waited for the home, and asks for what the account lacks: one thing at a time, while nothing lies over the home. */
export function StartAlerts({ isNewLaunch, isAtProfile, onUploadCertificate }: StartAlertsProps) {
  const dispatch = useAppDispatch();
  const { mobile, noPassword, referenceRate, profileStatusId } = useAppSelector(state => state.user.user);
  const isTeacher = useAppSelector(isVMXTeacher);
  const isIncomplete = useAppSelector(isIncompleteProfileAccount);
  const mustHaveMobile = useAppSelector(state => getSetting(state, 'isForceMobileSetup'));
  const [isAskingForMobile, setAskingForMobile] = useState(false);

  /** Of each subject the first question that applies is asked, once. */
  const questions: { subject: Subject; applies: boolean; ask: () => void }[] = [
    { subject: 'mobile', applies: !mobile && mustHaveMobile, ask: () => setAskingForMobile(true) },
    {
      subject: 'account',
      applies: isTeacher && profileStatusId !== 1,
      ask: offer(labels.hint, messages.uploadCertToTeach, labels.cancel, onUploadCertificate),
    },
    {
      subject: 'account',
      applies: isIncomplete && isNewLaunch,
      ask: offer(labels.upgradeAccount, messages.profileIsIncompleteCompleteNow, labels.later, () =>
        open('accountUpgradeChooseRoleScreen'),
      ),
    },
    {
      subject: 'account',
      applies: !isIncomplete && Boolean(noPassword),
      ask: offer('', messages.passwordSetup, labels.later, () => open('changePasswordScreen')),
    },
    {
      subject: 'rate',
      applies: isTeacher && referenceRate === 0,
      ask: offer('', messages.setUpReferenceRate, labels.cancel, () =>
        open('editReferenceRateScreen', { referenceRate }),
      ),
    },
  ];
  const settled = useRef(new Set<Subject>());
  const askNext = useEffectEvent(() => {
    const next = questions.find(({ subject, applies }) => applies && !settled.current.has(subject));
    if (!next) return;
    settled.current.add(next.subject);
    next.ask();
  });
  /** Whoever is led elsewhere, or gives no number, is only asked for a rate. */
  const askForLess = () => settled.current.add('mobile').add('account');

  const openWaiting = useEffectEvent(() => {
    if (dispatch(launchWaiting())) askForLess();
  });
  useEffect(() => openWaiting(), []);

  const hasWindow = useHasWindow();
  const isWaiting = useAppSelector(state => state.common.loading);
  const canAsk = useIsInSight() && !isAtProfile && !hasWindow && !isWaiting;
  useEffect(() => {
    if (!canAsk) return;
    let isHere = true;
    // The home appears first.
    const appear = async () => {
      await splashTime();
      await delay(500);
      if (isHere) askNext();
    };
    void appear();
    return () => {
      isHere = false;
    };
  }, [canAsk]);

  const skipMobile = () => {
    giveUp();
    setAskingForMobile(false);
    askForLess();
  };
  const saveMobile = async (text: string) => {
    const end = await dispatch(updateUserProfileIndividualItems({ mobile: text.trim() }));
    // Without a connection the number stays, to be sent again.
    if (!end) return;
    setAskingForMobile(false);
    alert(end.title, end.content);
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
