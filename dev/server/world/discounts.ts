import { affiliationCodes } from './reference';

const none = { discount: 0, type: 0 };

/** What a code takes off; nothing without one, and undefined for one that isn't known. */
export const couponOf = (code?: string | null) =>
  code?.trim() ? (affiliationCodes[code.trim().toUpperCase()] as typeof none | undefined) : none;
