import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { getReferralCode, shareReferralCode, shareReferralCodeOnWeChat } from '@/actions/referral/referralCode';
import { Button } from '@/components/basics/Button';
import { Icon } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { SectionHeader } from '@/components/list/SectionHeader';
import { SolidItemContainer } from '@/components/list/SolidItemContainer';
import { Avatar } from '@/components/people/Avatar';
import { ShareFlyerModal } from './ShareFlyerModal';
import { Await } from '@/components/screen/Await';
import { Screen } from '@/components/screen/Screen';
import { COLOR, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { useAppDispatch, useAppSelector } from '@/store';
import { getFullname } from '@/utils/people/names';
import { copyText } from '@/utils/platform/clipboard';
import { Ticket } from './Ticket';

/** The user's own referral code, the ways to pass it on, and the friends who have used it. */
export function MyReferralCodeScreen() {
  const dispatch = useAppDispatch();
  const code = useAppSelector(state => state.user.referralCode.code);
  return (
    <Screen title={labels.referAndEarn}>
      <Await isThere={Boolean(code)} mayBeOld load={() => dispatch(getReferralCode())}>
        <Ticket top={<Code code={code} />} bottom={<Sharing />} />
        <Friends />
      </Await>
    </Screen>
  );
}

function Code({ code }: { code: string }) {
  const [isCopied, setCopied] = useState(false);
  const copy = () => {
    copyText(code).then(
      () => setCopied(true),
      () => console.warn('The clipboard could not be written.'),
    );
  };
  return (
    <>
      <Icon name="card-giftcard" size={48} color={COLOR.LUMARIS_RED} />
      <Text kind="note">{labels.myReferralCode}</Text>
      <Text kind="display" selectable style={styles.code}>
        {code}
      </Text>
      <Button
        icon={isCopied ? 'check' : 'content-copy'}
        title={isCopied ? labels.copyToClipBoard : labels.copy}
        color={isCopied ? COLOR.SUCCESS_TEXT : undefined}
        onPress={copy}
        canRepeat
        style={styles.wide}
      />
    </>
  );
}

function Sharing() {
  const dispatch = useAppDispatch();
  const { introText, flyers } = useAppSelector(state => state.user.referralCode);
  const hasWeChat = useAppSelector(state => state.common.isWXInstalled);
  const [isChoosing, setChoosing] = useState(false);
  return (
    <>
      <Text style={styles.centred}>{introText || messages.shareReferralCodeRewardText}</Text>
      <Button
        kind="outline"
        icon="share"
        title={labels.share}
        onPress={() => dispatch(shareReferralCode())}
        style={styles.wide}
      />
      {hasWeChat ? (
        <Button
          kind="outline"
          icon="wechat"
          title={labels.wechatShare}
          color={COLOR.SUCCESS_TEXT}
          onPress={() => dispatch(shareReferralCodeOnWeChat())}
          style={styles.wide}
        />
      ) : null}
      {flyers.length ? (
        <Button
          kind="outline"
          icon="image"
          title={labels.shareFlyer}
          onPress={() => setChoosing(true)}
          canRepeat
          style={styles.wide}
        />
      ) : null}
      <ShareFlyerModal isVisible={isChoosing} onClose={() => setChoosing(false)} />
    </>
  );
}

function Friends() {
  const { numOfEntries: count = 0, entries } = useAppSelector(state => state.user.referralCode);
  return (
    <SolidItemContainer>
      <SectionHeader
        title={labels.friendUsedCode.trim()}
        value={
          count ? (
            <Text kind="note">
              {count} {count > 1 ? labels.friends : labels.friend}
            </Text>
          ) : null
        }
      />
      {count ? (
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.friends}>
          {entries?.map(({ uri, firstname, lastname }, place) => {
            const name = getFullname(firstname, lastname);
            return (
              <View key={place} style={styles.friend}>
                <Avatar uri={uri} name={name} />
                <Text kind="small" style={styles.centred}>
                  {name}
                </Text>
                <Text kind="caption" style={styles.used}>
                  {labels.used}
                </Text>
              </View>
            );
          })}
        </ScrollView>
      ) : (
        <Text kind="note">{messages.noOneUsedCode}</Text>
      )}
    </SolidItemContainer>
  );
}

const styles = StyleSheet.create({
  code: { letterSpacing: 2 },
  wide: { alignSelf: 'stretch' },
  centred: { textAlign: 'center' },
  friends: { gap: space.m },
  friend: { width: 96, alignItems: 'center', gap: space.xs },
  used: { textTransform: 'uppercase' },
});
