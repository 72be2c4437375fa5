import { labels } from '@/i18n/labels';

/** An exam may have any number of pieces. */
export const pieceName = (index: number) => labels.piece1.replace('1', String(index + 1));
