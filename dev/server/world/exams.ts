import type { Exam, ExamListType } from '@/api/exam';
import type { Payment } from '@/api/payment';
import type { PieceSource } from '@/api/pieceEvaluation';
import { priceIn } from './events';
import { newestFirst, notify, type When } from './notices';
import { nameOf, studentsOf, type Person } from './people';
import { grades } from './reference';
import { findPieces, gradeName, instrumentName } from './syllabus';
import { inLang, type Lang, type Texts } from './texts';
import { daysAgo, timestamp, zoned } from './times';
import { FILM } from './works';
import type { World } from './world';

type Status = Exam['examStatus'];

/** What an examiner gets to see: an exam, or a single piece. */
type Assessed = {
  id: number;
  /** Who has enrolled the student, and may appeal. */
  byId: number;
  studentId: number;
  instrumentId: number;
  /** When it was paid. */
  date: string;
  status: Status;
  mark?: number;
  markedAt?: string;
};

export type ExamPiece = { musicTypeId: number | null; musicTitleId: number | null; videoLink: string };

export type HeldExam = Assessed & {
  kind: 'exam';
  gradeId: number;
  hasTranslation: boolean;
  pieces: ExamPiece[];
  remarks: string;
  photoIdUrl: string;
  reworkAt?: string;
  appeal?: { typeId: number; reason: string; date: string; isAnswered?: boolean };
};

export type HeldEvaluation = Assessed & {
  kind: 'evaluation';
  optionId: string;
  vmxBased: PieceSource | '';
  musicTypeId: number | null;
  pieceNameId: number | null;
  pieceNameOwn: string;
  pieceComposerOwn: string;
  videoLink: string;
};

export type PieceRequest = {
  id: number;
  byId: number;
  date: string;
  piece: string;
  composer: string;
  gradeId: number;
  status: 0 | 1 | 2;
  reason?: Texts;
};

/** What the app pays the exam board for. */
const paymentTypes = {
  EXEN: ['Exam enrolment', '考级报名', '考級報名'],
  EXAP: ['Exam appeal', '考级申诉', '考級申訴'],
  PEEN: ['Performance evaluation', '演奏评测', '演奏評測'],
  SMPU: ['Sheet music', '乐谱', '樂譜'],
} satisfies Record<string, Texts>;

export type Charge = { amount: number; currency: string; gateway: 'BT' | 'APCN' | 'WXCN' };
type HeldPayment = Charge & {
  id: number;
  byId: number;
  date: string;
  type: keyof typeof paymentTypes;
  work?: HeldExam | HeldEvaluation;
};

export const newExamBoard = () => ({
  exams: [] as HeldExam[],
  evaluations: [] as HeldEvaluation[],
  payments: [] as HeldPayment[],
  pieceRequests: [] as PieceRequest[],
});

/** Notes a payment. What is free leaves none. */
export function pay(
  { examBoard, newId }: World,
  { record }: Person,
  type: HeldPayment['type'],
  charge?: Charge,
  { date = timestamp(), work }: When & Pick<HeldPayment, 'work'> = {},
) {
  if (charge?.amount) examBoard.payments.push({ id: newId(), byId: record.id, date, type, work, ...charge });
}

export const paymentsOf = ({ examBoard }: World, { record }: Person, lang: Lang): Payment[] =>
  examBoard.payments
    .filter(({ byId }) => byId === record.id)
    .map(({ id, date, type, amount, currency, gateway, work }) => {
      const instrument = work && instrumentName(work.instrumentId, lang);
      return {
        id,
        paymentDateTime: zoned(date),
        paymentCurrency: currency,
        paymentAmount: amount.toFixed(2),
        paymentType: type,
        paymentTypeName: inLang(lang, paymentTypes[type]),
        paymentGateway: gateway,
        ...(work?.kind === 'exam' && {
          examId: work.id,
          instrumentName: instrument,
          grade: gradeName(work.gradeId, lang),
        }),
        ...(work?.kind === 'evaluation' && { pieceEvaId: work.id, pieceEvaluationInstrumentName: instrument }),
      };
    });

/** What an exam costs in a country. The shortest reports aren't translated. */
export function examPrice(world: World, gradeId: number, country?: string) {
  const fee = gradeId < 9 ? 60 + gradeId * 15 : 280 + (gradeId - 9) * 60;
  const { price: amount, currencyCode } = priceIn(world, { fee }, country);
  return { amount, currencyCode, cnTranslationFee: gradeId ? priceIn(world, { fee: 15 }, country).price : null };
}

/** The pieces that can be assessed by themselves, by their length. */
export const evaluationOptions: { value: string; name: Texts; fee: number }[] = [
  { value: '1', name: ['Up to 5 minutes', '5 分钟以内', '5 分鐘以內'], fee: 40 },
  { value: '2', name: ['5 to 10 minutes', '5 至 10 分钟', '5 至 10 分鐘'], fee: 60 },
  { value: '3', name: ['10 to 20 minutes', '10 至 20 分钟', '10 至 20 分鐘'], fee: 90 },
];

type Enrolled = Pick<Assessed, 'studentId' | 'instrumentId'> & { id?: number; charge?: Charge };

const noPiece: ExamPiece = { musicTypeId: null, musicTitleId: null, videoLink: '' };

export function enrolInExam(
  world: World,
  person: Person,
  { id = world.newId(), charge, ...enrolled }: Enrolled & Pick<HeldExam, 'gradeId'> & { hasTranslation?: boolean },
  { date = timestamp() }: When = {},
) {
  const exam: HeldExam = {
    kind: 'exam',
    id,
    byId: person.record.id,
    date,
    status: 'SI',
    hasTranslation: false,
    ...enrolled,
    // A diploma is a small concert.
    pieces: Array.from({ length: enrolled.gradeId < 9 ? 3 : 4 }, () => noPiece),
    remarks: '',
    photoIdUrl: '',
  };
  world.examBoard.exams.push(exam);
  pay(world, person, 'EXEN', charge, { date, work: exam });
  return exam;
}

export function enrolPiece(
  world: World,
  person: Person,
  { id = world.newId(), charge, ...enrolled }: Enrolled & Pick<HeldEvaluation, 'optionId'>,
  { date = timestamp() }: When = {},
) {
  const evaluation: HeldEvaluation = {
    kind: 'evaluation',
    id,
    byId: person.record.id,
    date,
    status: 'SI',
    ...enrolled,
    vmxBased: '',
    musicTypeId: null,
    pieceNameId: null,
    pieceNameOwn: '',
    pieceComposerOwn: '',
    videoLink: '',
  };
  world.examBoard.evaluations.push(evaluation);
  pay(world, person, 'PEEN', charge, { date, work: evaluation });
  return evaluation;
}

/** Whether everything is there that an examiner needs. A fourth piece may be left out. */
export const isComplete = (work: HeldExam | HeldEvaluation) =>
  work.kind === 'exam'
    ? work.pieces.every(
        ({ musicTypeId, musicTitleId, videoLink }, place) =>
          (musicTypeId !== null && musicTitleId !== null && videoLink) ||
          (place > 2 && musicTypeId === null && !videoLink),
      ) &&
      (work.gradeId < 9 || Boolean(work.photoIdUrl))
    : Boolean(work.videoLink && (work.vmxBased === 'a' ? work.pieceNameId : work.pieceNameOwn));

/** Whether the candidate can still change it. */
export const isOpen = ({ status }: Assessed) => status === 'SI' || status === 'RW';

export const submit = (work: HeldExam | HeldEvaluation) => {
  work.status = 'SC';
};

const nameOfWork = (work: HeldExam | HeldEvaluation, lang: Lang) =>
  [instrumentName(work.instrumentId, lang), work.kind === 'exam' && gradeName(work.gradeId, lang)]
    .filter(Boolean)
    .join(', ');

/** The examiner gives a mark, or another one after an appeal. */
export function giveMark(work: HeldExam | HeldEvaluation, mark: number, when: When = {}) {
  Object.assign(work, { status: 'MC', mark, markedAt: when.date ?? timestamp() });
  if (work.kind === 'exam' && work.appeal) work.appeal.isAnswered = true;
}

/** The candidate is asked for a better recording, and so is whoever has enrolled the candidate. */
export function sendBack(world: World, exam: HeldExam, when: When = {}) {
  Object.assign(exam, { status: 'RW', reworkAt: when.date ?? timestamp() });
  const texts: Texts = [
    `${nameOfWork(exam, 'en')}: please record your pieces again, so that your hands can be seen.`,
    `${nameOfWork(exam, 'zh_CN')}：请重新录制您的曲目，并确保能看到您的双手。`,
    `${nameOfWork(exam, 'zh_TW')}：請重新錄製您的曲目，並確保能看到您的雙手。`,
  ];
  for (const id of new Set([exam.studentId, exam.byId]))
    notify(world, world.personById(id)!, 'announcement', texts, when);
}

export function appeal(
  world: World,
  person: Person,
  exam: HeldExam,
  { typeId, reason = '', charge }: { typeId: number; reason?: string; charge?: Charge },
  { date = timestamp() }: When = {},
) {
  exam.appeal = { typeId, reason, date };
  pay(world, person, 'EXAP', charge, { date, work: exam });
}

/** Students see their own; teachers those of their students, whoever has enrolled them. */
export function isFor(world: World, person: Person, role: 'student' | 'teacher') {
  const own = person.record.id;
  const shown = [own, ...(role === 'teacher' ? studentsOf(world, person).map(({ record }) => record.id) : [])];
  return ({ byId, studentId }: Assessed) => shown.includes(studentId) || (role === 'teacher' && byId === own);
}

const isAppealed = ({ appeal }: HeldExam) => Boolean(appeal && !appeal.isAnswered);

/** Which exams a list holds, and by which date it is sorted. */
const lists: Record<ExamListType, [isListed: (exam: HeldExam) => boolean, dateOf: (exam: HeldExam) => string]> = {
  currentExams: [({ status }) => status !== 'RW' && status !== 'MC', ({ date }) => date],
  reworkExams: [({ status }) => status === 'RW', ({ reworkAt }) => reworkAt!],
  appealExams: [exam => exam.status === 'MC' && isAppealed(exam), ({ appeal }) => appeal!.date],
  completedExams: [exam => exam.status === 'MC' && !isAppealed(exam), ({ markedAt }) => markedAt!],
  openExams: [isOpen, ({ date }) => date],
  submittedExams: [exam => !isOpen(exam) && exam.status !== 'MC', ({ date }) => date],
};
export const examListTypes = Object.keys(lists) as ExamListType[];

export function examsIn(world: World, type: ExamListType, isShown: (exam: HeldExam) => boolean) {
  const [isListed, dateOf] = lists[type];
  const found = world.examBoard.exams.filter(exam => isShown(exam) && isListed(exam));
  return newestFirst(found.map(exam => ({ date: dateOf(exam), id: exam.id, exam }))).map(({ exam }) => exam);
}

/** The grades above the highest one that the student has passed on the instrument. */
export function gradesFor({ examBoard }: World, studentId: number, instrumentId: number, lang: Lang) {
  const passed = examBoard.exams.filter(
    exam => exam.studentId === studentId && exam.instrumentId === instrumentId && Number(exam.mark) >= 65,
  );
  const highest = Math.max(-1, ...passed.map(({ gradeId }) => gradeId));
  return grades(lang).filter(({ id }) => id > highest);
}

/** Work stays open for a year. */
export const expiryOf = ({ date }: Assessed) => new Date(Date.parse(zoned(date)) + 365 * 86_400_000).toISOString();

/** Chooses the first pieces of the syllabus and a film for each. */
function play(exam: HeldExam) {
  const { instrumentId, gradeId } = exam;
  const found = findPieces({ instrumentId, gradeId }, true);
  exam.pieces = exam.pieces.map((_, place) => ({
    musicTypeId: found[place].musicTypeId,
    musicTitleId: found[place].id,
    videoLink: FILM.file,
  }));
  if (gradeId >= 9) exam.photoIdUrl = '/drawings/portrait-Photo';
  return exam;
}

/** Exams of the past, in every state that one can have. */
export function addExams(world: World) {
  const [mia, daniel, , , xiaoyu, noah, ava] = world.people;
  const at = (days: number) => ({ date: daysAgo(days), isRead: true });
  const enrol = (by: Person, student: Person, id: number, instrumentId: number, gradeId: number, days: number) => {
    const country = by.record.countryId ?? undefined;
    const { amount, currencyCode: currency } = examPrice(world, gradeId, country);
    const gateway = country === 'CN' ? 'APCN' : 'BT';
    const enrolled = { id, studentId: student.record.id, instrumentId, gradeId, charge: { amount, currency, gateway } };
    return enrolInExam(world, by, enrolled as typeof enrolled & { charge: Charge }, at(days));
  };
  const take = (...exam: Parameters<typeof enrol>) => {
    const taken = play(enrol(...exam));
    submit(taken);
    return taken;
  };

  enrol(mia, mia, 901, 1, 5, 6);
  take(mia, mia, 902, 2, 3, 16);
  sendBack(world, take(mia, mia, 903, 1, 4, 45), at(4));
  giveMark(take(mia, mia, 904, 1, 3, 190), 88, at(170));
  const appealed = take(mia, mia, 905, 2, 2, 80);
  giveMark(appealed, 64, at(62));
  appeal(world, mia, appealed, { typeId: 0, reason: 'The second piece was marked without its repeat.' }, at(58));
  giveMark(take(mia, mia, 906, 1, 2, 410), 72, at(390));

  enrol(daniel, noah, 911, 1, 9, 5);
  take(daniel, ava, 912, 3, 6, 12);
  giveMark(take(daniel, noah, 913, 1, 8, 130), 91, at(110));
  giveMark(take(xiaoyu, xiaoyu, 914, 9, 4, 75), 83, at(55));
  enrol(xiaoyu, xiaoyu, 915, 9, 5, 3);

  const evaluate = (by: Person, student: Person, id: number, days: number) => {
    const charge: Charge = { amount: 40, currency: 'AUD', gateway: 'BT' };
    return enrolPiece(
      world,
      by,
      { id, studentId: student.record.id, instrumentId: 1, optionId: '1', charge },
      at(days),
    );
  };
  const assess = (...evaluation: Parameters<typeof evaluate>) => {
    const sent = evaluate(...evaluation);
    Object.assign(sent, {
      vmxBased: 'n',
      pieceNameOwn: 'Lullaby',
      pieceComposerOwn: 'Mia Chen',
      videoLink: FILM.file,
    });
    submit(sent);
    return sent;
  };
  evaluate(mia, mia, 951, 8);
  giveMark(assess(mia, mia, 952, 100), 81, at(92));
  evaluate(daniel, noah, 961, 7);
  assess(daniel, ava, 962, 9);

  const request = (
    id: number,
    days: number,
    piece: string,
    composer: string,
    status: PieceRequest['status'],
    reason?: Texts,
  ) =>
    world.examBoard.pieceRequests.push({
      id,
      byId: mia.record.id,
      date: daysAgo(days),
      piece,
      composer,
      gradeId: 4,
      status,
      reason,
    });
  request(981, 5, 'Golden Hour', 'Nina Park', 0);
  request(982, 40, 'Träumerei', 'Schumann', 1);
  request(983, 95, 'Chopsticks', 'Euphemia Allen', 2, [
    'The piece is too short for this grade.',
    '该曲目对于此级别来说过短。',
    '該曲目對於此級別來說過短。',
  ]);
}

/** For the tester's page. */
export const describeWork = (world: World, work: HeldExam | HeldEvaluation) =>
  `${nameOfWork(work, 'en')} (${work.kind}), ${nameOf(world.personById(work.studentId)!)}`;
