/*
 * Answers requests about exams: listing them, filling in and submitting the form, enrolling,
 * appealing, and mailing results. Where a request names an exam, examBy or resultBy finds it and
 * decides in the same step whether the user may have it; the handler then reads or changes that
 * held record in place. The exported helpers keep working out a price apart from booking, so that
 * payment can be settled in between. A refusal has to end the request on the spot, because the
 * lines after each check rely on it having passed.
 */
import * as api from '@/api';
import type { Exam, ExamListType } from '@/api/exam';
import { getExamPrice } from '@/utils/exam/examPrice';
import { getResultGrade } from '@/utils/exam/grades';
import { answer, refuse, type Request } from '../answer';
import type { StoredFile } from '../arrival';
import { takeIn } from '../examiner';
import { couponOf } from '../world/discounts';
import {
  appeal,
  enrolInExam,
  examListTypes,
  examPrice,
  examsIn,
  expiryOf,
  isFor,
  isOpen,
  type Charge,
  type HeldExam,
} from '../world/exams';
import { examVideos } from '../world/examVideos';
import { pageOf } from '../world/pages';
import type { Person } from '../world/people';
import { countryName } from '../world/places';
import { instruments } from '../world/reference';
import { gradeName, instrumentName, pieceBy, titleOf } from '../world/syllabus';
import { inLang, type Lang } from '../world/texts';
import { zoned } from '../world/times';
import { isGoodCard } from '../world/wallets';
import type { World } from '../world/world';
import { candidatesOf } from './user';

type Asker = Pick<Request, 'world' | 'user' | 'lang'>;
type Role = 'student' | 'teacher';

/** Only a teacher is told whose exam it is. */
export const studentNames = (world: World, { studentId }: { studentId: number }, role: Role) => {
  if (role === 'student') return {};
  // The studentId of an exam has to belong to a person in the world. An unknown one would throw
  // here rather than end in a refusal.
  const { firstName, lastName } = world.personById(studentId)!.record;
  return { studentFirstName: firstName, studentLastName: lastName };
};

/**
 * Steps that have not happened yet go out as null. The names and psId are spread in instead, so
 * for a student those keys are absent altogether: spreading false or an empty object adds nothing.
 */
const examFor = ({ world, lang }: Asker, exam: HeldExam, role: Role): Exam => ({
  id: exam.id,
  instrumentName: instrumentName(exam.instrumentId, lang),
  grade: gradeName(exam.gradeId, lang),
  gradeId: exam.gradeId,
  examStatus: exam.status,
  mark: exam.mark,
  paymentDateTime: zoned(exam.date),
  expiryDateTime: expiryOf(exam),
  reworkDateTime: exam.reworkAt ? zoned(exam.reworkAt) : null,
  appealDateTime: exam.appeal ? zoned(exam.appeal.date) : null,
  markedDateTime: exam.markedAt ? zoned(exam.markedAt) : null,
  appealTypeId: exam.appeal?.typeId ?? null,
  ...studentNames(world, exam, role),
  ...(role === 'teacher' && { psId: exam.byId }),
});

/**
 * Id and permission are tested together, so an exam that is not for this user gives the same 404
 * as one that does not exist. The id arrives as text; what is no number becomes NaN, which equals
 * no id.
 */
const examBy = ({ world, user, args }: Pick<Request<{ examId: string }>, 'world' | 'user' | 'args'>, role: Role) =>
  world.examBoard.exams.find(exam => exam.id === Number(args.examId) && isFor(world, user, role)(exam)) ?? refuse(404);

/** What comes after the result is a matter of the student, and of who has enrolled them. */
const resultBy = (request: Pick<Request<{ examId: string }>, 'world' | 'user' | 'args'>) => {
  const { exams } = request.world.examBoard;
  // No role is asked here, unlike in examBy: whoever sits the exam and whoever is in byId both
  // pass.
  const isOwn = ({ studentId, byId }: HeldExam) => [studentId, byId].includes(request.user.record.id);
  const exam = exams.find(exam => exam.id === Number(request.args.examId) && isOwn(exam));
  // An exam without a mark is refused just like a missing one. The test is for undefined, so a
  // mark of 0 still counts as a result.
  return exam?.mark === undefined ? refuse(404) : exam;
};

/**
 * The casts give the teacher calls the student types, which lets one loop body serve both rows.
 * Where the two shapes differ, the compiler no longer notices.
 */
const rows = [
  ['student', api.getStudentExamList, api.getStudentExamDetails, api.saveStudentExamDetails],
  [
    'teacher',
    api.getTeacherExamList as typeof api.getStudentExamList,
    api.getTeacherExamDetails as typeof api.getStudentExamDetails,
    api.saveTeacherExamDetails as typeof api.saveStudentExamDetails,
  ],
] as const;
for (const [role, list, details, save] of rows) {
  answer(list, request => {
    const { world, user, args } = request;
    // The argument comes without its ending: a type t asks for the list tExams alone. Without a
    // type the answer has a key for each of examListTypes, with an empty array where no exam fits.
    const asked = args.type ? [`${args.type}Exams` as ExamListType] : examListTypes;
    return Object.fromEntries(
      asked.map(type => [
        type,
        examsIn(world, type, isFor(world, user, role)).map(exam => examFor(request, exam, role)),
      ]),
    );
  });

  answer(details, request => {
    const { world, lang } = request;
    const exam = examBy(request, role);
    const { instrumentId, gradeId, remarks, photoIdUrl, pieces } = exam;
    return {
      examDetails: {
        instrumentId,
        instrumentName: instrumentName(instrumentId, lang),
        gradeId,
        grade: gradeName(gradeId, lang),
        remarks,
        photoIdUri: photoIdUrl,
        pieceDetails: pieces,
        ...studentNames(world, exam, role),
      },
    };
  });

  // Saving and submitting share their path; the form tells them apart.
  answer(save, request => {
    const { world } = request;
    const exam = examBy(request, role);
    // Stands before the first assignment, so that a refused save leaves the exam as it was.
    if (!isOpen(exam)) refuse(409);
    const fields: Record<string, string | undefined> = request.fields;
    const { photoId } = request.files as { photoId?: StoredFile };
    // The map runs over the stored pieces, so their number stays fixed and surplus fields are
    // ignored. The form counts from 1: place 0 reads musicTypeId1, musicTitleId1 and videoLink1.
    // An id that is missing, empty or no number ends as null, and a missing link as an empty text,
    // so a save replaces what was there and merges nothing.
    exam.pieces = exam.pieces.map((_, place) => ({
      musicTypeId: Number(fields[`musicTypeId${place + 1}`]) || null,
      musicTitleId: Number(fields[`musicTitleId${place + 1}`]) || null,
      videoLink: fields[`videoLink${place + 1}`] ?? '',
    }));
    exam.remarks = fields.remarks ?? '';
    // Without a new file the earlier photo stays, whereas remarks missing from the form are
    // emptied.
    if (photoId) exam.photoIdUrl = world.keepFile(photoId);
    // Comes last, so that takeIn gets the exam with the pieces, remarks and photo of this very
    // request.
    if (fields.isSubmit === 'true') takeIn(world, exam);
    return {};
  });
}

// Keeps the file and answers with its full address, but touches no exam: the link enters a piece
// through a save of its own. A request without a file is refused before keepFile runs.
answer(api.uploadExamVideo, ({ world, files, origin }) => origin + world.keepFile(files.video_file ?? refuse(422)));
answer(api.saveUploadedVideoLink, request => {
  const exam = examBy(request, 'teacher');
  if (!isOpen(exam)) refuse(409);
  for (const [field, videoLink] of Object.entries(request.body)) {
    // The key names the piece: videoLink2 gives place 1. A key without a usable number gives NaN
    // or -1, finds no piece and is refused below.
    const place = Number(field.replace('videoLink', '')) - 1;
    if (!exam.pieces[place]) refuse(422);
    // Replaces one entry in a copy of the array; the inner spread keeps the type and title that
    // the piece already has.
    exam.pieces = exam.pieces.with(place, { ...exam.pieces[place], videoLink });
  }
  return {};
});

answer(api.getExamPrice, ({ world, args }) => ({ examPrice: examPrice(world, Number(args.gradeid), args.country) }));

/**
 * The cnTranslationFee in here is what the client was told. It is compared with the current fee
 * and never charged itself.
 */
type Wanted = {
  instrumentId: number;
  gradeId: number;
  affiliateCode: string | null;
  isSelectCnTranslation?: boolean;
  cnTranslationFee?: number | null;
};

/** What has to be paid for an exam in this currency. Who was told another fee has to ask again. */
export function examCharge(
  world: World,
  { gradeId, affiliateCode, isSelectCnTranslation = false, cnTranslationFee }: Wanted,
  currency: string,
) {
  // Two price lists are in use: CNY takes the one for CN, and every other currency the one for AU.
  const price = examPrice(world, gradeId, currency === 'CNY' ? 'CN' : 'AU');
  const coupon = couponOf(affiliateCode) ?? refuse(422);
  // Where the price has no translation fee, this comparison fails whatever was sent, so a
  // translation cannot be had there. Without a translation the fee sent is ignored.
  if (isSelectCnTranslation && Number(cnTranslationFee) !== price.cnTranslationFee) refuse(409);
  return getExamPrice({
    paymentAmount: price.amount,
    discount: coupon.discount,
    couponType: coupon.type,
    isSelectCnTranslation,
    cnTranslationFee: price.cnTranslationFee ?? 0,
  });
}

/**
 * Checks neither price nor payment: the caller has to do both first and hand over in charge what
 * was settled.
 */
export function enrolStudent(world: World, user: Person, studentId: number, wanted: Wanted, charge: Charge) {
  const { instrumentId, gradeId, isSelectCnTranslation: hasTranslation } = wanted;
  const { id } = enrolInExam(world, user, { studentId, instrumentId, gradeId, hasTranslation, charge });
  return { examId: id };
}

/** The student whom a request names, or else the user. */
export const candidateIn = (request: Pick<Request, 'world' | 'user'>, studentId?: number | string | null) =>
  studentId
    ? (candidatesOf(request).find(({ key }) => key === Number(studentId)) ?? refuse(403)).key
    : request.user.record.id;

type CardEnrolment = Wanted & { amount: number; paymentCurrency: string; paymentMethodNonce?: string };
function enrolByCard({ world, user }: Pick<Request, 'world' | 'user'>, body: CardEnrolment, studentId: number) {
  const { amount, paymentCurrency: currency, paymentMethodNonce = '' } = body;
  const due = examCharge(world, body, currency);
  // The amount sent is the list price, before coupon and translation, while the card pays what is
  // due. The two may therefore differ, and only the first is compared.
  if (amount !== examPrice(world, body.gradeId, currency === 'CNY' ? 'CN' : 'AU').amount) refuse(409);
  // With nothing left to pay the card is not looked at, which is why the nonce may be missing.
  if (due && !isGoodCard(paymentMethodNonce)) refuse(402);
  return enrolStudent(world, user, studentId, body, { amount: due, currency, gateway: 'BT' });
}
// A student enrols nobody else: the id comes from the user, not from the body.
answer(api.candidateEnrolNewExamAndPay, request => enrolByCard(request, request.body, request.user.record.id));
answer(api.teacherEnrolNewExamAndPay, request =>
  enrolByCard(request, request.body, candidateIn(request, request.body.studentId)),
);

/**
 * An appeal costs half the list price, so 300 gives 150, with no coupon taken into account. The
 * country is that of the user who asks, who need not be the student.
 */
const appealFee = ({ world, user }: Pick<Request, 'world' | 'user'>, { gradeId }: HeldExam) => {
  const { amount: originalPrice, currencyCode: paymentCurrency } = examPrice(
    world,
    gradeId,
    user.record.countryId ?? undefined,
  );
  return { originalPrice, paymentCurrency, appealPrice: originalPrice / 2 };
};

answer(api.getExamDetailsForAppeal, request => {
  const { world, user, lang } = request;
  const exam = resultBy(request);
  // Names are added when somebody other than the student asks. The role is passed as 'teacher'
  // whoever that is, since studentNames returns nothing for a student.
  return {
    appealExamDetails: {
      ...appealFee(request, exam),
      instrumentId: exam.instrumentId,
      instrumentName: instrumentName(exam.instrumentId, lang),
      gradeId: exam.gradeId,
      gradeName: gradeName(exam.gradeId, lang),
      ...(exam.studentId !== user.record.id && studentNames(world, exam, 'teacher')),
    },
  };
});
answer(api.submitAppealExam, request => {
  // A reason made of spaces trims to an empty text and is refused as well.
  const reason = request.body.appealReason.trim() || refuse(422);
  const exam = resultBy(request);
  // An exam holds one appeal, and a second would overwrite the first.
  if (exam.appeal) refuse(409);
  appeal(request.world, request.user, exam, { typeId: 0, reason });
  return {};
});

/** An appeal that is paid, in whatever way. */
export function appealFor(request: Pick<Request<{ examId: string }>, 'world' | 'user' | 'args'>, amount: number) {
  const exam = resultBy(request);
  const { appealPrice, paymentCurrency: currency } = appealFee(request, exam);
  // All checks happen now, but nothing is written until the returned function is called with the
  // gateway. A caller can thus wait for the payment in between, and a wrong amount is refused
  // before any money moves.
  if (exam.appeal || amount !== appealPrice) refuse(409);
  return (gateway: Charge['gateway']) => {
    appeal(request.world, request.user, exam, { typeId: 1, charge: { amount, currency, gateway } });
    return { examId: exam.id };
  };
}
answer(api.payAndSubmitAppealExam, request => {
  const settle = appealFor(request, request.body.amount);
  // Sits between the checks and the booking: a card that fails leaves the exam without an appeal.
  if (!isGoodCard(request.body.paymentMethodNonce)) refuse(402);
  return settle('BT');
});

const titles = (exam: HeldExam, lang: Lang) =>
  exam.pieces.flatMap(({ musicTitleId }) => {
    // A piece that was never filled in has null here, and an id may match no piece. Both yield an
    // empty array, which flatMap drops, so the mail has no blank lines for them.
    const piece = musicTitleId && pieceBy(musicTitleId);
    return piece ? [titleOf(piece, lang)] : [];
  });

// Report and certificate differ in their subject alone; the text of the mail is put together in
// the same way.
for (const [row, subject] of [
  [api.sendReportToEmail, ['Your examination report', '您的考级报告', '您的考級報告']],
  [api.sendCertToEmail, ['Your examination certificate', '您的考级证书', '您的考級證書']],
] as const)
  answer(row as typeof api.sendReportToEmail, request => {
    const { world, user, lang, body } = request;
    // Any other value, or none, counts as a student.
    const role = body.vmxRole === 'Teacher' ? 'teacher' : 'student';
    // The id comes in the body here, so the arguments that examBy reads are built by hand, as
    // text.
    const exam = examBy({ world, user, args: { examId: String(body.examId) } }, role);
    // The default is evaluated only if the mark is undefined, so an exam without a result is
    // refused before a mail is written.
    const { mark = refuse(409), gradeId } = exam;
    const name = `${instrumentName(exam.instrumentId, lang)}, ${gradeName(gradeId, lang)}`;
    world.mails.push({
      to: user.record.email,
      subject: inLang(lang, subject),
      text: [name, `${getResultGrade(gradeId, mark)} (${mark})`, ...titles(exam, lang)].join('\n'),
    });
    return {};
  });

answer(api.getCertPurchaseDetails, request => {
  const { lang, user } = request;
  const exam = resultBy(request);
  return {
    certPurchaseDetails: {
      instrumentName: instrumentName(exam.instrumentId, lang),
      gradeName: gradeName(exam.gradeId, lang),
      address: '12 Collins Street',
      address2: 'Level 3',
      suburb: 'Melbourne',
      postcode: '3000',
      country: countryName(user.record.countryId ?? 'AU', lang),
    },
  };
});
answer(api.purchaseCertificate, request => {
  const { world, user, lang } = request;
  const exam = resultBy(request);
  world.mails.push({
    to: user.record.email,
    subject: inLang(lang, ['Your certificate is on its way', '您的证书已寄出', '您的證書已寄出']),
    text: `${instrumentName(exam.instrumentId, lang)}, ${gradeName(exam.gradeId, lang)}`,
  });
  return {};
});

// One row for each of the levels 1 to 3, with at most three videos in a row.
answer(api.getExamVideoPreview, ({ lang }) => ({
  examVideos: [1, 2, 3].map(level => examVideos(lang, { levels: [level] }).slice(0, 3)),
  instruments: instruments(lang).map(({ id, name }) => ({ id, instrumentName: name })),
}));
answer(api.getExamVideo, ({ lang, body }) => {
  const found = examVideos(lang, { levels: body.level, instrumentIds: body.instruments });
  const byName = found.toSorted((one, other) => one.piece_name.localeCompare(other.piece_name));
  // Both sorting calls return copies, so found keeps its own order for DEFAULT. The whole list is
  // sorted before the page is cut; otherwise each page would be sorted by itself.
  const sorted = { DEFAULT: found, NAME_AZ: byName, NAME_ZA: byName.toReversed() };
  return { examVideos: pageOf(sorted[body.sort], body.page) };
});
