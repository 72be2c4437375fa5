import { StyleSheet, View } from 'react-native';
import { wayToChat } from '@/actions/chat/chat';
import { chat, type ShownProfile } from '@/actions/people/otherProfile';
import { Button } from '@/components/basics/Button';
import { useRoomBelow } from '@/components/screen/RoomBelow';
import { COLOR, MAX_CONTENT_WIDTH, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { useAppDispatch } from '@/store';
import { canOpen, wayTo } from '@/utils/navigation';

/** What follows from a profile: a lesson, or a chat. */
export function ProfileActions({ shown, onBook }: { shown: ShownProfile; onBook: () => void }) {
  const dispatch = useAppDispatch();
  const room = useRoomBelow();
  const { role, canCreateLessonForUser, user } = shown.profile;
  // Teachers are told that only students book.
  const canBook = canOpen('calendarSlotPickerScreen');
  const createLesson = canCreateLessonForUser ? wayTo('createMeetScheduleScreen', { forUserId: user.id }) : undefined;
  const canChat = wayToChat(shown.profile) !== undefined;

  const main =
    role === 'teacher' ? (
      canBook && <Button title={labels.bookLesson} onPress={onBook} style={styles.main} />
    ) : createLesson ? (
      <Button
        icon="menu-book"
        title={labels.createLesson}
        color={COLOR.COBALT_BLUE}
        onPress={createLesson}
        style={styles.main}
      />
    ) : null;
  if (!main && !canChat) return null;
  return (
    <View style={[styles.bar, { paddingBottom: Math.max(room, space.s) }]}>
      {main}
      {canChat ? (
        <Button
          icon="forum"
          title={labels.chat}
          color={COLOR.LIGHT_BLACK}
          onPress={() => dispatch(chat(shown))}
          style={main ? undefined : styles.main}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    width: '100%',
    maxWidth: MAX_CONTENT_WIDTH,
    alignSelf: 'center',
    gap: space.s,
    paddingTop: space.s,
    paddingHorizontal: space.m,
    backgroundColor: COLOR.WHITE,
    boxShadow: '0 -1px 4px rgba(0, 0, 0, 0.12)',
  },
  main: { flex: 1 },
});
