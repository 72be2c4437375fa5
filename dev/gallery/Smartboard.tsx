import { useRef, useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { SketchCanvasWithUI, type SketchCanvas } from '@/components/SketchCanvasWithUI';

export function Smartboard() {
  const { width, height } = useWindowDimensions();
  const [page] = useState(() => {
    const tall = Math.min(width * 4 / 3, height * 0.8);
    return { width: tall * 3 / 4, height: tall, backgroundColor: 'white' };
  });
  const board = useRef<SketchCanvas>(null);
  return (
    <View style={{ flex: 1, backgroundColor: '#ddd' }}>
      <SketchCanvasWithUI ref={handle => { board.current = handle; Object.assign(window, { board: handle }); }} user={7} canvasStyle={page} onRefreshPress={() => board.current?.clear()} onClosePressed={() => {}} />
    </View>
  );
}
