import { StyleSheet, View } from 'react-native';
import { deleteOwnChatHistory } from '@/actions/chat/rooms';
import { Badge } from '@/components/basics/Badge';
import { Text } from '@/components/basics/Text';
import { ListRow } from '@/components/list/ListRow';
import { SwipeRow } from '@/components/list/SwipeRow';
import { Avatar } from '@/components/people/Avatar';
import { COLOR, radius, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import { useAppDispatch, type State } from '@/store';
import { confirm } from '@/utils/confirm';
import { open, wayTo } from '@/utils/navigation';
import { getFullname } from '@/utils/people/names';
import { alert } from '@/utils/platform/alert';
import { msgDateTime } from '@/utils/time/relativeTimes';
import { useNow } from '@/utils/useNow';

type Room = State['chat']['chatRoom']['list'][number];

export const openRoom = ({ room_id: roomId, users: [guestUser], has_admin: isAdminRoom }: Room) =>
  open('chatScreen', { roomId, guestUser, isAdminRoom });

/** A chat room in the list; pushed aside, the user's own messages there can be deleted. */
export function RoomRow({ room, isLoggedInAsAdmin }: { room: Room; isLoggedInAsAdmin: boolean }) {
  const dispatch = useAppDispatch();
  const { room_id: roomId, room_name: name, users, has_admin: hasAdmin, updated_at, new_msg, requireAction } = room;
  const [guest] = users;
  const time = msgDateTime(updated_at, useNow());
  const role = hasAdmin || !guest.ID ? null : roleOf(guest, isLoggedInAsAdmin);

  const { teachId, learnId } = guest;
  // Staff have none.
  const hasProfile = !hasAdmin && Boolean(guest.basic || teachId || learnId);
  const openProfile = guest.basic
    ? () => alert('', messages.unableToViewThisProfile)
    : wayTo('profilePreviewScreen', {
        teachId,
        learnId,
        known: { firstName: guest.FirstName, lastName: guest.LastName, avatarUrl: guest.avatarUrl },
      });
  const askToDelete = () =>
    confirm(
      '',
      fillIn(messages.deleteChatPermanently, getFullname(guest.FirstName, guest.LastName)),
      () => dispatch(deleteOwnChatHistory({ roomId })),
      { yes: labels.delete, isDestructive: true },
    );

  return (
    <SwipeRow
      label={name}
      onPress={() => openRoom(room)}
      picture={{
        onPress: hasProfile ? openProfile : undefined,
        image: (
          <Avatar
            uri={guest.avatarUrl}
            name={name}
            label={hasProfile ? fillIn(labels.viewNameProfile, name) : undefined}
          />
        ),
      }}
      actions={[{ icon: 'delete', title: labels.delete, isNamed: true, color: COLOR.ERROR_TEXT, onPress: askToDelete }]}
      style={[styles.row, hasAdmin && styles.admin]}
    >
      <ListRow
        title={<Text kind="strong">{name}</Text>}
        value={
          <Text kind="caption" style={hasAdmin && styles.dark}>
            {time}
          </Text>
        }
        notes={[
          (role || new_msg || requireAction) && (
            <View style={styles.state}>
              <View style={styles.role}>{role ? <Role {...role} /> : null}</View>
              {new_msg ? <Badge text={labels.newMsg} color={COLOR.BLUE} /> : null}
              {requireAction ? <Badge text={labels.requireAction} color={COLOR.RED} /> : null}
            </View>
          ),
        ]}
        style={styles.content}
      />
    </SwipeRow>
  );
}

function roleOf({ teachId, basic }: Room['users'][number], isLoggedInAsAdmin: boolean) {
  if (teachId) return { name: labels.teacher, color: COLOR.SUCCESS_TEXT };
  if (isLoggedInAsAdmin && basic) return { name: labels.incompleteProfile, color: COLOR.QUIET_TEXT };
  return { name: labels.student, color: COLOR.COBALT_BLUE };
}

const Role = ({ name, color }: { name: string; color: string }) => (
  <View style={[styles.tag, { borderColor: color }]}>
    <Text kind="caption" style={{ color }}>
      {name}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  row: { minHeight: 76 },
  admin: { backgroundColor: COLOR.LUMARIS_RED_LIGHT },
  content: { flex: 1, alignContent: 'center', backgroundColor: 'transparent' },
  dark: { color: COLOR.BLACK },
  state: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space.xs, marginTop: space.xs },
  role: { flexGrow: 1, alignItems: 'flex-start' },
  tag: {
    paddingHorizontal: space.s,
    paddingVertical: 1,
    borderWidth: 1,
    borderRadius: radius.s,
  },
});
