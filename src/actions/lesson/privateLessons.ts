import * as api from '@/api/lesson';
import type { Amount } from '@/api/fund';
import type { PrivateLessonSlot, SlotPrice } from '@/api/lesson';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import type { Thunk } from '@/store';
import { besideMeets, toChosen } from '@/utils/lesson/freeTimes';
import { toTimes } from '@/utils/lesson/lessonPlan';
import type { LessonOffer } from '@/utils/lesson/lessonTerms';
import { backTo } from '@/utils/navigation';
import { alert } from '@/utils/platform/alert';
import { readId } from '@/utils/readNumber';
import { day } from '@/utils/time/day';
import { wait } from '@/actions/request';
import { endWith, task } from '@/actions/results';
import { neverTwice, type Deed } from '@/actions/tries';
import { refreshMeetLists } from './meetLists';
import { isSameTime } from './offers';
import { deleteLesson } from './ownLesson';
import { payFor } from './payment';
import { resetNewMeetScheduleBookingState } from './slots';

/** What a teacher may set for a lesson with the student of a chat. */
export const getPrivateLessonOptions = async ({ roomId }: { roomId: string }) =>
  (await api.getLessonTypeListV3({ chatRoomId: roomId })).details;

type NewPrivateLesson = Pick<LessonOffer, 'plan' | 'fee'> & {
  roomId: string;
  /** Not every server names the student of a chat. */
  studentId?: number;
  currencyCode: string;
  /** What the fee pays for. */
  perMinutes: number;
  fixedTeacherPrice?: Amount | null;
  onCreated: (lessonId: number) => void;
};

/** Offers a lesson to the student of a chat, who then has to hear of it there. */
export const createNewPrivateLessonSlot = ({
  plan,
  studentId,
  perMinutes: duration,
  onCreated,
  ...offer
}: NewPrivateLesson) =>
  task(async dispatch => {
    const { startTime, endTime, startDate, endDate } = toTimes(plan);
    const slot = { startTime, endTime, startDate, endDate };
    const lesson: Deed = {
      title: labels.createPrivateLesson,
      kind: 'lesson',
      which: [offer.roomId, startTime, endTime].join(),
      list: async () =>
        (await api.getTeacherLessonList()).lessons.filter(
          other => (!studentId || other.studentUserId === studentId) && isSameTime(other, slot),
        ),
    };
    const send = async () => {
      const { lessonId: id } = await dispatch(wait(api.createPrivateLessonSlotV2({ ...offer, slot, duration })));
      return { id };
    };
    const { id } = await dispatch(neverTwice(lesson, send))
      .finally(() => dispatch(refreshMeetLists()))
      .catch(endWith(labels.createPrivateLesson, messages.createPrivateLessonFail));
    onCreated(readId(id)!);
    return null;
  });

/** The lesson as it is booked. Its teacher sees the fee alone. */
export const toChosenLesson = <Price>(slot: Omit<PrivateLessonSlot, 'price'> & { price: Price }) =>
  toChosen({
    start: day(slot.start_time).toDate(),
    end: day(slot.end_time).toDate(),
    slot: besideMeets(slot),
  });

/** Leads to the payment of a lesson that was offered in a chat, and from there back to the chat. */
export const bookPrivateLesson =
  (slot: PrivateLessonSlot & { price: SlotPrice }, teacherName: string): Thunk =>
  dispatch => {
    const returnCallback = () => {
      backTo('chatScreen');
      dispatch(resetNewMeetScheduleBookingState());
    };
    dispatch(payFor({ selectedSlots: [toChosenLesson(slot)] }, { teacherName, returnCallback }));
  };

/** Takes back a lesson that was offered in a chat. */
export const deletePrivateLesson =
  ({ lesson_id: id }: PrivateLessonSlot): Thunk<Promise<void>> =>
  async dispatch => {
    const end = await dispatch(deleteLesson({ id }));
    if (end) alert(labels.deletePrivateLesson, end.content);
  };
