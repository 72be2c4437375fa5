import { useEffect, useRef, useState } from 'react';
import { updateCommonStates } from '@/actions/common';
import { getMyReferralCode } from '@/api/referral';
import { Button } from '@/components/basics/Button';
import { NetworkTestingModal } from '@/screens/home/NetworkTestingModal';
import { ReferralCodeModal } from '@/screens/account/ReferralCodeModal';
import { Screen } from '@/components/screen/Screen';
import { ShareFlyerModal } from '@/screens/referral/ShareFlyerModal';
import { Text } from '@/components/basics/Text';
import type { Opening } from '@/components/window/useOpening';
import { labels } from '@/i18n/labels';
import { user } from '@/reducers/user';
import { useAppDispatch } from '@/store';
import { signIn } from './signIn';

export function Referrals() {
  const dispatch = useAppDispatch();
  const code = useRef<Opening>(null);
  const [used, setUsed] = useState('');
  const [isSharing, setSharing] = useState(false);
  const [isTesting, setTesting] = useState(false);
  useEffect(() => {
    void signIn();
  }, []);
  const share = async () => {
    const { referralCode } = await getMyReferralCode();
    dispatch(updateCommonStates({ prop: 'isWXInstalled', value: true }));
    dispatch(user.actions.setUserState({ prop: 'referralCode', value: referralCode }));
    setSharing(true);
  };
  return (
    <>
      <Screen title={labels.enterReferralCode}>
        <Text>{used}</Text>
        <Button kind="outline" title="enter a code" onPress={() => code.current?.open()} canRepeat />
        <Button kind="outline" title="flyers" onPress={share} canRepeat />
        <Button kind="outline" title="network test" onPress={() => setTesting(true)} canRepeat />
      </Screen>
      <ReferralCodeModal ref={code} code={used} onCodeConfirmed={confirmed => setUsed(confirmed.code)} />
      <ShareFlyerModal isVisible={isSharing} onClose={() => setSharing(false)} />
      <NetworkTestingModal isVisible={isTesting} onClose={() => setTesting(false)} />
    </>
  );
}
