import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { updateGiftState } from '@/actions/room/gift';
import { Button } from '@/components/basics/Button';
import { GiftLayer } from '@/components/gift/GiftLayer';
import { GiftReceived } from '@/screens/lesson/GiftReceived';
import { Screen } from '@/components/screen/Screen';
import { labels } from '@/i18n/labels';
import { useAppDispatch } from '@/store';
import { signIn } from './signIn';

export function Gifts() {
  const dispatch = useAppDispatch();
  const [isMeet, setMeet] = useState(false);
  const [isReady, setReady] = useState(false);
  useEffect(() => {
    void signIn('teacher@example.com').then(() => setReady(true));
  }, []);
  const choose = (isInMeet: boolean) => {
    setMeet(isInMeet);
    dispatch(updateGiftState({ prop: 'giftSelectionModalVisible', value: true }));
  };
  return (
    <View style={{ flex: 1 }}>
      <Screen title={labels.gift}>
        <Button kind="outline" title="in a lesson" onPress={() => choose(false)} canRepeat />
        <Button kind="outline" title="in a meet" onPress={() => choose(true)} canRepeat />
        {isReady ? [70, 71, 999].map(id => <GiftReceived key={id} bookingSlotId={id} />) : null}
      </Screen>
      <GiftLayer meet={isMeet ? { meetId: 702, roomId: 'meet-702' } : undefined} />
    </View>
  );
}
