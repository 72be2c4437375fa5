import {
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
  useState,
  useSyncExternalStore,
  type ComponentRef,
  type ReactNode,
  type Ref,
} from 'react';
import { Dimensions, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { COLOR, radius, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { confirm } from '@/utils/confirm';
import type { Drawing } from '@/utils/board/createDrawing';
import { requestSingleAndroidPermission } from '@/utils/platform/permissions';
import { LazyCanvas } from './LazyCanvas';
import type { BoardText } from './placeTexts';
import { savePicture, type SavePreference } from './savePicture';
import { ROW_HEIGHT, ToolBar, TOOLS_WIDTH, type BoardTool } from './ToolBar';
import { ToolPanel } from './ToolPanel';
import { inkOf, paletteOf, widthsBetween, type ToolChange, type Tools } from './tools';
import { useTools } from './useTools';
import { Icon } from '@/components/basics/Icon';
import { Touchable } from '@/components/basics/Touchable';
import { useIsSideways } from '@/components/media/useIsSideways';
import { ZoomableView } from '@/components/media/ZoomableView';

export type SketchCanvas = {
  save: () => void;
};

type SketchCanvasWithUIProps = {
  ref?: Ref<SketchCanvas>;
  drawing: Drawing;
  /** The picture under the strokes, fitted into the board. */
  image?: string;
  /** A picture that belongs there isn't here: it is on its way, or couldn't be fetched. The board is saved once it has it. */
  lacksImage?: 'awaited' | 'failed';
  texts?: readonly BoardText[];
  /** The pen colours on offer. */
  strokeColors?: readonly { color: string }[] | '';
  defaultStrokeIndex?: number;
  defaultStrokeWidth?: number;
  minStrokeWidth?: number;
  maxStrokeWidth?: number;
  strokeWidthStep?: number;
  /** The tools as an owner keeps them for several boards; the owner also takes the changes. */
  tools?: Tools;
  onToolChange?: (change: ToolChange) => void;
  /** The board can be looked at, enlarged and saved, no more. */
  isViewSmartboardOnly?: boolean;
  onClosePressed?: () => void;
  onRefreshPress?: () => void;
  savePreference?: () => SavePreference;
  /** Gets the path, unless the phone's albums have none. */
  onSketchSaved?: (isSaved: boolean, path: string) => void;
  /** Lies over the sheet and below the tools. */
  children?: ReactNode;
};

/** A board that several people draw on, with its tools. */
export function SketchCanvasWithUI({
  ref,
  drawing,
  image,
  lacksImage,
  texts,
  strokeColors,
  defaultStrokeIndex = 0,
  defaultStrokeWidth = 1,
  minStrokeWidth = 1,
  maxStrokeWidth = 28,
  strokeWidthStep = 3,
  tools,
  onToolChange,
  isViewSmartboardOnly = false,
  onClosePressed,
  onRefreshPress,
  savePreference,
  onSketchSaved,
  children,
}: SketchCanvasWithUIProps) {
  const canUndo = useSyncExternalStore(drawing.subscribe, drawing.canUndo);
  const [size] = useState(sheetSize);
  const [zoom, setZoom] = useState({ scale: 1, offsetX: 0, offsetY: 0 });
  const zoomable = useRef<ComponentRef<typeof ZoomableView>>(null);
  const [isToBeSaved, setToBeSaved] = useState(false);
  const insets = useSafeAreaInsets();
  const isSideways = useIsSideways();

  const { colors, color } = paletteOf(strokeColors, defaultStrokeIndex);
  const widths = widthsBetween(minStrokeWidth, maxStrokeWidth, strokeWidthStep);
  const { isErasing, isScalable, selectedPenColor, lastPenColor, strokeWidth, smartboardPanelCollapsed, ...hand } =
    useTools({
      defaults: {
        selectedPenColor: color,
        lastPenColor: color,
        penStrokeWidth: defaultStrokeWidth,
        eraserStrokeWidth: widths[widths.length - 1],
        isScalable: false,
        smartboardPanelCollapsed: true,
      },
      tools,
      onToolChange,
    });

  useEffect(() => {
    void requestSingleAndroidPermission('WRITE_EXTERNAL_STORAGE', labels.permission, messages.writeExternalPermission);
  }, []);

  const save = () => setToBeSaved(true);
  useImperativeHandle(ref, () => ({ save }));
  const saveNow = useEffectEvent(() => {
    const board = { strokes: drawing.getStrokes(), size, image, texts, ...savePreference?.() };
    void savePicture(board).then(({ isSaved, path }) => {
      setToBeSaved(false);
      onSketchSaved?.(isSaved, path);
    });
  });
  useEffect(() => {
    if (isToBeSaved && !lacksImage) saveNow();
  }, [isToBeSaved, lacksImage]);

  const eraseAll = () => {
    drawing.clear();
    hand.takePen();
  };
  const askToEraseAll = () =>
    confirm(labels.eraseAll, messages.confirmClearSmartboard, eraseAll, { isDestructive: true });

  const drawingTools: BoardTool[] = [
    { icon: 'pen', label: labels.pen, color: lastPenColor, isChosen: !isErasing && !isScalable, onPress: hand.takePen },
    {
      icon: 'eraser',
      label: labels.eraser,
      color: COLOR.LUMARIS_RED,
      isChosen: isErasing && !isScalable,
      onPress: hand.takeEraser,
    },
    {
      icon: 'cursor-pointer',
      label: labels.moveAndZoom,
      color: '#6CC4EE',
      isChosen: isScalable,
      onPress: hand.takeHand,
    },
    { icon: 'undo-variant', label: labels.undo, color: '#39579A', isDisabled: !canUndo, onPress: drawing.undo },
  ];
  const barTools: BoardTool[] = [
    ...(isViewSmartboardOnly ? [] : drawingTools),
    {
      icon: 'download',
      label: labels.save,
      color: COLOR.SUCCESS,
      isBusy: isToBeSaved && lacksImage !== 'failed',
      isDisabled: lacksImage === 'failed',
      onPress: save,
    },
    ...(onClosePressed && !isViewSmartboardOnly
      ? [{ icon: 'delete', label: labels.closeTab, color: '#777', onPress: onClosePressed } as const]
      : []),
    ...(onRefreshPress
      ? [{ icon: 'refresh', label: labels.refresh, color: '#F5245B', onPress: onRefreshPress } as const]
      : []),
  ];

  const panel =
    smartboardPanelCollapsed || isViewSmartboardOnly ? null : (
      <ToolPanel
        colors={isErasing ? undefined : colors}
        color={selectedPenColor}
        onColor={hand.takeColor}
        widths={isErasing ? [...widths].reverse() : widths}
        width={strokeWidth}
        onWidth={hand.takeWidth}
        onEraseAll={askToEraseAll}
      />
    );

  return (
    <View style={styles.fill}>
      <View style={[styles.fill, isSideways && { marginBottom: ROW_HEIGHT + insets.bottom }]}>
        <ZoomableView
          ref={zoomable}
          minScale={1}
          maxScale={5}
          scalable={isScalable || isViewSmartboardOnly}
          onScaleChange={setZoom}
        >
          <View style={[styles.board, size]}>
            <LazyCanvas
              drawing={drawing}
              size={size}
              color={inkOf(selectedPenColor)}
              strokeWidth={strokeWidth}
              image={image}
              texts={texts}
              scale={zoom.scale}
              isLocked={isScalable || isViewSmartboardOnly}
              onStrokeEnd={hand.closePanel}
            />
          </View>
        </ZoomableView>
        {children}
      </View>
      <View pointerEvents="box-none" style={styles.tools}>
        {zoom.scale > 1 || zoom.offsetX || zoom.offsetY ? (
          <Touchable
            aria-label={labels.resetZoom}
            onPress={() => zoomable.current?.resetView()}
            hitSlop={4}
            style={[styles.reset, { marginRight: insets.right + space.s }]}
          >
            <Icon name="open-in-full" size={20} color={COLOR.WHITE} />
          </Touchable>
        ) : null}
        {isSideways && panel ? <View style={[styles.beside, { marginRight: insets.right }]}>{panel}</View> : null}
        <ToolBar tools={barTools} isRow={isSideways} />
        {isSideways ? null : panel}
      </View>
    </View>
  );
}

/** An upright sheet as large as the window lets it be. It stays so when the phone is turned. */
function sheetSize() {
  const { width, height } = Dimensions.get('window');
  const length = Math.min((width * 4) / 3, height * 0.8);
  return { width: (length * 3) / 4, height: length };
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  board: { alignSelf: 'center', overflow: 'hidden', backgroundColor: COLOR.WHITE },
  tools: { position: 'absolute', left: 0, right: 0, bottom: 0, alignItems: 'center' },
  // Over the tools, not over the tabs.
  beside: { alignSelf: 'flex-end', width: TOOLS_WIDTH },
  reset: {
    alignSelf: 'flex-end',
    width: 40,
    height: 40,
    margin: space.s,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: COLOR.SHADE,
  },
});
