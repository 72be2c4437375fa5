import type { ChosenSlot, Person } from '@/api/lesson';
import { meet } from '@/reducers/meet';
import type { Thunk } from '@/store';
import { formatName } from '@/utils/people/names';
import { open } from '@/utils/navigation';

/** Leads to the payment of a time that an invitation has offered. */
export const payForSlot =
  (slot: ChosenSlot, host?: Person | null): Thunk =>
  dispatch => {
    dispatch(
      meet.actions.updateNewMeetScheduleBookingState({
        prop: 'selectedSlots',
        value: [{ ...slot, date: slot.startDateTime }],
      }),
    );
    open('lessonPaymentScreen', { referralOrgId: null, teacherName: formatName(host?.firstName, host?.lastName) });
  };
