import { lazy, Suspense, useEffect, useImperativeHandle, useRef, useState, useSyncExternalStore, type ComponentRef, type ComponentType, type Ref } from 'react';
import { ActivityIndicator, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { COLOR, radius, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { alert } from '@/utils/platform/alert';
import { requestSingleAndroidPermission } from '@/utils/platform/permissions';
import { loadSkia } from '@/utils/platform/skia';
import type { BoardCanvasProps } from './board/BoardCanvas';
import { createDrawing } from './board/createDrawing';
import type { BoardText } from './board/placeTexts';
import { savePicture, type SavePreference } from './board/savePicture';
import type { Stroke } from './board/strokes';
import { ToolBar, type BoardTool } from './board/ToolBar';
import { ToolPanel } from './board/ToolPanel';
import { ERASER, inkOf, paletteOf, widthsBetween, type ChosenTools, type ToolChange, type Tools } from './board/tools';
import { Icon } from './Icon';
import { Notice } from './Notice';
import { Touchable } from './Touchable';
import { ZoomableView } from './ZoomableView';

export type SketchCanvas = {
  /** Draws a stroke that came from somebody else. */
  addPath: (stroke: object) => void;
  deletePath: (id: unknown) => void;
  clear: () => void;
  /** Takes back the user's own last stroke and answers its id. */
  undo: () => string | undefined;
  save: () => Promise<void>;
};

type SketchCanvasWithUIProps = {
  ref?: Ref<SketchCanvas>;
  /** Size and ground of the board. */
  canvasStyle?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  /** Marks the user's own strokes: only these can be taken back. */
  user?: number | string;
  /** The picture under the strokes. */
  image?: string;
  texts?: readonly BoardText[];
  strokeColors?: readonly { color: string }[] | '';
  defaultStrokeIndex?: number;
  defaultStrokeWidth?: number;
  minStrokeWidth?: number;
  maxStrokeWidth?: number;
  strokeWidthStep?: number;
  /** Tools kept by the owner, who also takes the changes. What is null the board keeps itself. */
  tools?: Tools;
  onToolChange?: (change: ToolChange) => void;
  /** The board can be looked at, enlarged and saved, no more. */
  isViewSmartboardOnly?: boolean;
  onStrokeEnd?: (stroke: Stroke) => void;
  /** Gets the id of the stroke that was taken back. */
  onUndoPressed?: (id: string) => void;
  onClearPressed?: () => void;
  onClosePressed?: () => void;
  onRefreshPress?: () => void;
  /** How and under which name a picture is saved. */
  savePreference?: () => SavePreference;
  /** Gets the path, if the phone's albums know one. */
  onSketchSaved?: (isSaved: boolean, path: string) => void;
};

const isSet = (value: unknown) => Boolean(value) || value === false;
const setIn = (tools: Partial<Tools> = {}) => Object.fromEntries(Object.entries(tools).filter(([, value]) => isSet(value))) as Partial<ChosenTools>;

/** A board that several people draw on, with its tools. What they draw stays until the component goes. */
export function SketchCanvasWithUI({
  ref, canvasStyle, containerStyle, user = '', image, texts, strokeColors, defaultStrokeIndex = 0, defaultStrokeWidth = 1,
  minStrokeWidth = 1, maxStrokeWidth = 28, strokeWidthStep = 3, tools, onToolChange, isViewSmartboardOnly = false,
  onStrokeEnd, onUndoPressed, onClearPressed, onClosePressed, onRefreshPress, savePreference, onSketchSaved,
}: SketchCanvasWithUIProps) {
  const [drawing] = useState(createDrawing);
  const [{ Canvas }, setFetched] = useState(fetched);
  const [size, setSize] = useState({ width: 0, height: 0 });
  const [zoom, setZoom] = useState({ scale: 1, offsetX: 0, offsetY: 0 });
  const zoomable = useRef<ComponentRef<typeof ZoomableView>>(null);

  useEffect(() => { void requestSingleAndroidPermission('WRITE_EXTERNAL_STORAGE', labels.permission, messages.writeExternalPermission); }, []);

  const colors = paletteOf(strokeColors, defaultStrokeIndex);
  const widths = widthsBetween(minStrokeWidth, maxStrokeWidth, strokeWidthStep);
  const [own, setOwn] = useState<Partial<Tools>>({});
  const { selectedPenColor, lastPenColor, penStrokeWidth, eraserStrokeWidth, isScalable, smartboardPanelCollapsed }: ChosenTools = {
    selectedPenColor: colors[defaultStrokeIndex]?.color ?? colors[0].color,
    lastPenColor: colors[defaultStrokeIndex]?.color ?? colors[0].color,
    penStrokeWidth: defaultStrokeWidth,
    eraserStrokeWidth: widths[widths.length - 1],
    isScalable: false,
    smartboardPanelCollapsed: true,
    ...setIn(own),
    ...setIn(tools),
  };
  const isErasing = selectedPenColor === ERASER;

  const change = (changes: Partial<Tools>) => {
    setOwn(former => ({ ...former, ...changes }));
    Object.entries(changes).forEach(([prop, value]) => onToolChange?.({ prop, value } as ToolChange));
  };
  const takePen = () => change({ selectedPenColor: lastPenColor, isScalable: false, smartboardPanelCollapsed: isErasing || !smartboardPanelCollapsed });
  const takeEraser = () => change({ selectedPenColor: ERASER, isScalable: false, smartboardPanelCollapsed: !isErasing || !smartboardPanelCollapsed });
  const takeHand = () => { if (!isScalable) change({ isScalable: true }); };

  const eraseAll = () => alert(labels.eraseAll, messages.confirmClearSmartboard, [
    { text: labels.cancel, style: 'cancel' },
    {
      text: labels.ok,
      onPress: () => {
        drawing.clear();
        takePen();
        onClearPressed?.();
      },
    },
  ], { cancelable: false });

  const canUndo = useSyncExternalStore(drawing.subscribe, () => drawing.getStrokes().some(stroke => stroke.user === String(user)));
  const undo = () => drawing.undo(String(user));
  const pressUndo = () => {
    const id = undo();
    if (id !== undefined) onUndoPressed?.(id);
  };

  const [isSaving, setSaving] = useState(false);
  const save = async () => {
    setSaving(true);
    const { isSaved, path } = await savePicture({ strokes: drawing.getStrokes(), size, image, texts, ...savePreference?.() });
    setSaving(false);
    onSketchSaved?.(isSaved, path);
  };
  useImperativeHandle(ref, () => ({ addPath: drawing.add, deletePath: drawing.remove, clear: drawing.clear, undo, save }));

  const drawingTools: BoardTool[] = [
    { icon: 'pen', label: labels.pen, color: lastPenColor, isChosen: !isErasing && !isScalable, onPress: takePen },
    { icon: 'eraser', label: labels.eraser, color: COLOR.LUMARIS_RED, isChosen: isErasing && !isScalable, onPress: takeEraser },
    { icon: 'cursor-pointer', label: labels.moveAndZoom, color: '#6CC4EE', isChosen: isScalable, onPress: takeHand },
    { icon: 'undo-variant', label: labels.undo, color: '#39579A', isDisabled: !canUndo, onPress: pressUndo },
  ];
  const toolBar: BoardTool[] = [
    ...isViewSmartboardOnly ? [] : drawingTools,
    { icon: 'download', label: labels.save, color: COLOR.SUCCESS, isBusy: isSaving, onPress: save },
    ...onClosePressed && !isViewSmartboardOnly ? [{ icon: 'delete', label: labels.closeTab, color: '#777', onPress: onClosePressed } as const] : [],
    ...onRefreshPress ? [{ icon: 'refresh', label: labels.refresh, color: '#F5245B', onPress: onRefreshPress } as const] : [],
  ];

  return (
    <View style={[styles.container, containerStyle]}>
      <ZoomableView ref={zoomable} minScale={1} maxScale={5} scalable={isScalable || isViewSmartboardOnly || 'twoFingers'} onScaleChange={setZoom}>
        <View style={[styles.board, canvasStyle]} onLayout={({ nativeEvent: { layout } }) => setSize(layout)}>
          <Suspense fallback={<ActivityIndicator size="large" color={COLOR.LUMARIS_RED} aria-label={labels.loading} style={StyleSheet.absoluteFill} />}>
            <Canvas
              retry={() => {
                fetched = fetchCanvas();
                setFetched(fetched);
              }}
              drawing={drawing}
              size={size}
              user={String(user)}
              color={inkOf(selectedPenColor)}
              strokeWidth={isErasing ? eraserStrokeWidth : penStrokeWidth}
              image={image}
              texts={texts}
              scale={zoom.scale}
              isLocked={isScalable || isViewSmartboardOnly}
              onStrokeEnd={stroke => {
                onStrokeEnd?.(stroke);
                if (!smartboardPanelCollapsed) change({ smartboardPanelCollapsed: true });
              }}
            />
          </Suspense>
        </View>
      </ZoomableView>
      <View pointerEvents="box-none" style={styles.tools}>
        {zoom.scale > 1 || zoom.offsetX || zoom.offsetY ? (
          <Touchable aria-label={labels.resetZoom} onPress={() => zoomable.current?.resetView()} hitSlop={4} style={styles.reset}>
            <Icon name="open-in-full" size={20} color={COLOR.WHITE} />
          </Touchable>
        ) : null}
        <ToolBar tools={toolBar} />
        {smartboardPanelCollapsed || isViewSmartboardOnly ? null : (
          <ToolPanel
            colors={isErasing ? undefined : colors}
            color={selectedPenColor}
            onColor={color => change({ selectedPenColor: color, lastPenColor: color })}
            widths={isErasing ? widths.toReversed() : widths}
            width={isErasing ? eraserStrokeWidth : penStrokeWidth}
            onWidth={width => change(isErasing ? { eraserStrokeWidth: width } : { penStrokeWidth: width })}
            onEraseAll={eraseAll}
          />
        )}
      </View>
    </View>
  );
}

type FetchedProps = BoardCanvasProps & { retry: () => void };

/** The canvas with its drawing engine, or a notice when they could not be fetched. */
const fetchCanvas = () => ({
  Canvas: lazy<ComponentType<FetchedProps>>(() => loadSkia().then(() => import('./board/BoardCanvas')).then(
    ({ BoardCanvas }) => ({ default: BoardCanvas }),
    () => ({ default: FetchFailed }),
  )),
});

/** Shared, so that only the first board waits. */
let fetched = fetchCanvas();

const FetchFailed = ({ retry }: FetchedProps) => <Notice icon="error-outline" text={messages.unableToLoadContent} action={labels.retry} onPress={retry} />;

const styles = StyleSheet.create({
  container: { flex: 1 },
  board: { width: '100%', height: '100%', alignSelf: 'center', overflow: 'hidden' },
  tools: { position: 'absolute', left: 0, right: 0, bottom: 0, alignItems: 'center' },
  reset: { alignSelf: 'flex-end', width: 40, height: 40, margin: space.s, alignItems: 'center', justifyContent: 'center', borderRadius: radius.round, backgroundColor: 'rgba(0, 0, 0, 0.5)' },
});
