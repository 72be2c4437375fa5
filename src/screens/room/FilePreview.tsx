import { useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/basics/Button';
import { Text } from '@/components/basics/Text';
import { Carousel, type CarouselHandle } from '@/components/list/Carousel';
import { SortableList } from '@/components/list/SortableList';
import { Header, HeaderButton } from '@/components/screen/Header';
import { useRoomBelow } from '@/components/screen/RoomBelow';
import { Screen } from '@/components/screen/Screen';
import { COLOR, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { fillIn } from '@/i18n/table';
import { back } from '@/utils/navigation';
import type { PickedFile } from '@/utils/platform/pickTypes';

type FilePreviewProps<File> = {
  header?: string;
  files: File[];
  onChange: (files: File[]) => void;
  renderFile: (file: File) => ReactNode;
  renderThumbnail: (file: File) => ReactNode;
  /** Says that thumbnails can be dragged. */
  hint?: string;
  /** The main button takes the files, if `canSelect`. Without a text it isn't there. */
  selectText?: string;
  canSelect: boolean;
  onSelect: () => void;
};

/** Picked files one by one, some of which can be dropped before they are taken. */
export function FilePreview<File extends PickedFile>({
  header,
  files,
  onChange,
  renderFile,
  renderThumbnail,
  hint,
  selectText,
  canSelect,
  onSelect,
}: FilePreviewProps<File>) {
  const carousel = useRef<CarouselHandle>(null);
  const [front, setFront] = useState(0);
  const room = useRoomBelow();
  const shown = files[Math.min(front, files.length - 1)];

  return (
    <Screen
      canScroll={false}
      style={styles.screen}
      header={
        <Header
          title={header}
          backLabel={labels.cancel}
          color={COLOR.WHITE}
          style={styles.header}
          right={
            <HeaderButton
              icon="delete"
              title={labels.delete}
              color={COLOR.WHITE}
              onPress={() => (files.length > 1 ? onChange(files.filter(file => file !== shown)) : back())}
              canRepeat
            />
          }
        />
      }
    >
      <View style={styles.files}>
        <Carousel
          ref={carousel}
          data={files}
          keyExtractor={({ path }) => path}
          renderItem={renderFile}
          onChange={setFront}
          hasControls={false}
        />
        {files.length > 1 ? (
          <View style={styles.thumbnails}>
            {hint ? <Text style={styles.hint}>{hint}</Text> : null}
            <SortableList
              data={files}
              keyExtractor={({ path }) => path}
              labelOf={(_, index) => fillIn(labels.pageN, index + 1)}
              onPress={(_, index) => carousel.current?.goTo(index)}
              onSort={sorted => {
                onChange(sorted);
                carousel.current?.goTo(sorted.indexOf(shown));
              }}
              stripHeight={91}
              renderItem={file => (
                <View style={[styles.thumbnail, file === shown && styles.shown]}>{renderThumbnail(file)}</View>
              )}
            />
          </View>
        ) : null}
      </View>
      {selectText ? (
        <View style={[styles.foot, { paddingBottom: Math.max(room, space.s) }]}>
          <Button
            title={selectText}
            isDisabled={!canSelect}
            onPress={() => {
              onSelect();
              back();
            }}
          />
        </View>
      ) : null}
    </Screen>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: 'black' },
  header: { borderBottomWidth: 0, backgroundColor: COLOR.LIGHT_BLACK },
  files: { flex: 1 },
  thumbnails: { position: 'absolute', left: 0, right: 0, bottom: 0, backgroundColor: COLOR.SHADE },
  hint: { padding: space.s, textAlign: 'center', color: COLOR.WHITE },
  thumbnail: { width: 70, height: 70, marginHorizontal: 2, borderWidth: 1, borderColor: COLOR.WHITE },
  shown: { width: 91, height: 91, borderWidth: 2, borderColor: 'teal' },
  foot: { paddingHorizontal: space.m, paddingTop: space.s },
});
