import { connect } from '@/api/endpoint';
import { common } from '@/reducers/common';
import { store } from '@/store';
import { refreshForNotification } from './notificationHandler';

test.each([
  ['a teacher who is free', { notification_type_id: 29 }, ['participant/meets/upcoming']],
  ['a lesson that was booked', { notification_type_id: 6, booking_slot_id: 71 }, ['participant/meets/upcoming']],
  ['money', { notification_type_id: 10, fund_txn_id: 7 }, ['fund']],
  ['nothing that shows', { notification_type_id: 2 }, []],
])('a push about %s loads what has changed', (_, record, paths) => {
  const asked: string[] = [];
  connect(endpoint => {
    asked.push(endpoint.path);
    return new Promise(() => {});
  });
  store.dispatch(common.actions.updateCommonStates({ prop: 'isLoggedInScreen', value: true }));
  store.dispatch(refreshForNotification(record));
  const [, ...more] = asked;
  expect(more).toEqual(paths.length ? expect.arrayContaining(paths) : []);
});
