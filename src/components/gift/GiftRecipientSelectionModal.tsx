import { useEffect, useState, type ReactElement } from 'react';
import { FlatList, StyleSheet, useWindowDimensions, View } from 'react-native';
import { askFor } from '@/actions/request';
import { getGiftRecipientList, sendMeetGifts } from '@/actions/room/gift';
import type { Gift, GiftRecipient } from '@/api/gift';
import { COLOR, pictureSize, radius } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { useAppDispatch, useAppSelector } from '@/store';
import { formatName } from '@/utils/people/names';
import { Avatar } from '@/components/people/Avatar';
import { Button } from '@/components/basics/Button';
import { GiftGrid } from './GiftGrid';
import { GiftSheet } from './GiftSheet';
import { HeaderButton } from '@/components/screen/Header';
import { Icon } from '@/components/basics/Icon';
import { ListRow } from '@/components/list/ListRow';
import { LoadingShapes } from '@/components/screen/LoadingShapes';
import { Notice } from '@/components/screen/Notice';
import { SheetHeader } from '@/components/window/SheetHeader';

export type MeetCall = { meetId: number; roomId: string };

/** Gives a gift to one person of a meet, or to all of them. */
export const GiftRecipientSelectionModal = (call: MeetCall) => (
  <GiftSheet>{close => <Steps {...call} close={close} />}</GiftSheet>
);

/** First the gift, then who gets it. The second step is left out when there is but one person. */
function Steps({ meetId, roomId, close }: MeetCall & { close: () => void }) {
  const dispatch = useAppDispatch();
  const recipients = useAppSelector(state => state.gift.giftRecipients);
  const isLoading = useAppSelector(state => state.gift.isGiftRecipientListLoading);
  const [chosen, setChosen] = useState<Gift>();
  useEffect(() => {
    void dispatch(getGiftRecipientList({ meetId }));
  }, [dispatch, meetId]);

  const send = ({ id, hid }: Gift, people: GiftRecipient[]) => {
    void dispatch(
      sendMeetGifts({
        gifts: people.map(({ user_id }) => ({ gid: id, hid, recipient_user_id: user_id })),
        meetId,
        roomId,
      }),
    );
    close();
  };

  return chosen ? (
    <Recipients
      refresh={() => dispatch(askFor(getGiftRecipientList({ meetId })))}
      onBack={() => setChosen(undefined)}
      onSend={people => send(chosen, people)}
    />
  ) : (
    <GiftGrid
      close={close}
      // Somebody may have come since the list was loaded last.
      onChoose={gift => (recipients.length === 1 && !isLoading ? send(gift, recipients) : setChosen(gift))}
    />
  );
}

type RecipientsProps = { refresh: () => void; onBack: () => void; onSend: (people: GiftRecipient[]) => void };

function Recipients({ refresh, onBack, onSend }: RecipientsProps) {
  const recipients = useAppSelector(state => state.gift.giftRecipients);
  const isLoading = useAppSelector(state => state.gift.isGiftRecipientListLoading);
  const { height } = useWindowDimensions();
  return (
    <>
      <SheetHeader
        title={labels.sendTo}
        left={<HeaderButton icon="arrow-back" title={labels.back} onPress={onBack} canRepeat />}
        right={
          isLoading || !recipients.length ? null : (
            <HeaderButton icon="refresh" title={labels.refresh} onPress={refresh} canRepeat />
          )
        }
      />
      <FlatList
        data={isLoading ? [] : recipients}
        keyExtractor={({ user_id }) => String(user_id)}
        renderItem={({ item }) => (
          <Recipient
            name={formatName(item.first_name, item.last_name)}
            picture={<Avatar uri={item.avatar_url} name={formatName(item.first_name, item.last_name)} />}
            onSend={() => onSend([item])}
          />
        )}
        ListHeaderComponent={
          isLoading || recipients.length < 2 ? undefined : (
            <Recipient
              name={labels.everyone}
              picture={
                <View style={styles.everyone}>
                  <Icon name="groups" color={COLOR.QUIET_TEXT} />
                </View>
              }
              onSend={() => onSend(recipients)}
            />
          )
        }
        ListEmptyComponent={
          isLoading ? (
            <LoadingShapes of="rows" count={3} />
          ) : (
            <Notice icon="groups" text={labels.noUserFoundRefresh} action={labels.refresh} onPress={refresh} />
          )
        }
        style={{ maxHeight: height * 0.5 }}
      />
    </>
  );
}

const Recipient = ({ name, picture, onSend }: { name: string; picture: ReactElement; onSend: () => void }) => (
  <ListRow picture={picture} title={name} controls={<Button kind="outline" title={labels.send} onPress={onSend} />} />
);

const styles = StyleSheet.create({
  everyone: {
    width: pictureSize.m,
    height: pictureSize.m,
    borderRadius: radius.round,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLOR.SYSTEM_EXTRA_LIGHT_GRAY,
  },
});
