import { refuse } from './answer';
import {
  appeal,
  giveMark,
  isComplete,
  isOpen,
  sendBack,
  submit,
  type HeldEvaluation,
  type HeldExam,
} from './world/exams';
import type { World } from './world/world';

/** What the examiner can do with an exam or a piece now. */
export function examinerDeeds(world: World, work: HeldExam | HeldEvaluation): Record<string, () => void> {
  if (isOpen(work)) return { submit: () => submit(work) };
  const marks = Object.fromEntries([95, 84, 72, 50, 41].map(mark => [`mark ${mark}`, () => giveMark(work, mark)]));
  if (work.status !== 'MC')
    return { ...marks, ...(work.kind === 'exam' && { 'send back': () => sendBack(world, work) }) };
  if (work.kind === 'evaluation') return {};
  if (!work.appeal) return { appeal: () => appeal(world, world.personById(work.byId)!, work, { typeId: 0 }) };
  return work.appeal.isAnswered ? {} : marks;
}

const PATIENCE = 15_000;

/** Takes what was submitted, once it is complete, and marks it after a moment. */
export function takeIn(world: World, work: HeldExam | HeldEvaluation) {
  if (!isComplete(work)) refuse(422);
  submit(work);
  const mark = () => {
    if (world.settings.peopleAnswer && work.status === 'SC') giveMark(work, 66 + (work.id % 30));
  };
  setTimeout(mark, PATIENCE).unref();
}
