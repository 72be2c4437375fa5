import { StyleSheet } from 'react-native';
import { wayToChat } from '@/actions/chat/chat';
import { chat, type ShownProfile } from '@/actions/people/otherProfile';
import { Button } from '@/components/basics/Button';
import { ProfileBar } from '@/components/people/ProfileBar';
import { COLOR } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { useAppDispatch } from '@/store';
import { canOpen, wayTo } from '@/utils/navigation';

/** What follows from a profile: a lesson, or a chat. */
export function ProfileActions({ shown, onBook }: { shown: ShownProfile; onBook: () => void }) {
  const dispatch = useAppDispatch();
  const { role, canCreateLessonForUser, user } = shown.profile;
  // Teachers are told that only students book.
  const canBook = canOpen('calendarSlotPickerScreen');
  const createLesson = canCreateLessonForUser ? wayTo('createMeetScheduleScreen', { forUserId: user.id }) : undefined;
  const canChat = wayToChat(shown.profile) !== undefined;

  const main =
    role === 'teacher' ? (
      canBook && <Button title={labels.bookLesson} onPress={onBook} style={styles.main} />
    ) : createLesson ? (
      <Button title={labels.createLesson} color={COLOR.COBALT_BLUE} onPress={createLesson} style={styles.main} />
    ) : null;
  if (!main && !canChat) return null;
  return (
    <ProfileBar>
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
    </ProfileBar>
  );
}

const styles = StyleSheet.create({
  main: { flex: 1 },
});
