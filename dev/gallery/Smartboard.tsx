import { useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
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

/** A lesson's smartboard: the first board has a picture, the others are blank. */
export function Smartboard() {
  const dispatch = useAppDispatch();
  const tools = useAppSelector(state => state.lessonSession.smartboardTool);
  const { width, height } = useWindowDimensions();
  const [size] = useState(() => {
    const length = Math.min(width * 4 / 3, height * 0.8);
    return { width: length * 3 / 4, height: length, backgroundColor: 'white' };
  });
  const [pages, setPages] = useState<Page[]>([{ id: 1, image: sheet }, { id: 2 }]);
  const [isMinimized, setMinimized] = useState(true);
  const add = (image?: string) => setPages([...pages, { id: pages[pages.length - 1].id + 1, image }]);
  // Measurements and trials draw through these.
  const boards: Record<number, SketchCanvas | null> = Object.assign(window, { boards: {} }).boards;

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
                canvasStyle={size}
                user={7}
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
          <MovableView
            isMinimized={isMinimized}
            disabled={!isMinimized}
            selfWidth={isMinimized ? Math.min(width / 4, 250) : undefined}
            selfHeight={isMinimized ? Math.min(width / 4, 250) * 4 / 3 : undefined}
            label={labels.backToVideoCall}
            onPress={() => setMinimized(false)}
          >
            <Text onPress={() => setMinimized(true)} style={{ color: 'white', padding: 24 }}>{labels.teacher}</Text>
          </MovableView>
        ) : null}
      </View>
    </View>
  );
}
