import * as lessonApi from '@/api/lesson';
import * as meetApi from '@/api/meet';
import type { NewTime } from '@/api/lesson';
import type { Thunk } from '@/store';
import { unlessGone, wait } from '@/actions/request';
import { stepsOf } from '@/actions/results';
import type { ClashQuestion } from './clash';
import { getLessonBookingSlotDetails } from './lesson';
import { getScheduledMeetDetailsByMeetId } from './meetDetail';
import { refreshMeetLists } from './meetLists';

const step = stepsOf({
  create: ['requestTimeChange', 'createNewChangeRequestSuccess', 'createNewChangeRequestFail'],
  remove: ['deleteChangeRequest', 'deleteChangeRequestSuccess', 'deleteChangeRequestFail'],
  approve: ['approveChangeRequest', 'approveChangeRequestSuccess', 'approveChangeRequestFail'],
  reject: ['rejectChangeRequest', 'rejectChangeRequestSuccess', 'rejectChangeRequestFail'],
});

/** However it ends, everything then shows how things stand at the server. `load` brings the times and the requests. */
const change = (name: Parameters<typeof step>[0], send: () => Promise<unknown>, load: Thunk<unknown>) =>
  step(name, dispatch => {
    const refresh = () => {
      dispatch(load);
      dispatch(refreshMeetLists());
    };
    return dispatch(wait(send().finally(refresh)));
  });

type Wish = NewTime & { notes: string };
/** What is moved, for the search for clashes. */
type Subject = Pick<ClashQuestion, 'of' | 'except'>;

/** What can be done to move a lesson. */
export function timeChangesOfLesson(bookingSlotId: number) {
  const load = getLessonBookingSlotDetails({ id: bookingSlotId });
  const about = (id: number) => ({ bookingSlotChangeRequestId: id });
  return {
    subject: { of: 'lesson', except: bookingSlotId } as Subject,
    load,
    create: (wish: Wish) =>
      change('create', () => lessonApi.createBookingSlotChangeRequest({ bookingSlotId, ...wish }), load),
    remove: (id: number) =>
      change('remove', () => lessonApi.deleteBookingSlotChangeRequest(about(id)).catch(unlessGone), load),
    approve: (id: number) => change('approve', () => lessonApi.acceptBookingSlotChangeRequest(about(id)), load),
    reject: (id: number) => change('reject', () => lessonApi.declineBookingSlotChangeRequest(about(id)), load),
  };
}
export type TimeChanges = ReturnType<typeof timeChangesOfLesson>;

/** The same for a meet. */
export function timeChangesOfMeet(meetId: number): TimeChanges {
  const load = getScheduledMeetDetailsByMeetId({ meetId });
  const about = (id: number) => ({ meetChangeRequestId: id });
  return {
    subject: { of: 'meet', except: meetId },
    load,
    create: wish => change('create', () => meetApi.createMeetChangeRequest({ meetId, ...wish }), load),
    remove: id => change('remove', () => meetApi.deleteMeetChangeRequest(about(id)).catch(unlessGone), load),
    approve: id => change('approve', () => meetApi.acceptMeetChangeRequest(about(id)), load),
    reject: id => change('reject', () => meetApi.declineMeetChangeRequest(about(id)), load),
  };
}
