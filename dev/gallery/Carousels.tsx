import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/basics/Button';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { Carousel, type CarouselHandle } from '@/components/list/Carousel';
import { Picture } from '@/components/media/Picture';
import { Screen } from '@/components/screen/Screen';
import { labels } from '@/i18n/labels';
import { picture } from './picture';

const names = Array.from({ length: 12 }, (_, place) => `wide-${place}`);

function Slide({ name }: { name: string }) {
  useEffect(() => {
    console.log('mounted', name);
    return () => console.log('gone', name);
  }, [name]);
  return (
    <Touchable aria-label={name} onPress={() => console.log('pressed', name)} style={{ flex: 1 }}>
      <Picture uri={picture(name)} style={{ flex: 1 }} />
      <Text kind="title" style={{ position: 'absolute', top: 8, alignSelf: 'center' }}>
        {name}
      </Text>
    </Touchable>
  );
}

export function Carousels() {
  const deck = useRef<CarouselHandle>(null);
  const [front, setFront] = useState(0);
  return (
    <Screen title={labels.recentNews}>
      <Carousel
        isAutomatic
        data={names.slice(0, 4)}
        keyExtractor={name => name}
        renderItem={name => <Slide name={`auto ${name}`} />}
        style={[styles.rounded, { height: 180 }]}
      />
      <Carousel
        data={names}
        keyExtractor={name => name}
        renderItem={name => <Slide name={name} />}
        initialIndex={3}
        style={{ height: 120 }}
      />
      <Carousel
        ref={deck}
        kind="deck"
        data={names}
        keyExtractor={name => name}
        renderItem={name => (
          <View style={styles.card}>
            <Slide name={`deck ${name}`} />
          </View>
        )}
        onChange={setFront}
        style={{ height: 260 }}
      />
      <View style={styles.buttons}>
        <Button kind="outline" title={labels.back} onPress={() => deck.current?.previous()} canRepeat />
        <Text>{front + 1}</Text>
        <Button kind="outline" title={labels.next} onPress={() => deck.current?.next()} canRepeat />
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  rounded: { borderRadius: 10 },
  card: {
    flex: 1,
    borderRadius: 16,
    overflow: 'hidden',
    backgroundColor: 'white',
    borderWidth: 1,
    borderColor: '#ccc',
  },
  buttons: { flexDirection: 'row', justifyContent: 'space-around', alignItems: 'center' },
});
