import { LESSON_TYPE } from '@/constants/values';
import { getSlotsByHashedLessonId, getSlotsByLessonId, type ChosenSlot } from '@/api/lesson';
import { messages } from '@/i18n/messages';
import { lesson } from '@/reducers/lesson';
import type { State, Thunk } from '@/store';
import { isVMXStudent, isVMXTeacher } from '@/store/selectors';
import { getFirstAvailableSlot } from '@/utils/lesson/firstAvailableSlot';
import { isWithinOneDay } from '@/utils/lesson/lessonTimes';
import { open } from '@/utils/navigation';
import { alert } from '@/utils/platform/alert';
import { ifThere, loader, tellIfLost, wait } from '@/actions/request';
import { isOffered } from './isOffered';

export const { updateShareLessonModal } = lesson.actions;

type Found = Awaited<ReturnType<typeof getSlotsByHashedLessonId>>;
type Outcome = Partial<State['lesson']['shareLessonModal']>;

const latest = loader();

/** Looks up the lesson of a shared link. Its own teacher gets to the lesson, anybody else to see what can be done with it. */
export const getSingleLessonSlot =
  (hashedLessonId: string): Thunk<Promise<unknown>> =>
  (dispatch, getState) => {
    const isTyped = getState().lesson.shareLessonModal.visible;
    dispatch(updateShareLessonModal({ prop: 'loading', value: true }));
    dispatch(updateShareLessonModal({ prop: 'hashedLessonId', value: hashedLessonId }));
    return dispatch(
      latest(
        () => dispatch(wait(find(hashedLessonId))).catch((refusal: unknown) => ({ refusal })),
        found => {
          const isDismissed = isTyped && !getState().lesson.shareLessonModal.visible;
          if (isDismissed || ('refusal' in found && dispatch(tellIfLost(found.refusal)))) dispatch(leave());
          else if ('refusal' in found) dispatch(showOutcome({ mode: found.refusal === 303 ? 4 : 0 }));
          else dispatch(take(found));
        },
      ),
    );
  };

const leave = (): Thunk => dispatch => {
  dispatch(updateShareLessonModal({ prop: 'loading', value: false }));
  dispatch(updateShareLessonModal({ prop: 'visible', value: false }));
};

const take =
  (found: Found): Thunk =>
  dispatch => {
    const { slot, bookingSlot, creator, lesson: own, teachProfile } = found;
    if (creator && own) {
      dispatch(leave());
      if (own.lesson_type_id === LESSON_TYPE.OFFERED) open('teacherEditLessonScreen', { lessonId: own.id });
      if (own.lesson_type_id === LESSON_TYPE.IMMEDIATE) open('selectLessonTypeScreen');
      return;
    }
    dispatch(updateShareLessonModal({ prop: 'teachProfile', value: teachProfile }));
    dispatch(showOutcome(bookingSlot ? { mode: 1, bookingSlot } : slot ? { mode: 2, slot } : { mode: 0 }));
  };

/** What the link offers now: a lesson at the next time from `from` on that nobody has booked, if there is one left. */
async function find(hashedLessonId: string, from = new Date(0)): Promise<Found> {
  const found = await getSlotsByHashedLessonId({ hashedLessonId });
  const { slot: offered, bookingSlot, creator, lesson: own } = found;
  // What begins at once is there whatever else was planned.
  if ((creator && own) || !offered || bookingSlot || offered.lesson_type_id === LESSON_TYPE.IMMEDIATE) return found;
  const asked = getSlotsByLessonId({ lessonId: offered.lesson_id });
  // The link may tell the time of day alone, and then there is no lesson without its calendar.
  const calendar = await (offered.start_date_time ? ifThere(asked) : asked);
  const { start_date_time, end_date_time } = calendar?.slots.find(({ id }) => id === offered.id) ?? offered;
  const slot = { ...offered, start_date_time, end_date_time };
  const mayHaveBegun = isWithinOneDay({ start: slot.start_date_time, end: slot.end_date_time });
  const taken = [{ start_date_time: new Date(0), end_date_time: from }, ...(calendar?.unavailableSlots ?? [])];
  const next = getFirstAvailableSlot(slot, { mayHaveBegun, taken }, new Date());
  return {
    ...found,
    slot: next && { ...slot, start_time: next.startTime.toISOString(), end_time: next.endTime.toISOString() },
  };
}

/** Whether the link still offers this time, which somebody else may have booked meanwhile. */
export const isLessonOffered = (hashedLessonId: string, time: ChosenSlot) =>
  isOffered(
    () => find(hashedLessonId, time.startDateTime),
    time,
    ({ bookingSlot, slot }) => (bookingSlot ? 'booked' : slot),
  );

/** Shows the window, once another one has had the time to close. */
const showOutcome =
  ({ mode = 0, bookingSlot, slot }: Outcome): Thunk =>
  dispatch => {
    setTimeout(() => {
      if (bookingSlot) dispatch(updateShareLessonModal({ prop: 'bookingSlot', value: bookingSlot }));
      if (slot) dispatch(updateShareLessonModal({ prop: 'slot', value: slot }));
      dispatch(updateShareLessonModal({ prop: 'mode', value: mode }));
      dispatch(updateShareLessonModal({ prop: 'loading', value: false }));
      dispatch(updateShareLessonModal({ prop: 'visible', value: true }));
    }, 250);
  };

/** Opens a lesson that was shared by link or code. Only students and teachers can do anything with it. */
export const openUpShareLesson =
  (hashedLessonId: string): Thunk =>
  (dispatch, getState) => {
    if (isVMXStudent(getState()) || isVMXTeacher(getState())) void dispatch(getSingleLessonSlot(hashedLessonId));
    else alert('', messages.pleaseCompleteLearnProfile);
  };
