import { appeal, giveMark, isOpen, sendBack, submit, type HeldEvaluation, type HeldExam } from './world/exams';
import type { World } from './world/world';

/** What the examiner can do with an exam or a piece now. */
export function examinerDeeds(world: World, work: HeldExam | HeldEvaluation): Record<string, () => void> {
  if (isOpen(work)) return { 'submit it as it is': () => submit(work) };
  const marks = Object.fromEntries(
    [95, 84, 72, 50, 41].map(mark => [`mark ${mark}`, () => giveMark(world, work, mark)]),
  );
  if (work.status !== 'MC')
    return { ...marks, ...(work.kind === 'exam' && { 'send back': () => sendBack(world, work) }) };
  if (work.kind === 'evaluation') return {};
  if (!work.appeal) return { appeal: () => appeal(world, world.personById(work.byId)!, work, { typeId: 0 }) };
  return work.appeal.isAnswered ? {} : marks;
}

const PATIENCE = 15_000;

/** What was submitted is marked after a moment. */
export function letExaminerMark(world: World, work: HeldExam | HeldEvaluation) {
  const mark = () => {
    if (world.settings.peopleAnswer && work.status === 'SC') giveMark(world, work, 66 + (work.id % 30));
  };
  setTimeout(mark, PATIENCE).unref();
}
