import { loginAs } from '@/actions/account/staff';
import { adminChatTo } from '@/actions/chat/rooms';
import type { FoundUser } from '@/api/profile';
import { Avatar } from '@/components/people/Avatar';
import { Button } from '@/components/basics/Button';
import { ListRow } from '@/components/list/ListRow';
import { labels } from '@/i18n/labels';
import { fillIn } from '@/i18n/table';
import { useAppDispatch } from '@/store';
import { confirm } from '@/utils/confirm';
import { getFullname } from '@/utils/people/names';
import { formatRole } from '@/utils/people/roles';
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
    <ListRow
      picture={<Avatar uri={avatarUrl} name={getFullname(firstName, lastName)} />}
      title={getFullname(firstName, lastName)}
      notes={[formatRole(VMXRole), email]}
      onPress={askToChat}
      leadsOn={false}
      controls={
        <>
          <Button kind="outline" title={labels.login} onPress={askToLogin} canRepeat />
          {link ? <Button kind="plain" title={labels.share} onPress={() => share(link)} canRepeat /> : null}
        </>
      }
    />
  );
}
