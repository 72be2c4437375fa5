import { useEffect, useRef, useState } from 'react';
import type { BookingStatus, Period } from '@/api/lesson';
import type { TimeChanges } from '@/actions/lesson/timeChange';
import { Icon } from '@/components/basics/Icon';
import { useTask } from '@/components/form/useTask';
import { LessonStatusBadge } from '@/components/lesson/LessonStatusBadge';
import { LessonTimes } from '@/components/lesson/LessonTimes';
import { ListRow } from '@/components/list/ListRow';
import { PagedList } from '@/components/list/PagedList';
import { Avatar } from '@/components/people/Avatar';
import { HeaderButton } from '@/components/screen/Header';
import { Screen } from '@/components/screen/Screen';
import { Modal } from '@/components/window/Modal';
import type { Opening } from '@/components/window/useOpening';
import { COLOR, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { useAppDispatch } from '@/store';
import { canMove } from '@/utils/lesson/bookingRules';
import { alert } from '@/utils/platform/alert';
import { noWish, TimeChangeForm } from './TimeChangeForm';
import { TimeChangeRow } from './TimeChangeRow';
import { TimeChangeView } from './TimeChangeView';
import { isPending, type TimeChange } from './timeChange';

type TimeChangeListProps = {
  /** When it takes place as things stand, once that is loaded. */
  times: Period | null;
  minutes: number;
  /** The other side of a lesson, the host of a meet. */
  person: { name: string; avatarUrl?: string | null };
  requests: TimeChange[];
  /** Where it stands, once that is loaded. It can be cancelled while this is open. */
  status?: BookingStatus | null;
  /** Whether it could be moved before. */
  couldChange: boolean;
  changes: TimeChanges;
  /** The request to show at once. */
  openedId?: number | null;
};

/** The requests to move a lesson or a meet, the latest first. A further one can be made once the latest is answered. */
export function TimeChangeList({
  times,
  minutes,
  person,
  requests,
  status,
  couldChange,
  changes,
  openedId,
}: TimeChangeListProps) {
  const canChange = status ? canMove(status) : couldChange;
  const dispatch = useAppDispatch();
  const { run, frame } = useTask();
  const form = useRef<Opening>(null);
  const [wish, setWish] = useState(noWish);
  const [shown, setShown] = useState({ id: openedId, isOpen: true });
  const request = requests.find(({ id }) => id === shown.id);

  useEffect(() => {
    if (!canChange) form.current?.close();
  }, [canChange]);

  const begin = () => {
    const [latest] = requests;
    if (latest && isPending(latest)) alert(labels.requestTimeChange, reasonToWait(latest));
    else form.current?.open();
  };
  const close = () => setShown({ ...shown, isOpen: false });

  return (
    <Screen
      {...frame}
      title={labels.changeRequests}
      canScroll={false}
      right={canChange ? <HeaderButton icon="add-box" title={labels.requestTimeChange} onPress={begin} /> : undefined}
    >
      <PagedList
        data={requests}
        load={() => dispatch(changes.load)}
        ListHeaderComponent={
          <ListRow
            picture={<Avatar uri={person.avatarUrl} name={person.name} />}
            title={person.name}
            notes={[
              times && <LessonTimes key="times" {...times} />,
              canChange ? null : <LessonStatusBadge key="status" status={status} />,
            ]}
            value={canChange ? <Icon name="calendar-edit" color={COLOR.QUIET_TEXT} /> : null}
            onPress={canChange ? begin : undefined}
            leadsOn={false}
            style={{ marginBottom: space.m }}
          />
        }
        emptyText={labels.noChangeRequestFoundForThisBooking}
        emptyIcon="schedule"
        emptyAction={canChange ? { title: labels.requestTimeChange, onPress: begin } : undefined}
        renderItem={({ item }) => (
          <TimeChangeRow request={item} onPress={() => setShown({ id: item.id, isOpen: true })} />
        )}
      />
      <Modal ref={form} title={labels.requestTimeChange} canScroll={false}>
        {leave => (
          <TimeChangeForm
            wish={wish}
            change={part => setWish({ ...wish, ...part })}
            minutes={minutes}
            subject={changes.subject}
            send={wanted => void run(changes.create(wanted))}
            close={leave}
          />
        )}
      </Modal>
      <Modal
        isVisible={Boolean(request) && shown.isOpen}
        title={labels.requestTimeChange}
        canScroll={false}
        onClose={close}
      >
        {request ? (
          <TimeChangeView request={request} canChange={canChange} changes={changes} run={run} close={close} />
        ) : null}
      </Modal>
    </Screen>
  );
}

/** Only one request waits at a time. */
function reasonToWait({ isOwn, canAnswer }: TimeChange) {
  if (isOwn) return messages.pleaseDeleteChangeRequestForNew;
  return canAnswer ? messages.pleaseRespondChangeRequestForNew : messages.changeRequestAwaitsTeacher;
}
