import { connect } from '@/api/endpoint';
import { common } from '@/reducers/common';
import { store } from '@/store';
import { refreshForEverything, refreshForNotification } from './notificationHandler';

/** The paths that were asked for. */
function listen() {
  const asked: string[] = [];
  connect(endpoint => {
    asked.push(endpoint.path);
    return new Promise(() => {});
  });
  store.dispatch(common.actions.updateCommonStates({ prop: 'isLoggedInScreen', value: true }));
  return asked;
}

test.each([
  ['a teacher who is free', { notification_type_id: 29 }, ['participant/meets/upcoming']],
  ['a lesson that was booked', { notification_type_id: 6, booking_slot_id: 71 }, ['participant/meets/upcoming']],
  ['money', { notification_type_id: 10, fund_txn_id: 7 }, ['fund']],
  ['nothing that shows', { notification_type_id: 2 }, []],
])('a push about %s loads what has changed', (_, record, paths) => {
  const asked = listen();
  store.dispatch(refreshForNotification(record));
  const [, ...more] = asked;
  expect(more).toEqual(paths.length ? expect.arrayContaining(paths) : []);
});

test("a push that doesn't tell what it is about loads everything once", () => {
  const asked = listen();
  store.dispatch(refreshForEverything());
  expect(asked).toEqual(expect.arrayContaining(['fund', 'participant/meets/upcoming', 'chat-room']));
  expect(asked).toEqual([...new Set(asked)]);
});
