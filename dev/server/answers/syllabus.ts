import * as api from '@/api';
import { answer, refuse } from '../answer';
import { newestFirst } from '../world/notices';
import { allPieces, findPieces, gradeName, musicTypesOf, titleOf } from '../world/syllabus';
import { inLang, type Texts } from '../world/texts';
import { timestamp, zoned } from '../world/times';

answer(api.getMusicTypes, ({ args, lang }) => ({
  musicTypes: musicTypesOf(Number(args.instrumentid), lang).map(({ id, name }) => ({ id, musicType: name })),
}));

for (const row of [api.getSyllabus, api.getSyllabusAbove] as const)
  answer(row as typeof api.getSyllabus, ({ args, lang }) => {
    const place = {
      instrumentId: Number(args.instrumentid),
      gradeId: Number(args.gradeid),
      musicTypeId: Number(args.musictypeid),
    };
    return {
      syllabi: findPieces(place, row === api.getSyllabusAbove).map(piece => ({
        id: piece.id,
        musicName: titleOf(piece, lang),
      })),
    };
  });

answer(api.getMusicPieceRequests, ({ world, user, lang }) => ({
  syllabiRequest: newestFirst(world.examBoard.pieceRequests.filter(({ byId }) => byId === user.record.id)).map(
    ({ id, date, piece, composer, gradeId, status, reason }) => ({
      id,
      piece,
      composer,
      grade: gradeName(gradeId, lang),
      submittedDateTime: zoned(date),
      status,
      reason: reason ? inLang(lang, reason) : null,
    }),
  ),
}));

const isNamed = (names: Texts, title: string) => names.some(name => name.toLowerCase() === title.trim().toLowerCase());
answer(api.checkIsSyllabusExist, ({ body }) => ({
  status: { isExist: allPieces.some(({ name }) => isNamed(name, body.pieceTitle)) },
}));
answer(api.submitNewSyllabusRequest, ({ world, user, fields, files }) => {
  const { gradeRequestedId, composerName: composer, pieceTitle: piece, videoLink } = fields;
  if (!composer.trim() || !piece.trim() || !videoLink || !files.musicSheet) refuse(422);
  world.examBoard.pieceRequests.push({
    id: world.newId(),
    byId: user.record.id,
    date: timestamp(),
    piece,
    composer,
    gradeId: Number(gradeRequestedId),
    status: 0,
  });
  return {};
});
