import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { bookOpenTimes, findTaken, noLongerOpen } from '@/actions/lesson/bookOpenTimes';
import { getBookedBefore } from '@/actions/lesson/payment';
import type { ChosenSlot } from '@/api/lesson';
import { Button } from '@/components/basics/Button';
import { Text } from '@/components/basics/Text';
import { useTask } from '@/components/form/useTask';
import { LessonTimes } from '@/components/lesson/LessonTimes';
import { SolidItemContainer } from '@/components/list/SolidItemContainer';
import { useRenewal } from '@/components/screen/useRenewal';
import { Screen } from '@/components/screen/Screen';
import { AwaitWallet } from '@/components/wallet/AwaitWallet';
import { PriceRow } from '@/components/wallet/PriceRow';
import { COLOR } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import { useAppSelector, type State } from '@/store';
import { totalOf } from '@/utils/money/fees';
import { getCurrencySignByCurrencyCode } from '@/utils/money/money';
import { back, backTo, open, type SceneProps } from '@/utils/navigation';

/** Pays chosen times from the wallet. What costs nothing is booked at once. */
export function LessonPaymentScreen({ route: { params } }: SceneProps<'lessonPaymentScreen'>) {
  // An invitation may fill the record anew while this scene lies below another.
  const [booking] = useState(useAppSelector(state => state.meet.newMeetBooking));
  const isFree = totalOf(booking.selectedSlots) === 0;
  const payment = <Payment {...params} booking={booking} isFree={isFree} />;
  return isFree ? payment : <AwaitWallet title={labels.bookLesson}>{payment}</AwaitWallet>;
}

type PaymentProps = SceneProps<'lessonPaymentScreen'>['route']['params'] & {
  booking: State['meet']['newMeetBooking'];
  isFree: boolean;
};

function Payment({ booking, isFree, teacherName, hostUserId, isOffered, keep, returnCallback }: PaymentProps) {
  const { lessonGoals, discount } = booking;
  const [selectedSlots, setSelected] = useState(booking.selectedSlots);
  const { balance, isBalanceLoading, topUpParams } = useAppSelector(state => state.fund.fundSummary);
  const [booked, setBooked] = useState<{ bookingSlotId?: number | null; meetId?: number | null }>();

  const { run, isRunning, frame } = useTask(() => {
    if (returnCallback) return returnCallback();
    if (!selectedSlots.length) return back();
    backTo('landingScreen');
    if (booked?.bookingSlotId) open('studentLessonBookingDetailScreen', { id: booked.bookingSlotId });
    else if (booked?.meetId) open('scheduledMeetDetailScreen', { meetId: booked.meetId });
  });
  const [mayBePaid, setMayBePaid] = useState(false);
  const before = useRef<ReturnType<typeof getBookedBefore>>(undefined);
  const order = {
    selectedSlots,
    lessonGoals,
    teacherName,
    hostUserId,
    isOffered,
    keep: (left: ChosenSlot[]) => {
      setSelected(left);
      keep?.(left);
    },
  };
  const book = () => {
    const known = before.current;
    // Another try asks anew: this one may end because nothing comes.
    before.current = undefined;
    return run(bookOpenTimes({ ...order, before: known, onBooked: setBooked }));
  };
  const pay = async () => {
    const end = await book();
    if (end) setMayBePaid(end.mode === 'alert');
  };
  const begin = useEffectEvent(() => {
    if (!selectedSlots.length) return;
    if (isFree) void book();
    // So that nobody waits for it once the button is pressed.
    else before.current = getBookedBefore(order);
  });
  useEffect(() => begin(), []);

  // Others have the same link. Nobody is to top up for what is taken.
  useRenewal(async () => {
    if (isFree || !selectedSlots.length || !isOffered || (await isOffered())) return;
    void run(async () => {
      setSelected([]);
      return noLongerOpen(selectedSlots);
    });
  });

  const currencyCode = selectedSlots.at(0)?.price.currencyCode ?? '';
  const sign = getCurrencySignByCurrencyCode(currencyCode);
  const total = totalOf(selectedSlots);
  const due = totalOf(selectedSlots, discount);
  // What the balance lacks may have gone into this very booking, which another press finds out.
  const isShort = !isFree && !booked && !mayBePaid && balance < due;

  const topUp = () =>
    run(async dispatch => {
      const taken = await dispatch(findTaken(order));
      if (taken) return taken;
      // A deposit beyond what the wallet can hold is refused.
      const room = Math.floor(topUpParams.walletBalanceCap - balance);
      const amount = Number(Math.min(total * 10, Math.max(room, due - balance)).toFixed(2));
      const notice = fillIn(messages.topUpSuggestionNotice, `${currencyCode}${sign}${amount}`, teacherName);
      open('topUpFundScreen', { amount, infoText: amount < topUpParams.minTopUpAmt ? '' : notice });
      return null;
    });

  return (
    <Screen
      {...frame}
      title={labels.bookLesson}
      action={
        <>
          {isShort && !isBalanceLoading ? (
            <>
              <Text role="alert" style={{ color: COLOR.ERROR_TEXT }}>
                {messages.youHaveInsufficientWalletBalance}
              </Text>
              <Button title={labels.topUp} onPress={topUp} />
            </>
          ) : null}
          <Button
            title={labels.payAndBookLesson}
            color={COLOR.DARK_GREEN}
            isDisabled={isShort || isRunning || Boolean(booked) || !selectedSlots.length}
            onPress={pay}
            canRepeat
          />
        </>
      }
    >
      <SolidItemContainer>
        <Text kind="strong">{teacherName}</Text>
        {selectedSlots.map(({ startDateTime, endDateTime }) => (
          <LessonTimes key={startDateTime.getTime()} start_date_time={startDateTime} end_date_time={endDateTime} />
        ))}
      </SolidItemContainer>
      <SolidItemContainer>
        <PriceRow label={labels.currency} value={currencyCode} />
        {isFree ? null : <PriceRow label={labels.studyWalletBalance} value={`${sign}${balance}`} />}
        <PriceRow
          isTotal={!discount}
          isReplaced={discount > 0}
          label={labels.toBePaid}
          value={`${sign}${total.toFixed(2)}`}
        />
        {discount ? <PriceRow isTotal label={labels.discountedTotal} value={`${sign}${due.toFixed(2)}`} /> : null}
      </SolidItemContainer>
    </Screen>
  );
}
