import { fileURLToPath } from 'node:url';
import type { StoredFile } from './arrival';

type Canvases = {
  create: (width: number, height: number) => { canvas: HTMLCanvasElement & { toBuffer: (type: string) => Uint8Array } };
};

/** The pages of a PDF file as pictures. */
export async function pagesOf({ name, bytes }: StoredFile): Promise<StoredFile[]> {
  const { getDocument } = await import('pdfjs-dist/legacy/build/pdf.mjs');
  const folder = fileURLToPath(new URL('.', import.meta.resolve('pdfjs-dist/package.json')));
  const opening = getDocument({
    data: new Uint8Array(bytes),
    wasmUrl: `${folder}wasm/`,
    cMapUrl: `${folder}cmaps/`,
    standardFontDataUrl: `${folder}standard_fonts/`,
  });
  const pdf = await opening.promise;
  const pages: StoredFile[] = [];
  for (let number = 1; number <= pdf.numPages; number++) {
    const page = await pdf.getPage(number);
    const viewport = page.getViewport({ scale: 1200 / page.getViewport({ scale: 1 }).width });
    const { canvas } = (pdf.canvasFactory as Canvases).create(viewport.width, viewport.height);
    await page.render({ canvas, viewport }).promise;
    pages.push({ name: `${name}-${number}.png`, type: 'image/png', bytes: canvas.toBuffer('image/png') });
  }
  await opening.destroy();
  return pages;
}
