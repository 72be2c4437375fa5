import { useState } from 'react';
import { View } from 'react-native';
import { Button } from '@/components/basics/Button';
import { Icon } from '@/components/basics/Icon';
import { Screen } from '@/components/screen/Screen';
import { Text, type TextKind } from '@/components/basics/Text';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { glyphs } from '@/img/glyphs';

const kinds: TextKind[] = [
  'display',
  'title',
  'subtitle',
  'strong',
  'body',
  'small',
  'note',
  'caption',
  'error',
  'link',
];

export function Basics() {
  const [count, setCount] = useState(0);
  const press = () => setCount(count + 1);
  return (
    <Screen title={labels.studyCreditDeposit}>
      <View style={{ backgroundColor: 'white', padding: 16, borderRadius: 10, gap: 4 }}>
        {kinds.map(kind => (
          <Text key={kind} kind={kind}>
            {labels.theComprehensiveOnlineTeachingTool}
          </Text>
        ))}
      </View>
      <Button title={labels.payAndBookLesson} onPress={press} />
      <Button title={`${count}`} icon="add" onPress={press} canRepeat />
      <Button title={messages.unsavedChangesWillBeLost} onPress={press} />
      <Button title={labels.save} isDisabled />
      <Button kind="outline" title={labels.addPaymentMethod} icon="add" onPress={press} />
      <Button kind="outline" title={labels.save} isDisabled />
      <Button kind="plain" title={labels.forgotYourPassword} onPress={press} />
      <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 12 }}>
        <Icon name="menu" />
        {(Object.keys(glyphs) as (keyof typeof glyphs)[]).map(name => (
          <Icon key={name} name={name} />
        ))}
        <Icon name="notifications" size={40} color="#C3262F" />
      </View>
    </Screen>
  );
}
