import { unseen } from '@/api/client';
import type { ChosenSlot } from '@/api/lesson';
import { day } from '@/utils/time/day';

/**
 * Whether what was shared can still be booked at this time, by what its link answers now: the next time that it offers, if
 * the user hasn't booked it. An earlier one tells nothing of this one. Where nobody can tell it counts as offered.
 */
export const isOffered = <Found>(
  ask: () => Promise<Found>,
  { startDateTime }: ChosenSlot,
  read: (found: Found) => 'booked' | { start_time: string } | null | undefined,
) =>
  unseen(ask).then(
    found => {
      const next = read(found);
      return next === 'booked' || Boolean(next && !day(next.start_time).isAfter(startDateTime));
    },
    refusal => !(refusal >= 400 && refusal < 500),
  );
