import { useRef } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { say } from '@/actions/chat/talk';
import { Icon } from '@/components/basics/Icon';
import { Touchable } from '@/components/basics/Touchable';
import { OptionSheet } from '@/components/window/OptionSheet';
import type { Opening } from '@/components/window/useOpening';
import { COLOR, INPUT } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { useAppDispatch } from '@/store';
import { PrivateLessonCreateModal } from './PrivateLessonCreateModal';

/** What a teacher can send besides words. */
export function OfferLesson({ roomId }: { roomId: string }) {
  const dispatch = useAppDispatch();
  const menu = useRef<Opening>(null);
  const form = useRef<Opening>(null);
  const tell = (lesson_id: number) =>
    dispatch(say(roomId, { message: 'NEW_PRIVATE_LESSON', msg_type_id: 'NEW_PRIVATE_LESSON', data: { lesson_id } }));
  const openMenu = () => {
    Keyboard.dismiss();
    menu.current?.open();
  };
  return (
    <>
      <Touchable aria-label={labels.more} onPress={openMenu} style={styles.button}>
        <Icon name="add" color={COLOR.LUMARIS_RED} />
      </Touchable>
      <OptionSheet
        ref={menu}
        options={[{ key: 'lesson', label: labels.createPrivateLesson, icon: 'post-add' }]}
        onSelect={() => form.current?.open()}
      />
      <PrivateLessonCreateModal ref={form} roomId={roomId} onCreated={tell} />
    </>
  );
}

const styles = StyleSheet.create({
  button: { width: INPUT.HEIGHT, height: INPUT.HEIGHT, alignItems: 'center', justifyContent: 'center' },
});
