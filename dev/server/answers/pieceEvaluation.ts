/*
 * Sells evaluations of a single piece and carries them from purchase to report. buyEvaluation
 * prices the option and returns the function that enrols the student, which the card rows here
 * call at once. After that, the student or teacher fills in the piece and its video, saves as
 * often as needed while the evaluation is open, and sends it in to the examiner. The list, detail,
 * save and send answers are registered once per role from one table, and they work on the
 * evaluations held by world.examBoard.
 */
import * as api from '@/api';
import type { PieceSource } from '@/api/pieceEvaluation';
import { getPEResultGrade } from '@/utils/exam/grades';
import { answer, refuse, type Request } from '../answer';
import { takeIn } from '../examiner';
import { priceIn } from '../world/events';
import {
  enrolPiece,
  evaluationOptions,
  expiryOf,
  isFor,
  isOpen,
  type Charge,
  type HeldEvaluation,
} from '../world/exams';
import { newestFirst } from '../world/notices';
import { gradeName, instrumentName, musicTypesOf } from '../world/syllabus';
import { inLang } from '../world/texts';
import { zoned } from '../world/times';
import { isGoodCard } from '../world/wallets';
import { candidateIn, studentNames } from './exam';

answer(api.getPieceEvaluationPrice, ({ world, lang }) => {
  const { country } = world.settings;
  // A fee of 0 is priced just to learn the country's currency; the real prices follow per option.
  return {
    currencyCode: priceIn(world, { fee: 0 }, country).currencyCode,
    prices: evaluationOptions.map(({ value, name, fee }) => ({
      value,
      label: inLang(lang, name),
      price: priceIn(world, { fee }, country).price,
    })),
  };
});

type Wanted = {
  instrumentId: number | string;
  optionId?: number | string;
  studentId?: number | null;
  paymentCurrency: string;
};

/** Gives what enrols the student once the payment has arrived. */
export function buyEvaluation(request: Pick<Request, 'world' | 'user'>, wanted: Wanted, gateway: Charge['gateway']) {
  const { world, user } = request;
  // optionId may come as a number or as text, so it is compared as text: 2 finds the option whose
  // value is '2'. An unknown option is refused with 422.
  const { value: optionId, fee } =
    evaluationOptions.find(({ value }) => value === String(wanted.optionId)) ?? refuse(422);
  // There are two price regions here: 'CNY' gives 'CN', and any other currency falls back to 'AU',
  // whose currency is then the one charged.
  const { price: amount, currencyCode: currency } = priceIn(
    world,
    { fee },
    wanted.paymentCurrency === 'CNY' ? 'CN' : 'AU',
  );
  const studentId = candidateIn(request, wanted.studentId);
  const charge = { amount, currency, gateway };
  // Option, price and candidate are settled before this point, so the returned function holds a
  // fixed charge. Nothing is enrolled until it is called.
  return () => {
    const { id } = enrolPiece(world, user, { studentId, instrumentId: Number(wanted.instrumentId), optionId, charge });
    return { pieceEvaluationId: id };
  };
}

for (const row of [api.candidateEnrolNewPieceEvaluationAndPay, api.teacherEnrolNewPieceEvaluationAndPay] as const)
  answer(row as typeof api.teacherEnrolNewPieceEvaluationAndPay, request => {
    // The wish is checked before the card, and enrol() runs after both, so a refused card leaves
    // no evaluation behind.
    const enrol = buyEvaluation(request, request.body, 'BT');
    if (!isGoodCard(request.body.paymentMethodNonce)) refuse(402);
    return enrol();
  });

/**
 * The assertion relies on stored evaluations carrying a known option, as buyEvaluation ensures.
 * Removing an option that is still in use would make the detail answer throw.
 */
const optionName = ({ optionId }: HeldEvaluation) => evaluationOptions.find(({ value }) => value === optionId)!.name;

/**
 * The loop below unpacks each row by position: role, list, details, save, send. The casts give the
 * teacher's calls the student's types, so that one set of handlers serves both.
 */
const rows = [
  [
    'student',
    api.getStudentPieceEvaluations,
    api.getStudentPieceEvaluationDetails,
    api.saveStudentPieceEvaluationDetails,
    api.submitStudentPieceEvaluationDetails,
  ],
  [
    'teacher',
    api.getTeacherPieceEvaluations as unknown as typeof api.getStudentPieceEvaluations,
    api.getTeacherPieceEvaluationDetails as unknown as typeof api.getStudentPieceEvaluationDetails,
    api.saveTeacherPieceEvaluationDetails as unknown as typeof api.saveStudentPieceEvaluationDetails,
    api.submitTeacherPieceEvaluationDetails as unknown as typeof api.submitStudentPieceEvaluationDetails,
  ],
] as const;
for (const [role, list, details, save, send] of rows) {
  // Matches the id and the user's claim to it in this role together, so an evaluation of somebody
  // else is a 404, just like an unknown id.
  const evaluationBy = ({
    world,
    user,
    args,
  }: Pick<Request<{ pieceEvaluationId: string }>, 'world' | 'user' | 'args'>) =>
    world.examBoard.evaluations.find(
      evaluation => evaluation.id === Number(args.pieceEvaluationId) && isFor(world, user, role)(evaluation),
    ) ?? refuse(404);

  // The recommended grade is the mark divided by 12, rounded down: 87 / 12 is 7.25, which gives
  // grade 7, and 100 gives 8. An unmarked evaluation has null instead, whereas a mark of 0 still
  // counts as marked.
  answer(list, ({ world, user, lang }) => ({
    pieceEvaluations: newestFirst(world.examBoard.evaluations.filter(isFor(world, user, role))).map(evaluation => ({
      id: evaluation.id,
      instrumentName: instrumentName(evaluation.instrumentId, lang),
      examStatus: evaluation.status,
      paymentDate: zoned(evaluation.date),
      expiryDate: expiryOf(evaluation),
      marks: evaluation.mark,
      markedDateTime: evaluation.markedAt ? zoned(evaluation.markedAt) : null,
      recommendedGrade: evaluation.mark === undefined ? null : gradeName(Math.floor(evaluation.mark / 12), lang),
      ...studentNames(world, evaluation, role),
    })),
  }));

  answer(details, request => {
    const { world, lang } = request;
    const { id, instrumentId, ...evaluation } = evaluationBy(request);
    const { musicTypeId, pieceNameId, videoLink, pieceNameOwn, pieceComposerOwn, vmxBased } = evaluation;
    return {
      data: {
        pieceEvaluationId: id,
        instrumentId,
        instrumentName: instrumentName(instrumentId, lang),
        optionName: inLang(lang, optionName({ id, instrumentId, ...evaluation })),
        musicTypes: musicTypesOf(instrumentId, lang).map(({ id: typeId, name }) => ({ id: typeId, label: name })),
        musicTypeId,
        pieceNameId,
        videoLink,
        videoLinkOwn: videoLink,
        pieceNameOwn,
        pieceComposerOwn,
        vmxBased,
        ...studentNames(world, evaluation, role),
      },
    };
  });

  // Saving and sending store the same fields; sending then also hands the evaluation in.
  for (const row of [save, send])
    answer(row as typeof save, request => {
      const evaluation = evaluationBy(request);
      // Once an evaluation is no longer open, both saving and sending are refused, so its content
      // can't change any more.
      if (!isOpen(evaluation)) refuse(409);
      const { musicTypeId, pieceNameId, videoLink, pieceNameOwn, pieceComposerOwn, vmxBased } = request.fields;
      // Changes the held evaluation in place. Number(...) || null turns a missing, empty, zero or
      // unreadable id into null.
      Object.assign(evaluation, {
        musicTypeId: Number(musicTypeId) || null,
        pieceNameId: Number(pieceNameId) || null,
        videoLink,
        pieceNameOwn,
        pieceComposerOwn,
        vmxBased: (vmxBased ?? '') as PieceSource | '',
      });
      // Must follow the assignment, so that what is taken in includes the fields sent with this
      // very request.
      if (row === send) takeIn(request.world, evaluation);
      return {};
    });
}

answer(api.sendPieceEvaluationReportToEmail, ({ world, user, lang, body }) => {
  const evaluation =
    world.examBoard.evaluations.filter(isFor(world, user, 'teacher')).find(({ id }) => id === body.pieceEvaluationId) ??
    refuse(404);
  // The default is evaluated only when mark is undefined, so an unmarked evaluation is refused
  // with 409 and a mark of 0 is still reported.
  const { mark = refuse(409), instrumentId } = evaluation;
  world.mails.push({
    to: user.record.email,
    subject: inLang(lang, ['Your performance evaluation', '您的演奏评测报告', '您的演奏評測報告']),
    text: `${instrumentName(instrumentId, lang)}: ${getPEResultGrade(mark)} (${mark}%)`,
  });
  return {};
});
