import type { World } from './world/world';

/** What is to go wrong with the next requests whose path matches the pattern `path`. */
export type Trial = {
  path: string;
  times: number;
  delay?: number;
  /** An error in place of the answer. */
  status?: number;
  /** No answer: the connection breaks, or stays open for nothing. */
  drop?: boolean;
  hang?: boolean;
  /** What was asked for is done all the same. */
  isDone?: boolean;
};

const trials = new WeakMap<World, Trial[]>();

export function addTrial(world: World, trial: Partial<Trial>) {
  trials.set(world, [...(trials.get(world) ?? []), { path: '', times: 1, ...trial }]);
}

export const clearTrials = (world: World) => trials.delete(world);

export function takeTrial(world: World, path: string) {
  const trial = trials.get(world)?.find(({ path: part, times }) => times > 0 && new RegExp(part).test(path));
  if (trial) trial.times--;
  return trial;
}
