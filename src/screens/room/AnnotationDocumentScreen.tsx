import { useState } from 'react';
import { pagePreference, tellSaved } from '@/components/board/savePicture';
import { SketchCanvasWithUI } from '@/components/board/SketchCanvasWithUI';
import { SmartboardPage } from '@/components/board/SmartboardPage';
import { Screen } from '@/components/screen/Screen';
import { labels } from '@/i18n/labels';
import { useAppSelector } from '@/store';
import { createDrawing, type Drawing } from '@/utils/board/createDrawing';
import type { SceneProps } from '@/utils/navigation';

/** One board by itself: of the room that the user is in, or else a photo or blank sheet that nobody else sees. */
export function AnnotationDocumentScreen({
  route: {
    params: { roomId, subSessionId = '', colorPalette, localImagePath },
  },
}: SceneProps<'annotationDocumentScreen'>) {
  const board = useAppSelector(state => state.lessonSession.annotationSessions[subSessionId]);
  const [drawing] = useState(() => {
    const own: Drawing = createDrawing('', (event, data) => own.change([{ event, data: { ...data, at: Date.now() } }]));
    return own;
  });
  return (
    <Screen title={labels.annotateMusicSheet} canScroll={false}>
      {board ? (
        <SmartboardPage id={subSessionId} board={board} strokeColors={colorPalette} />
      ) : (
        <SketchCanvasWithUI
          drawing={drawing}
          image={localImagePath}
          strokeColors={colorPalette}
          savePreference={() => pagePreference(roomId)}
          onSketchSaved={tellSaved}
        />
      )}
    </Screen>
  );
}
