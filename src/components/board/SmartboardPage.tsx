import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { closeBoard, drawingOf, leaveBoard, loadBackground, refreshBoard } from '@/actions/room/smartboard';
import type { CallRoom } from '@/api/lessonSession';
import { COLOR, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { lessonSession } from '@/reducers/lessonSession';
import { useAppDispatch, useAppSelector } from '@/store';
import type { Board } from '@/utils/board/boards';
import { confirm } from '@/utils/confirm';
import { Spinner } from '@/components/basics/Spinner';
import { Button } from '@/components/basics/Button';
import { Icon } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { pagePreference, tellSaved } from './savePicture';
import { SketchCanvasWithUI, type SketchCanvas } from './SketchCanvasWithUI';

type SmartboardPageProps = {
  id: string;
  board: Board;
  strokeColors?: CallRoom['color_palette'];
  isViewSmartboardOnly?: boolean;
  /** Somebody else has closed the board, and it is in view to be saved or given up. */
  isLeaving?: boolean;
  /** The user has chosen; the board may stay until it is saved. */
  onAnswer?: () => void;
};

/** One board of the smartboard, over its picture. */
export function SmartboardPage({
  id,
  board,
  strokeColors,
  isViewSmartboardOnly,
  isLeaving = false,
  onAnswer,
}: SmartboardPageProps) {
  const dispatch = useAppDispatch();
  const tools = useAppSelector(state => state.lessonSession.smartboardTool);
  const canvas = useRef<SketchCanvas>(null);
  const [hasFailed, setFailed] = useState(false);
  const isReady = board.noPhoto || Boolean(board.photoUrl);

  const loadPicture = () => {
    void dispatch(loadBackground(id)).then(isLoaded => setFailed(!isLoaded));
  };
  const retry = () => {
    setFailed(false);
    loadPicture();
  };
  const load = useEffectEvent(loadPicture);
  const isAwaited = Boolean(board.remoteUrl) && !isReady;
  useEffect(() => {
    if (isAwaited) load();
  }, [isAwaited]);

  const ask = useEffectEvent(() =>
    confirm(
      labels.tabRemoved,
      messages.tabRemovedDoYouWantToSave,
      () => {
        onAnswer?.();
        canvas.current?.save();
      },
      {
        yes: labels.save,
        no: labels.no,
        onNo: () => {
          onAnswer?.();
          dispatch(leaveBoard(id));
        },
      },
    ),
  );
  useEffect(() => {
    if (isLeaving) ask();
  }, [isLeaving]);

  return (
    <SketchCanvasWithUI
      ref={canvas}
      drawing={drawingOf(id)}
      image={board.photoUrl || undefined}
      lacksImage={isReady ? undefined : hasFailed ? 'failed' : 'awaited'}
      strokeColors={strokeColors}
      tools={tools}
      onToolChange={change => dispatch(lessonSession.actions.updateSmartboardToolState(change))}
      isViewSmartboardOnly={isViewSmartboardOnly}
      onClosePressed={() =>
        confirm(labels.closeTab, messages.confirmCloseTab, () => dispatch(closeBoard(id, board.state)), {
          isDestructive: true,
        })
      }
      onRefreshPress={() => refreshBoard(id)}
      savePreference={() => pagePreference(id)}
      onSketchSaved={(isSaved, path) =>
        tellSaved(isSaved, path, board.state === 'closed' ? () => dispatch(leaveBoard(id)) : undefined)
      }
    >
      {isReady ? null : (
        <View pointerEvents="box-none" aria-live="polite" style={styles.cover}>
          {hasFailed ? (
            <>
              <Icon name="close" size={40} color={COLOR.WHITE} />
              <Text style={styles.text}>{labels.unableToLoadSheetMusic}</Text>
              <Button title={labels.retry} onPress={retry} canRepeat />
            </>
          ) : (
            <>
              <Spinner color={COLOR.WHITE} />
              <Text style={styles.text}>{labels.waitingForSheetMusic}...</Text>
            </>
          )}
        </View>
      )}
    </SketchCanvasWithUI>
  );
}

const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.m,
    padding: space.l,
    backgroundColor: 'rgba(0, 0, 0, 0.6)',
  },
  text: { color: COLOR.WHITE, textAlign: 'center' },
});
