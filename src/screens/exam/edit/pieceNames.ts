import { labels } from '@/i18n/labels';

export const pieceNames = [labels.piece1, labels.piece2, labels.piece3, labels.piece4, labels.piece5];
