import type { UnknownAction } from '@reduxjs/toolkit';
import * as api from '@/api/lesson';
import { lesson, type Card, type Cards } from '@/reducers/lesson';
import type { State, Thunk } from '@/store';
import { getLessonRequestStatus, getPrivateLessonStatus } from '@/utils/lesson/lessonTimes';
import { loader } from '@/actions/request';

const { updatePrivateLesson, updateLessonRequest, updateLessonState } = lesson.actions;

/** The record of a card, once it is there. */
export const recordOf = <Item>(card?: Card<Item>) =>
  card === 'loading' || card === 'failed' ? undefined : (card ?? undefined);

/** Loads what stands on the card of an id, unless it was asked for within `maxAge` milliseconds. */
function cardsOf<Item>(
  cards: (state: State) => Cards<Item>,
  ask: (id: number) => Promise<Item | null | undefined>,
  keep: (shown: { id: number; card: Card<Item> }) => UnknownAction,
) {
  const questions = new Map<number, { load: ReturnType<typeof loader>; askedAt: number }>();
  return (id: number, maxAge = 0): Thunk<Promise<void>> =>
    async (dispatch, getState) => {
      const shown = () => cards(getState())[id];
      const show = (card: Card<Item>) => dispatch(keep({ id, card }));
      const { load, askedAt } = questions.get(id) ?? { load: loader(), askedAt: 0 };
      if (shown() !== undefined && Date.now() - askedAt < maxAge) return;

      questions.set(id, { load, askedAt: Date.now() });
      if (!recordOf(shown())) show('loading');
      const question = load(
        () => ask(id),
        item => show(item ?? null),
      );
      if (!(await dispatch(question)) && shown() === 'loading') show('failed');
    };
}

/** A lesson that a teacher has offered in a chat. */
export const getPrivateLessonSlotByLessonId = cardsOf(
  state => state.lesson.privateLessons,
  async lessonId => (await api.getPrivateLessonSlot({ lessonId })).slot,
  updatePrivateLesson,
);

export const getLessonRequestById = cardsOf(
  state => state.lesson.lessonRequests,
  async lessonRequestId => (await api.getLessonRequest({ lessonRequestId })).lessonRequest,
  updateLessonRequest,
);

/** After anything has changed with lessons: the cards of those that are still ahead tell the same. */
export const refreshCards = (): Thunk => (dispatch, getState) => {
  const { privateLessons, lessonRequests } = getState().lesson;
  for (const slot of Object.values(privateLessons).map(recordOf)) {
    const status = slot && getPrivateLessonStatus(slot, new Date());
    if (slot && status !== 'deleted' && status !== 'expired')
      void dispatch(getPrivateLessonSlotByLessonId(slot.lesson_id));
  }
  for (const request of Object.values(lessonRequests).map(recordOf))
    if (request && getLessonRequestStatus(request, new Date()) !== 'expired')
      void dispatch(getLessonRequestById(request.id));
};

const noCard = { isVisible: true, lessonId: 0, teacherName: '', lessonRequestId: 0 };

/** Opens the lesson of a card, as it is now. */
export const openPrivateLesson =
  (card: { lessonId: number; teacherName: string }): Thunk =>
  dispatch => {
    dispatch(updateLessonState({ prop: 'openedCard', value: { ...noCard, ...card } }));
    void dispatch(getPrivateLessonSlotByLessonId(card.lessonId));
  };
export const openLessonRequest =
  (card: { lessonRequestId: number }): Thunk =>
  dispatch => {
    dispatch(updateLessonState({ prop: 'openedCard', value: { ...noCard, ...card } }));
    void dispatch(getLessonRequestById(card.lessonRequestId));
  };

/** What it shows stays while the window vanishes. */
export const closeCard = (): Thunk => (dispatch, getState) => {
  const { openedCard } = getState().lesson;
  dispatch(updateLessonState({ prop: 'openedCard', value: { ...openedCard, isVisible: false } }));
};
