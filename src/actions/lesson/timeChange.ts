import * as lessonApi from '@/api/lesson';
import * as meetApi from '@/api/meet';
import type { NewTime } from '@/api/lesson';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import type { Thunk } from '@/store';
import { wait } from '@/actions/request';
import { endWith, result, task } from '@/actions/results';
import type { ClashQuestion } from './clash';
import { getLessonBookingSlotDetails } from './lesson';
import { getScheduledMeetDetailsByMeetId } from './meetDetail';
import { refreshMeetLists } from './meetLists';

const texts = {
  create: ['requestTimeChange', 'createNewChangeRequestSuccess', 'createNewChangeRequestFail'],
  remove: ['deleteChangeRequest', 'deleteChangeRequestSuccess', 'deleteChangeRequestFail'],
  approve: ['approveChangeRequest', 'approveChangeRequestSuccess', 'approveChangeRequestFail'],
  reject: ['rejectChangeRequest', 'rejectChangeRequestSuccess', 'rejectChangeRequestFail'],
} as const;

/** However it ends, everything then shows how things stand at the server. `load` brings the times and the requests. */
const step = (name: keyof typeof texts, send: () => Promise<unknown>, load: Thunk<unknown>) =>
  task(async dispatch => {
    const [title, done, failed] = texts[name];
    const refresh = () => {
      dispatch(load);
      dispatch(refreshMeetLists());
    };
    await dispatch(wait(send().finally(refresh))).catch(endWith(labels[title], messages[failed]));
    return result('success', labels[title], messages[done]);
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
      step('create', () => lessonApi.createBookingSlotChangeRequest({ bookingSlotId, ...wish }), load),
    remove: (id: number) => step('remove', () => lessonApi.deleteBookingSlotChangeRequest(about(id)), load),
    approve: (id: number) => step('approve', () => lessonApi.acceptBookingSlotChangeRequest(about(id)), load),
    reject: (id: number) => step('reject', () => lessonApi.declineBookingSlotChangeRequest(about(id)), load),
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
    create: wish => step('create', () => meetApi.createMeetChangeRequest({ meetId, ...wish }), load),
    remove: id => step('remove', () => meetApi.deleteMeetChangeRequest(about(id)), load),
    approve: id => step('approve', () => meetApi.acceptMeetChangeRequest(about(id)), load),
    reject: id => step('reject', () => meetApi.declineMeetChangeRequest(about(id)), load),
  };
}
