import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { addBoard, arrangeBoards, closeBoard, drawingOf, enterRoom, refreshBoard } from '@/actions/room/smartboard';
import { AnnotationTabBar } from '@/components/board/AnnotationTabBar';
import { MovableView } from '@/components/room/MovableView';
import { Screen } from '@/components/screen/Screen';
import { SketchCanvasWithUI } from '@/components/board/SketchCanvasWithUI';
import { Tabs } from '@/components/screen/Tabs';
import { Text } from '@/components/basics/Text';
import { labels } from '@/i18n/labels';
import { lessonSession } from '@/reducers/lessonSession';
import { user } from '@/reducers/user';
import { useAppDispatch, useAppSelector } from '@/store';
import { shownBoards } from '@/utils/board/boards';
import { alert } from '@/utils/platform/alert';
import { drawing } from '../server/drawings';

const sheet = `data:image/svg+xml;base64,${btoa(drawing('sheet-1'))}`;
const query = new URLSearchParams(location.search);

/** A lesson's smartboard. Several browsers, each with another &user=, draw on the same boards while the stand-in server runs. */
export function Smartboard() {
  const dispatch = useAppDispatch();
  const boards = useAppSelector(state => state.lessonSession);
  const [isMinimized, setMinimized] = useState(true);
  const ids = shownBoards(boards);
  useEffect(() => {
    dispatch(user.actions.updateUserState({ prop: 'id', value: Number(query.get('user') ?? 7) }));
    return dispatch(
      enterRoom({
        url: query.get('server') ?? 'http://localhost:4180/annotation',
        roomId: query.get('room') ?? 'gallery',
        history: 'serverresumeall',
      }),
    );
  }, [dispatch]);
  const add = (image: string | null) => addBoard(`${ids.length + 1}_${Date.now()}`, image);
  // Measurements and trials draw through these.
  useEffect(() => {
    Object.assign(window, { add, ids, drawingOf });
  });

  return (
    <View style={{ flex: 1 }}>
      <Screen title={labels.backToVideoCall} canScroll={false}>
        {ids.length ? (
          <Tabs
            kind="footer"
            isLocked
            renderTabBar={bar => (
              <AnnotationTabBar
                {...bar}
                maxTab={9}
                menuItems={[
                  { label: labels.uploadAnImage, icon: 'add-photo-alternate', onPress: () => add(sheet) },
                  { label: labels.blankWhiteboard, icon: 'note-add', onPress: () => add(null) },
                ]}
                onArrangeTabButtonPress={() => arrangeBoards([...ids].reverse())}
              />
            )}
            tabs={ids.map((id, index) => ({
              name: String(index + 1),
              key: id,
              page: (
                <SketchCanvasWithUI
                  drawing={drawingOf(id)}
                  image={boards.annotationSessions[id].remoteUrl}
                  tools={boards.smartboardTool}
                  onToolChange={change => dispatch(lessonSession.actions.updateSmartboardToolState(change))}
                  isViewSmartboardOnly={query.has('viewOnly')}
                  onClosePressed={() => dispatch(closeBoard(id))}
                  onRefreshPress={() => refreshBoard(id)}
                  savePreference={() => ({
                    imageType: 'jpg',
                    transparent: true,
                    folder: 'LUMARIS',
                    filename: `${id}_${Date.now()}`,
                  })}
                  onSketchSaved={(isSaved, path) => alert(labels.save, isSaved ? path : 'failed')}
                />
              ),
            }))}
          />
        ) : (
          <Text onPress={() => add(null)} style={{ padding: 24 }}>
            {labels.blankWhiteboard}
          </Text>
        )}
      </Screen>
      <View pointerEvents="box-none" style={{ position: 'absolute', inset: 0 }}>
        {query.has('call') ? (
          <MovableView isMinimized={isMinimized} onPress={() => setMinimized(false)}>
            <Text onPress={() => setMinimized(true)} style={{ color: 'white', padding: 24 }}>
              {labels.teacher}
            </Text>
          </MovableView>
        ) : null}
      </View>
    </View>
  );
}
