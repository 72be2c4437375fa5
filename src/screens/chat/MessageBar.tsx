import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLOR, INPUT, MAX_CONTENT_WIDTH, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { isEmptyOrWhiteSpace } from '@/utils/form/checks';
import { useUnfinished } from '@/utils/unfinished';
import { Icon } from '@/components/basics/Icon';
import { Touchable } from '@/components/basics/Touchable';
import { LabelledInput } from '@/components/form/LabelledInput';
import { useRoomBelow } from '@/components/screen/RoomBelow';

type MessageBarProps = {
  /** Takes the text without the blanks around it. */
  onSend: (text: string) => void;
  /** Stands before the text: what else can be sent. */
  left?: ReactNode;
};

/** Where messages are written. It grows with its text. */
export function MessageBar({ onSend, left }: MessageBarProps) {
  const [text, setText] = useState('');
  const isEmpty = isEmptyOrWhiteSpace(text);
  useUnfinished(!isEmpty);
  const send = () => {
    onSend(text.trim());
    setText('');
  };
  return (
    <View style={[styles.bar, { paddingBottom: useRoomBelow() + space.s }]}>
      <View style={styles.content}>
        {left}
        <LabelledInput
          placeholder={labels.typeMsg}
          isMultiline
          numberOfLines={1}
          maxLines={5}
          autoCapitalize="sentences"
          autoCorrect
          value={text}
          onChange={setText}
          style={styles.text}
        />
        {isEmpty ? null : (
          <Touchable aria-label={labels.send} onPress={send} style={styles.send}>
            <Icon name="send" color={COLOR.LUMARIS_RED} />
          </Touchable>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    padding: space.s,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: COLOR.SYSTEM_MID_GRAY,
    backgroundColor: COLOR.WHITE,
  },
  // Below the messages, also on tablets.
  content: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: space.xs,
    width: '100%',
    maxWidth: MAX_CONTENT_WIDTH - 2 * space.s,
    alignSelf: 'center',
  },
  text: { flex: 1 },
  send: { width: INPUT.HEIGHT, height: INPUT.HEIGHT, alignItems: 'center', justifyContent: 'center' },
});
