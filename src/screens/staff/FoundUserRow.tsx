import { StyleSheet, View } from 'react-native';
import { adminChatTo, loginAs } from '@/actions/account/staff';
import type { FoundUser } from '@/api/profile';
import { Avatar } from '@/components/people/Avatar';
import { Button } from '@/components/basics/Button';
import { MaybeTouchable } from '@/components/basics/MaybeTouchable';
import { Text } from '@/components/basics/Text';
import { COLOR, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { fillIn } from '@/i18n/table';
import { useAppDispatch } from '@/store';
import { confirm } from '@/utils/confirm';
import { getFullname } from '@/utils/people/names';
import { canOpen } from '@/utils/navigation';
import { alert } from '@/utils/platform/alert';
import { copyText } from '@/utils/platform/clipboard';

/** An account that the staff can act as, chat with or share. */
export function FoundUserRow({ user }: { user: FoundUser }) {
  const dispatch = useAppDispatch();
  const { ID: uid, firstName, lastName, avatarUrl, VMXRole, email } = user;
  const link = user.teach_profile || user.learn_profile ? user.teach_profile_url || user.learn_profile_url : null;

  const name = `${firstName} ${lastName}`;
  const askToLogin = () => confirm('', fillIn(labels.confirmLoginAs, name), () => dispatch(loginAs({ uid })));
  const askToChat = () => confirm('', fillIn(labels.confirmChatWith, name), () => dispatch(adminChatTo({ uid })));
  const share = async (address: string) => {
    await copyText(address);
    alert('', labels.copyToClipBoard);
  };

  return (
    <View style={styles.row}>
      <Avatar uri={avatarUrl} name={getFullname(firstName, lastName)} size={50} />
      <MaybeTouchable onPress={canOpen('chatScreen') ? askToChat : undefined} style={styles.texts}>
        <Text kind="strong">{getFullname(firstName, lastName)}</Text>
        <Text kind="note">{VMXRole?.replace(/examiner/gi, '')}</Text>
        <Text kind="note">{email}</Text>
      </MaybeTouchable>
      <View style={styles.actions}>
        <Button title={labels.login} color={COLOR.SUCCESS_TEXT} onPress={askToLogin} canRepeat style={styles.action} />
        {link ? (
          <Button
            title={labels.share}
            color={COLOR.COBALT_BLUE}
            onPress={() => share(link)}
            canRepeat
            style={styles.action}
          />
        ) : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 100,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    padding: space.s,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: COLOR.SYSTEM_MID_GRAY,
    backgroundColor: COLOR.WHITE,
  },
  texts: { flex: 1 },
  actions: { width: 80, gap: space.s },
  action: { paddingHorizontal: space.xs },
});
