import type { Socket } from '@/utils/platform/socket';

/** The app's one connection to the annotation server, while a call or a board is open. */
export const annotationSocket: { current: Pick<Socket, 'connected' | 'emit' | 'on' | 'off'> | null } = {
  current: null,
};
