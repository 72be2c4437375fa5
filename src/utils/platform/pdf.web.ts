import type { PDFDocumentProxy } from 'pdfjs-dist';
import { Asset } from 'expo-asset';
import { readFile, toFileURL } from './fileURL';

/** Scans are often packed in ways that browsers don't know. */
const decoders: Partial<Record<string, number>> = {
  'jbig2.wasm': require('pdfjs-dist/wasm/jbig2.wasm'),
  'openjpeg.wasm': require('pdfjs-dist/wasm/openjpeg.wasm'),
};

class Decoders {
  async fetch({ filename }: { filename: string }) {
    const decoder = decoders[filename];
    if (!decoder) throw new Error(`no ${filename}`);
    return new Uint8Array(await (await readFile(Asset.fromModule(decoder).uri)).arrayBuffer());
  }
}

async function read<Result>(uri: string, take: (pdf: PDFDocumentProxy) => Promise<Result>) {
  const [{ getDocument }] = await Promise.all([
    import('pdfjs-dist/legacy/build/pdf.mjs'),
    // @ts-expect-error -- It has no types, and nothing to take: once there, it reads the files.
    import('pdfjs-dist/legacy/build/pdf.worker.mjs'),
  ]);
  const opening = getDocument({ data: await (await readFile(uri)).arrayBuffer(), BinaryDataFactory: Decoders });
  try {
    return await take(await opening.promise);
  } finally {
    await opening.destroy();
  }
}

/** Of each page its width as a part of its height. Fails if the file is damaged or locked. */
export const readPages = (uri: string) =>
  read(uri, pdf =>
    Promise.all(
      Array.from({ length: pdf.numPages }, async (_, index) => {
        const { width, height } = (await pdf.getPage(index + 1)).getViewport({ scale: 1 });
        return width / height;
      }),
    ),
  );

/** Draws a page, the first is 0, so many pixels wide. Gives the uri of the picture. */
export const drawPage = (uri: string, index: number, width: number) =>
  read(uri, async pdf => {
    const page = await pdf.getPage(index + 1);
    const viewport = page.getViewport({ scale: width / page.getViewport({ scale: 1 }).width });
    const canvas = Object.assign(document.createElement('canvas'), { width, height: Math.round(viewport.height) });
    await page.render({ canvas, viewport }).promise;
    const picture = await new Promise<Blob | null>(resolve => canvas.toBlob(resolve, 'image/jpeg', 0.9));
    return toFileURL(picture!, `page-${index + 1}.jpg`);
  });
