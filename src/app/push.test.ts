import { store } from '@/store';
import { openPush } from './push';

test('a push names what it is about by numbers or by words', () => {
  openPush({ t: '10', id: 'n7', b: '71', m: '', o: 0 });
  expect(store.getState().common.unexecutedNotificationLaunch).toMatchObject({
    notification_type_id: 10,
    id: 'n7',
    booking_id: 71,
    meet_id: null,
    organisation_id: null,
  });
});
