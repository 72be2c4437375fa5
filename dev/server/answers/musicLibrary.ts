import * as api from '@/api';
import type { LibraryPiece } from '@/api/musicLibrary';
import { answer, refuse, type Request } from '../answer';
import { priceIn } from '../world/events';
import { instrumentNames } from '../world/reference';
import {
  allPieces,
  findPieces,
  gradeName,
  instrumentName,
  musicTypesOf,
  pieceBy,
  titleOf,
  type SyllabusPiece,
} from '../world/syllabus';
import { inLang, type Texts } from '../world/texts';
import { FILM } from '../world/works';
import type { World } from '../world/world';

answer(api.getLibraryInstruments, ({ lang }) => ({
  instruments: instrumentNames.map((name, place) => ({
    id: place + 1,
    key: place + 1,
    label: inLang(lang, name),
    source: { uri: `/drawings/subject-${encodeURIComponent(name[0])}` },
  })),
}));

/** One piece of each grade is recommended, except of the diplomas. */
const isRecommended = ({ id, gradeId }: SyllabusPiece) => gradeId < 9 && id % 2 === 0;
const placeIn = (args: { instrumentId: string; gradeId: string }) => ({
  instrumentId: Number(args.instrumentId),
  gradeId: Number(args.gradeId),
});

answer(api.getLibraryMusicType, ({ args, lang }) => ({
  musicTypes: musicTypesOf(Number(args.instrumentId), lang).map(({ id, name }) => ({ key: id, label: name })),
  hasRecommended: findPieces(placeIn(args)).some(isRecommended),
}));

/** Every third piece is sold elsewhere. */
const isSoldHere = ({ id }: SyllabusPiece) => id % 3 > 0;

const found = ({ lang, origin }: Pick<Request, 'lang' | 'origin'>, pieces: SyllabusPiece[]) => ({
  ytEmbedUrlTemplate: 'https://www.youtube.com/embed/{YOUTUBE_ID}',
  result: pieces.map((piece): LibraryPiece => ({
    id: piece.id,
    musicName: titleOf(piece, lang),
    musicType: musicTypesOf(piece.instrumentId, lang).find(({ id }) => id === piece.musicTypeId)?.name ?? '',
    instrumentName: instrumentName(piece.instrumentId, lang),
    grade: gradeName(piece.gradeId, lang),
    popularity: isRecommended(piece) ? 6 : 3,
    linkToVideo: piece.id % 7 ? 'https://www.youtube.com/watch?v=aqz-KE-bpKQ' : null,
    linkToVideoCN: piece.id % 7 ? FILM.file : null,
    showSheetMusicPurchaseOption: Number(isSoldHere(piece)),
    musicSheetLink: `${origin}/lumaris/shop`,
  })),
});

const search = (words: string, textsOf: (piece: SyllabusPiece) => Texts) =>
  allPieces.filter(piece => textsOf(piece).some(text => text.toLowerCase().includes(words.trim().toLowerCase())));
answer(api.getLibraryByMusicName, request =>
  found(
    request,
    search(request.args.musicName, ({ name }) => name),
  ),
);
answer(api.getLibraryByComposer, request =>
  found(
    request,
    search(request.args.composer, ({ composer }) => composer),
  ),
);
answer(api.getLibraryByInstrumentAndGrade, request =>
  found(request, findPieces({ ...placeIn(request.args), musicTypeId: Number(request.args.musicTypeId) })),
);
answer(api.getRecommendedLibraryByInstrumentAndGrade, request =>
  found(request, findPieces(placeIn(request.args)).filter(isRecommended)),
);

/** Sheet music has the number of its piece. */
export function sheetMusicPrice(world: World, id?: number | string) {
  const piece = pieceBy(Number(id)) ?? refuse(404);
  return priceIn(world, { fee: 4 + piece.gradeId }, world.settings.country);
}
answer(api.getSheetMusicPrice, ({ world, args }) => ({
  sheetMusicPrice: { sheetMusicId: Number(args.sid), ...sheetMusicPrice(world, args.sid) },
}));
