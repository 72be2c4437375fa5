import { connect } from '@/api/endpoint';
import { store } from '@/store';
import {
  changeNotificationReadStatus,
  getNotificationLastSeenDateTime,
  getNotificationsByPage,
  updateNotificationLastSeenDateTime,
} from './notification';

/** What was asked of the server, each with the function that answers it. */
let questions: ((answer: unknown) => void)[];
beforeEach(() => {
  questions = [];
  connect(
    () =>
      new Promise(resolve => {
        questions.push(resolve);
      }),
  );
});

const page = (current_page: number, ...ids: number[]) => ({
  notificationList: { current_page, last_page: 3, data: ids.map(id => ({ id, read_status: 0 })) },
});
const list = () => store.getState().notification.notificationList;

test('a page counts when it has loaded, once, and not after the list was begun anew', async () => {
  const load = async (...answers: ReturnType<typeof page>[]) => {
    const loading = answers.map(({ notificationList }) =>
      store.dispatch(getNotificationsByPage({ page: notificationList.current_page })),
    );
    questions.splice(0).forEach((answer, place) => answer(answers[place]));
    await Promise.all(loading);
  };
  await load(page(1, 9, 8));
  await load(page(2, 8, 7));
  expect(list()).toMatchObject({ page: 2, maxPage: 3, notifList: [{ id: 9 }, { id: 8 }, { id: 7 }] });

  await load(page(3, 6), page(1, 10, 9));
  expect(list()).toMatchObject({ page: 1, notifList: [{ id: 10 }, { id: 9 }] });
});

test('a notification is marked where it stands when the server has answered', async () => {
  const marking = store.dispatch(changeNotificationReadStatus({ notificationId: 9 }));
  const loading = store.dispatch(getNotificationsByPage({ page: 1 }));
  questions[1](page(1, 12, 11, 9));
  await loading;
  questions[0]({});
  await marking;
  expect(list().notifList.map(({ read_status }) => read_status)).toEqual([0, 0, true]);
});

test("a late answer doesn't make seen notifications new again", async () => {
  const all = [store.dispatch(getNotificationLastSeenDateTime()), store.dispatch(updateNotificationLastSeenDateTime())];
  questions[1]({ lastSeenNotificationAt: '2026-05-02' });
  questions[0]({ lastSeenNotificationAt: '2026-05-01' });
  await Promise.all(all);
  expect(store.getState().notification.lastSeenDateTime).toBe('2026-05-02');
});
