import * as api from '@/api';
import { answer } from '../answer';
import { examVideos } from '../world/examVideos';
import { pageOf } from '../world/pages';
import { instruments } from '../world/reference';

answer(api.getExamVideoPreview, ({ lang }) => ({
  examVideos: Object.fromEntries([1, 2, 3].map(level => [level, examVideos(lang, { levels: [level] }).slice(0, 3)])),
  instruments: instruments(lang).map(({ id, name }) => ({ id, instrumentName: name })),
}));
answer(api.getExamVideo, ({ lang, body }) => {
  const found = examVideos(lang, { levels: body.level, instrumentIds: body.instruments });
  const byName = found.toSorted((one, other) => one.piece_name.localeCompare(other.piece_name));
  const sorted = { DEFAULT: found, NAME_AZ: byName, NAME_ZA: byName.toReversed() };
  return { examVideos: pageOf(sorted[body.sort], body.page) };
});
