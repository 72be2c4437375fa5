import { useState, type Ref } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { COLOR, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { fillIn } from '@/i18n/table';
import type { Board } from '@/utils/board/boards';
import { Spinner } from '@/components/basics/Spinner';
import { Button } from '@/components/basics/Button';
import { Icon } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { SortableList } from '@/components/list/SortableList';
import { Picture } from '@/components/media/Picture';
import { Modal } from '@/components/window/Modal';
import type { Opening } from '@/components/window/useOpening';

type RearrangeTabDrawerProps = {
  ref: Ref<Opening>;
  /** The boards in their order. */
  ids: readonly string[];
  boards: Record<string, Board>;
  goToTab: (id: string) => void;
  onSave: (ids: string[]) => void;
};

/** Puts the boards in another order. What was dragged stays until it is saved or given up, also while the drawer is closed. */
export function RearrangeTabDrawer({ ref, ids, boards, goToTab, onSave }: RearrangeTabDrawerProps) {
  const { width } = useWindowDimensions();
  const insets = useSafeAreaInsets();
  const [sorted, setSorted] = useState<string[]>([]);
  const [hintStart, hintEnd] = labels.dragNToMovePages.split('{0}');

  return (
    <Modal ref={ref} kind="drawer" title={labels.arrangePages} isLocked="outside" canTurn style={styles.drawer}>
      {close => {
        const leave = () => {
          setSorted([]);
          close();
        };
        return (
          <GestureHandlerRootView
            style={[styles.panel, { paddingTop: insets.top, paddingBottom: insets.bottom, paddingLeft: insets.left }]}
          >
            <View style={styles.hint}>
              <Text style={styles.text}>{hintStart.trim()}</Text>
              <Icon name="unfold-more" color={COLOR.WHITE} />
              <Text style={styles.text}>{hintEnd.trim()}</Text>
            </View>
            <View style={styles.list}>
              <SortableList
                data={sorted.length ? sorted : ids}
                keyExtractor={id => id}
                labelOf={(_, index) => fillIn(labels.pageN, index + 1)}
                onPress={goToTab}
                onSort={setSorted}
                renderItem={(id, index) => (
                  <View style={styles.row}>
                    <Text style={[styles.text, styles.number]}>{index + 1}</Text>
                    <Preview board={boards[id]} size={width / 4} />
                  </View>
                )}
              />
            </View>
            <View style={styles.buttons}>
              {sorted.length ? (
                <Button
                  title={labels.save}
                  color={COLOR.SUCCESS}
                  onPress={() => {
                    onSave(sorted);
                    leave();
                  }}
                  canRepeat
                />
              ) : null}
              <Button kind="plain" title={labels.cancel} color={COLOR.WHITE} onPress={leave} canRepeat />
            </View>
          </GestureHandlerRootView>
        );
      }}
    </Modal>
  );
}

function Preview({ board, size }: { board?: Board; size: number }) {
  const square = { width: size, height: size };
  if (board?.remoteUrl) return <Picture uri={board.remoteUrl} style={square} />;
  return (
    <View style={[styles.empty, square]}>
      {board && !board.noPhoto ? (
        <Spinner color={COLOR.QUIET_TEXT} />
      ) : (
        <Text kind="small" style={styles.note}>
          {labels.noPicture}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  drawer: { width: '65%', maxWidth: '65%', backgroundColor: 'rgba(0, 0, 0, 0.8)' },
  panel: { flex: 1 },
  hint: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space.xs, padding: space.m },
  text: { color: COLOR.WHITE },
  list: { flex: 1 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    padding: space.s,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: COLOR.SYSTEM_GRAY,
  },
  number: { minWidth: space.l, textAlign: 'center' },
  empty: { alignItems: 'center', justifyContent: 'center', backgroundColor: COLOR.WHITE },
  note: { textAlign: 'center', color: COLOR.QUIET_TEXT },
  buttons: { padding: space.m, gap: space.s },
});
