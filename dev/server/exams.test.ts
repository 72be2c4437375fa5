/**
 * @jest-environment node
 * @jest-environment-options {"customExportConditions": ["node"]}
 */
import * as api from '@/api';
import { startServer } from './testServer';

const server = startServer();
const film = { videoPath: '/films/performance.mp4', fileHash: 'hash' };
const photoIdUri = '/photos/id.jpg';

test('an exam is enrolled in, recorded, handed in once, marked and appealed, and its payments are listed', async () => {
  await server.signIn('student@example.com');
  const enrolment = { instrumentId: 7, gradeId: 9, paymentCurrency: 'AUD', paymentMethodNonce: 'fake-valid-nonce' };
  const coupon = { affiliateCode: 'MUSIC10', affiliateAmount: 10 };
  const translation = { isSelectCnTranslation: true, cnTranslationFee: 15 };
  const price = (await api.getExamPrice({ gradeId: 9, country: 'AU' } as never)).examPrice.amount!;
  await expect(api.candidateEnrolNewExamAndPay({ ...enrolment, ...coupon, amount: price - 1 })).rejects.toBe(409);
  const { examId } = await api.candidateEnrolNewExamAndPay({ ...enrolment, ...coupon, ...translation, amount: price });

  const { instrumentId, gradeId, pieceDetails } = (await api.getStudentExamDetails({ examId })).examDetails;
  expect(pieceDetails).toHaveLength(4);
  const [{ id: musicTypeId }] = (await api.getMusicTypes({ instrumentId })).musicTypes;
  const [{ id: musicTitleId }] = (await api.getSyllabus({ instrumentId, gradeId, musicTypeId })).syllabi;
  const pieces = pieceDetails.map(() => ({
    musicTypeId,
    musicTitleId,
    videoLink: 'https://youtu.be/aqz-KE-bpKQ',
  }));
  const details = { pieceDetails: pieces, remarks: '', photoIdUri };
  const incomplete = { ...details, pieceDetails: pieces.slice(2) };
  await expect(api.submitStudentExam({ examId, details: incomplete })).rejects.toBe(422);
  await api.submitStudentExam({ examId, details });
  await expect(api.saveStudentExamDetails({ examId, details })).rejects.toBe(409);

  const listOf = async (id: number) =>
    Object.entries(await api.getStudentExamList()).flatMap(([type, exams]) =>
      exams.some(exam => exam.id === id) ? type : [],
    );
  expect(await listOf(examId)).toEqual(['currentExams', 'submittedExams']);
  await fetch(`${server.origin}/stand-in/exams/${examId}?deed=mark%2072`, { method: 'POST' });
  expect(await listOf(examId)).toEqual(['completedExams']);

  const { appealPrice: amount } = (await api.getExamDetailsForAppeal({ examId })).appealExamDetails;
  await api.payAndSubmitAppealExam({ examId, amount: Number(amount), paymentMethodNonce: 'fake-valid-nonce' });
  expect(await listOf(examId)).toEqual(['appealExams']);

  const paid = (await api.getPaymentHistories()).paymentHistory.filter(payment => payment.examId === examId);
  expect(paid.map(({ paymentAmount }) => Number(paymentAmount)).sort()).toEqual([price / 2, price * 0.9 + 15]);
});

test('a student appeals against the result of an exam that a teacher has enrolled them in', async () => {
  await server.signIn('noah@example.com');
  const [{ id: examId }] = (await api.getStudentExamList({ type: 'completedExams' })).completedExams!;
  expect((await api.getExamDetailsForAppeal({ examId })).appealExamDetails.gradeId).toBe(8);
  await api.submitAppealExam({ examId, appealReason: 'The third piece is missing.' });
  expect((await api.getStudentExamList({ type: 'appealExams' })).appealExams).toHaveLength(1);
});

test('an uploaded video belongs to its piece, and a teacher sees it too', async () => {
  await server.signIn('student@example.com');
  const [{ id: examId }] = (await api.getStudentExamList({ type: 'currentExams' })).currentExams!;
  const videoLink = await api.uploadExamVideo({ ...film, userId: 1, examId, pieceId: 2 });
  await api.saveUploadedVideoLink({ examId, pieceId: 2, videoLink });
  await server.signIn('teacher@example.com');
  const { pieceDetails } = (await api.getTeacherExamDetails({ examId })).examDetails;
  expect(pieceDetails.map(piece => piece.videoLink)).toEqual(['', videoLink, '']);
});
