import { requireNativeModule } from 'expo';

type Pdf = {
  /** Of each page its width as a part of its height. Fails if the file is damaged or locked. */
  readPages: (uri: string) => Promise<number[]>;
  /** Draws a page, the first is 0, so many pixels wide. Gives the uri of the picture, which lies among the caches. */
  drawPage: (uri: string, page: number, width: number) => Promise<string>;
};

const native = () => requireNativeModule<Pdf>('Pdf');

export const readPages: Pdf['readPages'] = uri => native().readPages(uri);
export const drawPage: Pdf['drawPage'] = (...page) => native().drawPage(...page);
