import { bookPrivateLesson, deletePrivateLesson, toChosenLesson } from '@/actions/lesson/privateLessons';
import type { PrivateLessonSlot } from '@/api/lesson';
import { Button } from '@/components/basics/Button';
import { TextDisplayWithLabel } from '@/components/basics/TextDisplayWithLabel';
import { ClashPanel } from '@/components/lesson/ClashPanel';
import { OfferBadge } from './OfferBadge';
import { useClash } from '@/components/lesson/useClash';
import { PriceRow } from '@/components/wallet/PriceRow';
import { Modal } from '@/components/window/Modal';
import { COLOR } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import { useAppDispatch, useAppSelector } from '@/store';
import { isOwnUser } from '@/store/selectors';
import { confirm } from '@/utils/confirm';
import { getPrivateLessonStatus } from '@/utils/lesson/lessonTimes';
import { totalOf } from '@/utils/money/fees';
import { formatFee } from '@/utils/money/money';
import { canOpen } from '@/utils/navigation';
import { day } from '@/utils/time/day';
import { useNow } from '@/utils/useNow';

type PrivateLessonBookingModalProps = {
  isVisible: boolean;
  onClose: () => void;
  slot?: PrivateLessonSlot;
  teacherName: string;
};

/** A lesson that was offered in a chat. Its student books it here, its teacher takes it back. */
export const PrivateLessonBookingModal = ({ slot, teacherName, ...opening }: PrivateLessonBookingModalProps) =>
  slot ? (
    <Modal {...opening} title={labels.privateLesson}>
      {close => <Lesson slot={slot} teacherName={teacherName} close={close} />}
    </Modal>
  ) : null;

type LessonProps = { slot: PrivateLessonSlot; teacherName: string; close: () => void };

function Lesson({ slot, teacherName, close }: LessonProps) {
  const isTeacher = useAppSelector(state => isOwnUser(state, slot.teacherUserId));
  const { startDateTime: start, endDateTime: end } = toChosenLesson(slot);
  const clash = useClash({ of: 'lesson', start, end });
  const status = getPrivateLessonStatus(slot, useNow());
  const isOpen = status === 'pendingBooking';
  const shared = { slot, isOpen, close };
  return (
    <>
      {isOpen ? null : <OfferBadge status={status} />}
      <TextDisplayWithLabel label={labels.slotStart} value={format(start)} />
      <TextDisplayWithLabel label={labels.slotEnd} value={format(end)} />
      <ClashPanel {...clash} close={close} />
      {isTeacher ? <ForTeacher {...shared} /> : <ForStudent {...shared} teacherName={teacherName} />}
      <Button kind="plain" title={labels.close} onPress={close} canRepeat />
    </>
  );
}

type PartProps = Omit<LessonProps, 'teacherName'> & { /** It can still be booked. */ isOpen: boolean };

function ForTeacher({ slot, isOpen, close }: PartProps) {
  const dispatch = useAppDispatch();
  const remove = () => {
    close();
    void dispatch(deletePrivateLesson(slot));
  };
  const fee = formatFee(slot.currencyCode, Number(slot.price));
  return (
    <>
      <PriceRow label={labels.fee2} value={`${fee} / ${fillIn(labels.nMinutes, slot.min_duration)}`} />
      <Button
        kind="outline"
        title={labels.deleteLesson}
        color={COLOR.ERROR_TEXT}
        isDisabled={!isOpen}
        onPress={() =>
          confirm(labels.deletePrivateLesson, messages.areYouSureDeletePrivateLesson, remove, { isDestructive: true })
        }
      />
    </>
  );
}

function ForStudent({ slot, isOpen, close, teacherName }: PartProps & { teacherName: string }) {
  const dispatch = useAppDispatch();
  const price = typeof slot.price === 'object' ? slot.price : null;
  const book = () => {
    close();
    if (price) dispatch(bookPrivateLesson({ ...slot, price }, teacherName));
  };
  return (
    <>
      <PriceRow
        isTotal
        label={labels.total}
        value={price ? formatFee(price.currencyCode, totalOf([toChosenLesson({ ...slot, price })])) : '$'}
      />
      {canOpen('lessonPaymentScreen') ? (
        <Button title={labels.bookLesson} isDisabled={!isOpen || !price} onPress={book} />
      ) : null}
    </>
  );
}

/** The same in every language. */
const format = (time: Date) => day(time).locale('en').format('DD MMM YYYY, hh:mmA');
