import { useEffect, useEffectEvent, useRef } from 'react';
import { readFile } from './fileURL';
import type { PdfViewProps } from './pdfTypes';

/** Shows the pages of a PDF one below the other. It fills the view it stands in. */
export function PdfView({ uri, isPreview = false, onPageCount, onError }: PdfViewProps) {
  const box = useRef<HTMLDivElement>(null);
  const tellCount = useEffectEvent((count: number) => onPageCount?.(count));
  const fail = useEffectEvent(() => onError?.());

  useEffect(() => {
    let isCurrent = true;
    const draw = async () => {
      const [{ getDocument }, worker] = await Promise.all([
        import('pdfjs-dist/legacy/build/pdf.mjs'),
        // @ts-expect-error The package has no types for it.
        import('pdfjs-dist/legacy/build/pdf.worker.mjs'),
      ]);
      // Found here, the reader needs no script of its own from the server.
      Object.assign(globalThis, { pdfjsWorker: worker });
      const task = getDocument({ data: await (await readFile(uri)).arrayBuffer() });
      try {
        const pdf = await task.promise;
        if (!isCurrent) return;
        tellCount(pdf.numPages);
        box.current?.replaceChildren();
        for (let place = 1; isCurrent && place <= (isPreview ? 1 : pdf.numPages); place++) {
          const page = await pdf.getPage(place);
          const viewport = page.getViewport({ scale: 1.5 });
          const canvas = Object.assign(document.createElement('canvas'), { width: viewport.width, height: viewport.height });
          canvas.style.cssText = 'display: block; width: 100%; margin-bottom: 8px';
          await page.render({ canvas, viewport }).promise;
          if (isCurrent) box.current?.append(canvas);
        }
      } finally {
        await task.destroy();
      }
    };
    draw().catch(() => { if (isCurrent) fail(); });
    return () => { isCurrent = false; };
  }, [uri, isPreview]);

  return <div ref={box} style={style} />;
}

const style = { width: '100%', height: '100%', overflow: 'auto' } as const;
