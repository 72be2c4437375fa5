import { StyleSheet, View } from 'react-native';
import type { TimeChanges } from '@/actions/lesson/timeChange';
import type { Task } from '@/actions/results';
import { Badge } from '@/components/basics/Badge';
import { Button } from '@/components/basics/Button';
import { Text } from '@/components/basics/Text';
import { TextDisplayWithLabel } from '@/components/basics/TextDisplayWithLabel';
import { ClashPanel } from '@/components/lesson/ClashPanel';
import { useClash } from '@/components/lesson/useClash';
import { WindowForm } from '@/components/window/WindowForm';
import { COLOR } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import { confirm } from '@/utils/confirm';
import { formatUTCToLocalNaturalDateTime, formatDateTime } from '@/utils/time/dates';
import { day } from '@/utils/time/day';
import { dateHasPassed } from '@/utils/time/durations';
import { useNow } from '@/utils/useNow';
import { isPending, lookOf, type TimeChange } from './timeChange';

type TimeChangeViewProps = {
  request: TimeChange;
  /** Whether the lesson can still be moved. */
  canChange: boolean;
  changes: TimeChanges;
  run: (task: Task) => void;
  close: () => void;
};

/** One request with what this user can do about it. */
export const TimeChangeView = (props: TimeChangeViewProps) =>
  props.canChange && isPending(props.request) ? (
    <Pending {...props} />
  ) : (
    <WindowForm buttons={<Close close={props.close} />}>
      <Details request={props.request} />
    </WindowForm>
  );

const Close = ({ close }: Pick<TimeChangeViewProps, 'close'>) => (
  <Button kind="plain" title={labels.close} onPress={close} canRepeat />
);

function Details({ request }: Pick<TimeChangeViewProps, 'request'>) {
  const { start_date_time, end_date_time, description, name, who, request_date_time } = request;
  const look = lookOf(request);
  return (
    <>
      {look ? (
        <View style={styles.status}>
          <Badge icon={look.icon} text={look.text} color={look.color} />
        </View>
      ) : null}
      {request_date_time ? (
        <Text>
          {fillIn(labels.requestedByAt, who?.toLowerCase() ?? name, formatUTCToLocalNaturalDateTime(request_date_time))}
        </Text>
      ) : null}
      <TextDisplayWithLabel label={labels.startDate} value={formatDateTime(start_date_time)} />
      <TextDisplayWithLabel label={labels.endDate} value={formatDateTime(end_date_time)} />
      {description ? <TextDisplayWithLabel label={labels.notes} value={description} isSelectable /> : null}
    </>
  );
}

function Pending({ request, changes, run, close }: TimeChangeViewProps) {
  const { id, isOwn, canAnswer, start_date_time, end_date_time } = request;
  const now = useNow();
  const clash = useClash({
    ...changes.subject,
    requestId: id,
    start: day(start_date_time).toDate(),
    end: day(end_date_time).toDate(),
  });
  const ask = (title: string, text: string, task: Task, isDestructive = false) =>
    confirm(
      title,
      text,
      () => {
        close();
        run(task);
      },
      { isDestructive },
    );
  const approve = () =>
    ask(
      labels.approveChangeRequest,
      clash.clash
        ? messages.overlapBookingExistApproveChangeRequestConfirmation
        : messages.approveChangeRequestConfirmation,
      changes.approve(id),
    );
  const reject = () =>
    ask(labels.rejectChangeRequest, messages.rejectChangeRequestConfirmation, changes.reject(id), true);
  const remove = () =>
    ask(labels.deleteChangeRequest, messages.deleteChangeRequestConfirmation, changes.remove(id), true);

  return (
    <WindowForm
      buttons={
        <>
          {isOwn ? (
            <Button kind="outline" title={labels.deleteRequest} color={COLOR.ERROR_TEXT} onPress={remove} />
          ) : null}
          {canAnswer ? (
            <>
              <Button title={labels.approve} onPress={approve} />
              <Button kind="outline" title={labels.reject} onPress={reject} />
            </>
          ) : null}
          <Close close={close} />
        </>
      }
    >
      <Details request={request} />
      <ClashPanel {...clash} close={close} />
      {canAnswer && dateHasPassed(start_date_time, now) ? (
        <Text kind="note">{messages.thisLessonHasExpired}</Text>
      ) : null}
    </WindowForm>
  );
}

const styles = StyleSheet.create({ status: { alignItems: 'center' } });
