import * as lessonApi from '@/api/lesson';
import * as meetApi from '@/api/meet';
import type { NewTime, Period } from '@/api/lesson';
import { CHANGE_REQUEST } from '@/constants/values';
import { labels } from '@/i18n/labels';
import type { Thunk } from '@/store';
import { day } from '@/utils/time/day';
import { unlessGone } from '@/actions/request';
import { stepsOf } from '@/actions/results';
import { findOutIfLost } from '@/actions/tries';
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
const step = stepsOf(texts);

type Wish = NewTime & { notes: string };
type Asked = Period & { id: number; change_request_status_id: number };

type Kind = {
  /** What is moved, for the search for clashes. */
  subject: Pick<ClashQuestion, 'of' | 'except'>;
  /** Brings its times and the requests. */
  load: Thunk<Promise<boolean>>;
  list: () => Promise<Asked[]>;
  create: (wish: Wish) => Promise<unknown>;
  remove: (id: number) => Promise<unknown>;
  accept: (id: number) => Promise<unknown>;
  decline: (id: number) => Promise<unknown>;
};

/** What can be done to move a lesson or a meet. However it ends, everything then shows how things stand at the server. */
function timeChanges({ subject, load, list, ...server }: Kind) {
  const change = (name: keyof typeof texts, send: () => Promise<unknown>, isDone: (requests: Asked[]) => boolean) =>
    step(name, dispatch => {
      const refresh = () => {
        void dispatch(load);
        dispatch(refreshMeetLists());
      };
      const lookUp = async () => isDone(await list()) || null;
      return dispatch(findOutIfLost(send().finally(refresh), labels[texts[name][0]], { lookUp, canRepeat: true }));
    });
  const stands = (id: number, status: number) => (requests: Asked[]) =>
    requests.some(request => request.id === id && request.change_request_status_id === status);
  return {
    subject,
    load,
    create: (wish: Wish) =>
      change(
        'create',
        () => server.create(wish),
        ([latest]) =>
          Boolean(latest) &&
          latest.change_request_status_id !== CHANGE_REQUEST.REJECTED &&
          day(latest.start_date_time).isSame(wish.startDateTime),
      ),
    remove: (id: number) =>
      change(
        'remove',
        () => server.remove(id).catch(unlessGone),
        requests => !requests.some(request => request.id === id),
      ),
    approve: (id: number) => change('approve', () => server.accept(id), stands(id, CHANGE_REQUEST.APPROVED)),
    reject: (id: number) => change('reject', () => server.decline(id), stands(id, CHANGE_REQUEST.REJECTED)),
  };
}
export type TimeChanges = ReturnType<typeof timeChanges>;

export const timeChangesOfLesson = (bookingSlotId: number) =>
  timeChanges({
    subject: { of: 'lesson', except: bookingSlotId },
    load: getLessonBookingSlotDetails({ id: bookingSlotId }),
    list: async () => (await lessonApi.getBookingSlotChangeRequests({ bookingSlotId })).bookingSlotChangeRequests,
    create: wish => lessonApi.createBookingSlotChangeRequest({ bookingSlotId, ...wish }),
    remove: bookingSlotChangeRequestId => lessonApi.deleteBookingSlotChangeRequest({ bookingSlotChangeRequestId }),
    accept: bookingSlotChangeRequestId => lessonApi.acceptBookingSlotChangeRequest({ bookingSlotChangeRequestId }),
    decline: bookingSlotChangeRequestId => lessonApi.declineBookingSlotChangeRequest({ bookingSlotChangeRequestId }),
  });

export const timeChangesOfMeet = (meetId: number) =>
  timeChanges({
    subject: { of: 'meet', except: meetId },
    load: getScheduledMeetDetailsByMeetId({ meetId }),
    list: async () => (await meetApi.getMeetChangeRequests({ meetId })).meetChangeRequests,
    create: wish => meetApi.createMeetChangeRequest({ meetId, ...wish }),
    remove: meetChangeRequestId => meetApi.deleteMeetChangeRequest({ meetChangeRequestId }),
    accept: meetChangeRequestId => meetApi.acceptMeetChangeRequest({ meetChangeRequestId }),
    decline: meetChangeRequestId => meetApi.declineMeetChangeRequest({ meetChangeRequestId }),
  });

// No screen uses these names: the page of requests gets all that can be done to move its lesson or meet in one.

export const makeNewBookingSlotChangeRequest = ({ bookingSlotId, ...wish }: Wish & { bookingSlotId: number }) =>
  timeChangesOfLesson(bookingSlotId).create(wish);
export const makeNewMeetChangeRequest = ({ meetId, ...wish }: Wish & { meetId: number }) =>
  timeChangesOfMeet(meetId).create(wish);

const answers = (answer: 'remove' | 'approve' | 'reject') => ({
  lesson: (request: { bookingSlotId: number; bookingSlotChangeRequestId: number }) =>
    timeChangesOfLesson(request.bookingSlotId)[answer](request.bookingSlotChangeRequestId),
  meet: (request: { meetId: number; meetChangeRequestId: number }) =>
    timeChangesOfMeet(request.meetId)[answer](request.meetChangeRequestId),
});
export const { lesson: removeBookingSlotChangeRequest, meet: removeMeetChangeRequest } = answers('remove');
export const { lesson: approveBookingSlotChangeRequest, meet: approveMeetChangeRequest } = answers('approve');
export const { lesson: rejectBookingSlotChangeRequest, meet: rejectMeetChangeRequest } = answers('reject');
