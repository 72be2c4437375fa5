import { updateCommonStates } from '@/actions/common';
import { takeNotification } from '@/actions/start/launcher';
import { refreshForEverything, refreshForNotification } from '@/actions/notification/notificationHandler';
import type { NotificationRecord } from '@/reducers/common';
import { store } from '@/store';
import { readId } from '@/utils/readNumber';
import { startPush } from '@/utils/platform/push';
import type { PushData } from '@/utils/platform/pushTypes';
import { restartAbroad } from './restartAbroad';

const id = (value: unknown) => readId(value) || null;

/** What a push carries, by the short names that it uses. */
const read = ({
  t,
  v,
  b,
  bs,
  ft,
  o,
  lr,
  cr,
  bscr,
  m,
  ms,
  mcr,
  id: notificationId,
}: PushData = {}): NotificationRecord => ({
  notification_type_id: id(t),
  video_id: id(v),
  booking_id: id(b),
  booking_slot_id: id(bs),
  fund_txn_id: id(ft),
  organisation_id: id(o),
  lesson_request_id: id(lr),
  chat_room: cr ? String(cr) : null,
  booking_slot_change_request_id: id(bscr),
  meet_id: id(m),
  meet_schedule_id: id(ms),
  meet_change_request_id: id(mcr),
  id: id(notificationId),
});

/** Opens what a notification of the phone is about. */
export function openPush(push?: PushData) {
  if (!restartAbroad({ push })) store.dispatch(takeNotification(read(push)));
}

/** Registers the phone for pushes and takes them in. Gives the function that stops it. */
export const listenToPushes = () =>
  startPush({
    onPlayerId: value => store.dispatch(updateCommonStates({ prop: 'oneSignalPlayerId', value })),
    onGetuiId: value => store.dispatch(updateCommonStates({ prop: 'getuiId', value })),
    onReceived: data => store.dispatch(refreshForNotification(read(data))),
    onOpened: openPush,
    onGetuiMessage: data => {
      if (data) openPush(data);
      store.dispatch(refreshForEverything());
    },
  });
