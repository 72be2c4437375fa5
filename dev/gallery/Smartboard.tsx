import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { AnnotationTabBar } from '@/components/AnnotationTabBar';
import { MovableView } from '@/components/MovableView';
import { Screen } from '@/components/Screen';
import { SketchCanvasWithUI, type SketchCanvas } from '@/components/SketchCanvasWithUI';
import { Tabs } from '@/components/Tabs';
import { Text } from '@/components/Text';
import { labels } from '@/i18n/labels';
import { lessonSession } from '@/reducers/lessonSession';
import { useAppDispatch, useAppSelector } from '@/store';
import { alert } from '@/utils/platform/alert';
import { drawing } from '../server/drawings';

type Page = { id: number; image?: string };

const sheet = `data:image/svg+xml;base64,${btoa(drawing('sheet-1'))}`;

/** Two tabs of a browser, one with &user=8, draw on the same boards. */
const others = new BroadcastChannel('smartboard');
const user = new URLSearchParams(location.search).get('user') ?? '7';

/** A lesson's smartboard: the first board has a picture, the others are blank. */
export function Smartboard() {
  const dispatch = useAppDispatch();
  const tools = useAppSelector(state => state.lessonSession.smartboardTool);
  const [pages, setPages] = useState<Page[]>([{ id: 1, image: sheet }, { id: 2 }]);
  const [isMinimized, setMinimized] = useState(true);
  const add = (image?: string) => setPages([...pages, { id: pages[pages.length - 1].id + 1, image }]);
  // Measurements and trials draw through these.
  const boards: Record<number, SketchCanvas | null> = Object.assign(window, { boards: {} }).boards;
  useEffect(() => {
    others.onmessage = ({ data: { board, operation, data } }: MessageEvent<{ board: number; operation: 'addPath' | 'deletePath' | 'clear'; data: object }>) => boards[board]?.[operation](data);
  });

  return (
    <View style={{ flex: 1 }}>
      <Screen title={labels.backToVideoCall} canScroll={false}>
        <Tabs
          kind="footer"
          isLocked
          renderTabBar={bar => (
            <AnnotationTabBar
              {...bar}
              maxTab={9}
              menuItems={[{ label: labels.uploadAnImage, icon: 'add-photo-alternate', onPress: () => add(sheet) }, { label: labels.blankWhiteboard, icon: 'note-add', onPress: () => add() }]}
              onArrangeTabButtonPress={() => setPages([...pages].reverse())}
            />
          )}
          tabs={pages.map(({ id, image }, index) => ({
            name: String(index + 1),
            key: id,
            page: (
              <SketchCanvasWithUI
                ref={board => { boards[id] = board; }}
                user={user}
                onStrokeEnd={data => others.postMessage({ board: id, operation: 'addPath', data })}
                onUndoPressed={data => others.postMessage({ board: id, operation: 'deletePath', data })}
                onClearPressed={() => others.postMessage({ board: id, operation: 'clear' })}
                image={image}
                texts={id === 2 ? [{ text: 'Dolce,\ncantabile', fontSize: 24, fontColor: '#447AD0', overlay: 'SketchOnText', coordinate: 'Ratio', position: { x: 0.5, y: 0.1 }, anchor: { x: 0.5, y: 0 }, alignment: 'Center' }] : undefined}
                tools={tools}
                onToolChange={change => dispatch(lessonSession.actions.updateSmartboardToolState(change))}
                isViewSmartboardOnly={location.search.includes('viewOnly')}
                onClosePressed={() => setPages(pages.filter(page => page.id !== id))}
                onRefreshPress={() => boards[id]?.clear()}
                savePreference={() => ({ imageType: 'jpg', transparent: true, folder: 'LUMARIS', filename: `${id}_${Date.now()}` })}
                onSketchSaved={(isSaved, path) => alert(labels.save, isSaved ? path : 'failed')}
              />
            ),
          }))}
        />
      </Screen>
      <View pointerEvents="box-none" style={{ position: 'absolute', inset: 0 }}>
        {location.search.includes('call') ? (
          <MovableView isMinimized={isMinimized} onPress={() => setMinimized(false)}>
            <Text onPress={() => setMinimized(true)} style={{ color: 'white', padding: 24 }}>{labels.teacher}</Text>
          </MovableView>
        ) : null}
      </View>
    </View>
  );
}
