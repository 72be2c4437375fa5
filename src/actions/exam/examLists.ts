import * as api from '@/api/exam';
import { labels } from '@/i18n/labels';
import { exam } from '@/reducers/exam';
import type { State, Thunk } from '@/store';
import { isVMXTeacher } from '@/store/selectors';
import { isHandedIn } from '@/utils/exam/examStatus';
import { getSelectedOption } from '@/utils/lists';
import { isNamed } from '@/utils/people/names';
import { bracketed } from '@/utils/punctuation';
import type { Enrolment } from '@/actions/enrolOnce';
import { loader } from '@/actions/request';

/** The endpoint for the user's own exams, or for those of a teacher's candidates. */
export const getExams = (state: State) => (isVMXTeacher(state) ? api.getTeacherExamList : api.getStudentExamList);

const lists = loader();

/** Loads the exams in all their lists: one that moves leaves one list for another. */
export const getExamLists = (): Thunk<Promise<boolean>> => (dispatch, getState) =>
  dispatch(
    lists(getExams(getState()), (answer, dispatch) => {
      dispatch(exam.actions.setExamLists(answer));
    }),
  );

type Entry = Pick<api.Exam, 'instrumentName' | 'studentFirstName' | 'studentLastName'>;
type Bought = Pick<api.Exam, 'id' | 'examStatus' | 'instrumentName'> & { grade?: string };

/** Tells of an exam or an evaluation whether it still waits to be filled in. Until it is handed in, it is asked about. */
export function toBought({ id, examStatus, instrumentName, grade }: Bought): Enrolment {
  const name = grade ? `${instrumentName} - ${grade}` : bracketed(labels.performanceEvaluations, instrumentName);
  return { id, isUsed: examStatus !== 'SI', enrolledIn: isHandedIn({ examStatus }) ? '' : name };
}

/** Tells which exams and evaluations are for an instrument and a teacher's student: their lists know both by name. */
export function isFor({ common }: State, instrumentId: unknown, student?: { label: string }) {
  const instrument = getSelectedOption(instrumentId, common.instruments)?.label;
  return ({ instrumentName, studentFirstName, studentLastName }: Entry) =>
    instrumentName === instrument && (!student || isNamed(student.label, studentFirstName, studentLastName));
}

// No screen uses these names: what is loaded goes by the user's role.
export { getExamLists as getAllStudentExamList, getExamLists as getAllTeacherExamList };
