import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/basics/Text';
import { SortableList } from '@/components/list/SortableList';
import { Picture } from '@/components/media/Picture';
import { Screen } from '@/components/screen/Screen';
import { labels } from '@/i18n/labels';
import { picture } from './picture';

const names = ['violin', 'piano', 'harp', 'flute', 'trumpet', 'organ', 'cello', 'drum', 'guitar'];

export function Sorting() {
  const [rows, setRows] = useState(names);
  const [strip, setStrip] = useState(names);
  const [chosen, setChosen] = useState('harp');
  return (
    <Screen title={labels.arrangePages} canScroll={false}>
      <Text kind="note">{chosen}</Text>
      <View style={styles.rows}>
        <SortableList
          data={rows}
          keyExtractor={name => name}
          labelOf={(name, index) => `${index + 1}: ${name}`}
          onPress={setChosen}
          onSort={setRows}
          renderItem={(name, index) => (
            <View style={styles.row}>
              <Text>{index + 1}</Text>
              <Picture uri={picture(name)} style={styles.picture} />
              <Text>{name}</Text>
            </View>
          )}
        />
      </View>
      <SortableList
        data={strip}
        keyExtractor={name => name}
        labelOf={name => name}
        onPress={setChosen}
        onSort={setStrip}
        stripHeight={91}
        renderItem={name => (
          <Picture uri={picture(name)} style={[styles.thumbnail, name === chosen && styles.chosen]} />
        )}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  rows: { flex: 1, margin: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, padding: 8, backgroundColor: 'white' },
  picture: { width: 60, height: 60 },
  thumbnail: { width: 70, height: 70, marginHorizontal: 2 },
  chosen: { width: 91, height: 91, borderWidth: 2, borderColor: 'teal' },
});
