import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { payFor } from '@/actions/lesson/payment';
import type { BookingStatus, ChosenSlot, Person } from '@/api/lesson';
import { COLOR, radius, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { AlertSign } from '@/img/AlertSign';
import { useAppDispatch, useAppSelector } from '@/store';
import { getMyFullName } from '@/store/selectors';
import { formatTimeSpan, formatShortDate } from '@/utils/time/dates';
import { getLessonStatuses } from '@/utils/lesson/lessonTimes';
import { totalOf } from '@/utils/money/fees';
import { formatFee } from '@/utils/money/money';
import { formatName, getFullname } from '@/utils/people/names';
import { canOpen, wayTo } from '@/utils/navigation';
import { isTablet } from '@/utils/platform/device';
import { Avatar } from '@/components/people/Avatar';
import { Badge } from '@/components/basics/Badge';
import { Button } from '@/components/basics/Button';
import { Icon, type IconName } from '@/components/basics/Icon';
import { LabelledInput } from '@/components/form/LabelledInput';
import { Modal } from '@/components/window/Modal';
import { Skeleton } from '@/components/basics/Skeleton';
import { Text } from '@/components/basics/Text';

type InvitationProps = {
  isLoading: boolean;
  /** 0 nothing can be offered, 1 already booked, 2 a time to book, 3 a link to be typed, 4 only for complete student profiles. */
  mode: 0 | 1 | 2 | 3 | 4 | null | '';
  host?: Person | null;
  /** For mode 1. */
  booking?: { status?: BookingStatus | null; go?: () => void } | null;
  /** For mode 2. */
  offer?: ChosenSlot | null;
  /** Asks whether it can still be booked. */
  isOffered: (offer: ChosenSlot) => Promise<boolean>;
  /** An example of what to type. */
  example: string;
  /** Looks up what was typed. Gives false for what can't be a link or a code. */
  find: (text: string) => boolean;
};

type InvitationModalProps = InvitationProps & { isVisible: boolean; onClose: () => void };

/** What a shared lesson or meet offers the person who opens its link. */
export function InvitationModal({ isVisible, onClose, ...invitation }: InvitationModalProps) {
  const close = () => {
    Keyboard.dismiss();
    onClose();
  };
  return (
    <Modal aria-label={labels.lesson} isVisible={isVisible} onClose={close} kind={isTablet() ? 'card' : 'sheet'}>
      <Invitation {...invitation} close={close} />
    </Modal>
  );
}

type BodyProps = InvitationProps & { close: () => void };

function Invitation(props: BodyProps) {
  const { isLoading, mode, booking, offer } = props;
  if (isLoading) return <Waiting />;
  switch (mode) {
    case 0:
      return <Unavailable {...props} />;
    case 1:
      return booking ? <Booked {...props} {...booking} /> : <Unavailable {...props} />;
    case 2:
      return offer ? <Offer {...props} time={offer} /> : <Unavailable {...props} />;
    case 3:
      return <Search {...props} />;
    case 4:
      return <OnlyForStudents {...props} />;
    default:
      return null;
  }
}

const Waiting = () => (
  <View role="progressbar" aria-label={labels.loading} style={styles.body}>
    <Skeleton width={PICTURE} height={PICTURE} isRound />
    <Skeleton height={30} />
    <Skeleton height={80} />
    <Skeleton height={50} />
  </View>
);

const Unavailable = ({ close }: BodyProps) => (
  <View style={styles.body}>
    <Icon name="sentiment-dissatisfied" size={PICTURE} color={COLOR.SYSTEM_GRAY} />
    <Text kind="subtitle" role="heading" style={styles.centred}>
      {messages.lessonExpiredTitle}
    </Text>
    <Text kind="note" style={styles.centred}>
      {messages.lessonExpiredContent}
    </Text>
    <Button title={labels.ok} onPress={close} style={styles.wide} />
  </View>
);

function Booked({ host, status, go, close }: BodyProps & NonNullable<InvitationProps['booking']>) {
  const isCompleted = status === 'CP';
  const isRequested = status === 'RQ';
  return (
    <View style={styles.body}>
      <Host host={host} />
      {status ? (
        <Badge
          text={getLessonStatuses(false)[status]}
          color={isRequested ? COLOR.FAINT_WARNING : COLOR.FAINT_SUCCESS}
        />
      ) : null}
      <Greeting />
      <Text style={styles.centred}>
        {isCompleted
          ? messages.lessonCompletedC
          : isRequested
            ? messages.lessonAwaitingApprovalC
            : messages.lessonAcceptedC}
      </Text>
      <ButtonOn title={isCompleted ? labels.viewLesson : labels.enterLesson} go={go} close={close} />
    </View>
  );
}

function Offer({ host, time, isOffered, close }: BodyProps & { time: ChosenSlot }) {
  const dispatch = useAppDispatch();
  const pay = () =>
    dispatch(
      payFor(
        { selectedSlots: [time] },
        { teacherName: formatName(host?.firstName, host?.lastName), isOffered: () => isOffered(time) },
      ),
    );
  return (
    <View style={styles.body}>
      <Host host={host} />
      <Greeting />
      <Text style={styles.centred}>{messages.lessonNeedBookC}</Text>
      <View style={styles.box}>
        <Row icon="event" text={formatShortDate(time.startDateTime)} />
        <Row icon="schedule" text={formatTimeSpan(time.startDateTime, time.endDateTime)} />
        <Row icon="monetization-on" text={formatFee(time.price.currencyCode, totalOf([time]))} />
      </View>
      <ButtonOn title={labels.payAndBookLesson} go={canOpen('lessonPaymentScreen') ? pay : undefined} close={close} />
    </View>
  );
}

function Search({ example, find }: BodyProps) {
  const [text, setText] = useState('');
  const [error, setError] = useState('');
  const search = () => setError(find(text) ? '' : messages.invalidLessonCode);
  return (
    <View style={styles.body}>
      <Greeting />
      <Text style={styles.centred}>{messages.lessonUrlHint}</Text>
      <LabelledInput
        aria-label={messages.lessonUrlHint}
        value={text}
        onChange={setText}
        error={error}
        canClear
        returnKeyType="search"
        onSubmitEditing={search}
      />
      <Text kind="note" style={styles.wide}>
        {example}
      </Text>
      <Button title={labels.viewLesson} onPress={search} canRepeat style={styles.wide} />
    </View>
  );
}

const OnlyForStudents = ({ close }: BodyProps) => (
  <View style={styles.body}>
    <AlertSign mode="alert" size={PICTURE} />
    <Text kind="subtitle" role="heading" style={styles.centred}>
      {labels.incompleteProfile}
    </Text>
    <Text kind="note" style={styles.centred}>
      {messages.lessonOnlyAvailableToStudentAccount}
    </Text>
    <ButtonOn title={labels.upgradeAccount} go={wayTo('accountUpgradeChooseRoleScreen')} close={close} />
  </View>
);

const Host = ({ host }: { host?: Person | null }) => (
  <>
    <Avatar uri={host?.avatarUrl} name={getFullname(host?.firstName, host?.lastName)} size="l" />
    <Text kind="strong" style={styles.centred}>
      {getFullname(host?.firstName, host?.lastName)}
    </Text>
  </>
);

const Greeting = () => (
  <Text kind="subtitle" role="heading" style={styles.centred}>
    {messages.lessonShareGreetingTitle}
    {useAppSelector(getMyFullName)}
  </Text>
);

const Row = ({ icon, text }: { icon: IconName; text: string }) => (
  <View style={styles.row}>
    <Icon name={icon} size={30} color={COLOR.QUIET_TEXT} />
    <Text style={styles.text}>{text}</Text>
  </View>
);

/** Leads on once the window has closed. Whoever lacks the scene that it leads to has "OK" instead. */
function ButtonOn({ title, go, close }: { title: string; go?: () => void; close: () => void }) {
  if (!go) return <Button title={labels.ok} onPress={close} style={styles.wide} />;
  const leave = () => {
    close();
    setTimeout(go, 300);
  };
  return <Button title={title} onPress={leave} style={styles.wide} />;
}

const PICTURE = 80;

const styles = StyleSheet.create({
  body: { alignItems: 'center', gap: space.m },
  centred: { textAlign: 'center' },
  wide: { alignSelf: 'stretch' },
  box: {
    alignSelf: 'stretch',
    padding: space.m,
    gap: space.s,
    borderRadius: radius.m,
    backgroundColor: COLOR.SYSTEM_EXTRA_LIGHT_GRAY,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  text: { flex: 1 },
});
