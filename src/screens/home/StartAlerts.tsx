import { useEffect, useEffectEvent, useState } from 'react';
import { giveUp } from '@/api/client';
import { launchWaiting } from '@/actions/start/launcher';
import { updateUserProfileIndividualItems } from '@/actions/account/user';
import { lacksCertificate } from '@/actions/people/certificates';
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

/** Opens what waited for the home. If nothing did, asks for what the account lacks: first the mobile number, then one thing more, and teachers for their rate. */
export function StartAlerts({ isNewLaunch, onUploadCertificate }: StartAlertsProps) {
  const dispatch = useAppDispatch();
  const { mobile, noPassword, referenceRate } = useAppSelector(state => state.user.user);
  const isTeacher = useAppSelector(isVMXTeacher);
  const isIncomplete = useAppSelector(isIncompleteProfileAccount);
  const mustHaveMobile = useAppSelector(state => getSetting(state, 'isForceMobileSetup'));
  const [isAskingForMobile, setAskingForMobile] = useState(false);

  const askForMore = async () => {
    const isProofMissing = await dispatch(lacksCertificate());
    if (!isInFront()) return;
    const { cancel, later, hint, upgradeAccount } = labels;
    const questions: Question[] = [];
    if (isProofMissing) questions.push([hint, messages.uploadCertToTeach, cancel, onUploadCertificate]);
    else if (isIncomplete && isNewLaunch)
      questions.push([
        upgradeAccount,
        messages.profileIsIncompleteCompleteNow,
        later,
        () => open('accountUpgradeChooseRoleScreen'),
      ]);
    else if (!isIncomplete && noPassword)
      questions.push(['', messages.passwordSetup, later, () => open('changePasswordScreen')]);
    if (isTeacher && referenceRate === 0)
      questions.push([
        '',
        messages.setUpReferenceRate,
        cancel,
        () => open('editReferenceRateScreen', { referenceRate }),
      ]);
    askInTurn(questions);
  };

  const ask = useEffectEvent(() => {
    if (!mobile && mustHaveMobile) setAskingForMobile(true);
    else void askForMore();
  });
  useEffect(() => {
    if (dispatch(launchWaiting())) return;
    let isHere = true;
    // The home appears first.
    const appear = async () => {
      await splashTime();
      await delay(500);
      if (isHere && isInFront()) ask();
    };
    void appear();
    return () => {
      isHere = false;
    };
  }, [dispatch]);

  const skipMobile = () => {
    giveUp();
    setAskingForMobile(false);
    void askForMore();
  };
  const saveMobile = async (text: string) => {
    const end = await dispatch(updateUserProfileIndividualItems({ mobile: text.trim() }));
    // Without a connection the number stays, to be sent again.
    if (!end) return;
    setAskingForMobile(false);
    alert(end.title, end.content, [{ text: labels.ok, onPress: () => void askForMore() }]);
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

/** Whoever has gone on to another scene meanwhile is asked the next time. */
const isInFront = () => (currentScene() ?? 'landingScreen') === 'landingScreen';

/** What a no is called, and where a yes leads: a question that leads nowhere isn't asked. */
type Question = [title: string, text: string, no: string, onYes?: () => void];

/** A no brings the next question, a yes ends them. */
function askInTurn([question, ...others]: Question[]) {
  if (!question) return;
  const [title, text, no, onYes] = question;
  const goOn = () => askInTurn(others);
  if (onYes) confirm(title, text, onYes, { yes: labels.yes, no, onNo: goOn });
  else goOn();
}
