import * as api from '@/api';
import { answer } from '../answer';
import { examVideos } from '../world/examVideos';
import { instruments } from '../world/reference';

answer(api.getExamVideoPreview, ({ lang }) => ({
  examVideos: Object.fromEntries([1, 2, 3].map(level => [level, examVideos(lang, { level }).slice(0, 3)])),
  instruments: instruments(lang).map(({ id, name }) => ({ id, instrumentName: name })),
}));
