import type { joinBoards } from './joinBoards';

/** The app's one connection to the annotation server, while a call or a board is open. */
export const annotationSocket: { current: Pick<ReturnType<typeof joinBoards>, 'emit'> | null } = {
  current: null,
};
