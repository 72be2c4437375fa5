import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/basics/Text';
import { MessageBar } from '@/screens/chat/MessageBar';
import { MessageList } from '@/screens/chat/MessageList';
import { HeaderButton } from '@/components/screen/Header';
import { Screen } from '@/components/screen/Screen';
import { messages as texts } from '@/i18n/messages';
import { labels } from '@/i18n/labels';

type Message = { id: number; text: string; isOwn: boolean };

const write = (id: number): Message => ({
  id,
  text: `${id} ${texts.couldNotFindASuitableTeacher.repeat(Math.abs(id) % 4)}`,
  isOwn: id % 3 === 0,
});
const PAGE = 20;

/** Pages of messages that take a moment, and somebody who writes when asked to. */
export function Conversation() {
  const [messages, setMessages] = useState<Message[]>([]);
  const [isLoading, setLoading] = useState(false);
  const first = messages[0]?.id ?? 0;
  const load = () => {
    setLoading(true);
    setTimeout(() => {
      setMessages(shown => [...Array.from({ length: PAGE }, (_, place) => write(first - PAGE + place)), ...shown]);
      setLoading(false);
    }, 600);
  };
  const add = (message: Partial<Message>) =>
    setMessages(shown => [...shown, { ...write((shown.at(-1)?.id ?? 0) + 1), ...message }]);

  return (
    <Screen
      title={labels.chat}
      canScroll={false}
      right={<HeaderButton title={labels.newMsg} onPress={() => add({ isOwn: false })} canRepeat />}
    >
      <MessageList
        data={messages}
        keyExtractor={({ id }) => String(id)}
        isOwn={({ isOwn }) => isOwn}
        hasOlder={first > -5 * PAGE}
        isLoading={isLoading}
        loadOlder={load}
        renderItem={({ item }) => (
          <View style={[styles.bubble, item.isOwn && styles.own]}>
            <Text>{item.text}</Text>
            {item.id % 5 === 1 ? <Card key={item.id} /> : null}
          </View>
        )}
      >
        <MessageBar onSend={text => setTimeout(() => add({ text, isOwn: true }), 300)} />
      </MessageList>
    </Screen>
  );
}

/** Grows when it has loaded. */
function Card() {
  const [height, setHeight] = useState(40);
  useEffect(() => {
    const timer = setTimeout(() => setHeight(120), 500);
    return () => clearTimeout(timer);
  }, []);
  return <View style={{ width: 200, height, borderRadius: 8, backgroundColor: '#E4B363' }} />;
}

const styles = StyleSheet.create({
  bubble: {
    alignSelf: 'flex-start',
    maxWidth: '80%',
    margin: 8,
    padding: 12,
    borderRadius: 16,
    backgroundColor: 'white',
  },
  own: { alignSelf: 'flex-end', backgroundColor: '#D9E7FD' },
});
