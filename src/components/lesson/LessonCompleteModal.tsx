import { teacherCompleteLesson, updateLessonState } from '@/actions/lesson/lesson';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { useAppDispatch, useAppSelector } from '@/store';
import { confirm } from '@/utils/confirm';
import { back } from '@/utils/navigation';
import { Button } from '@/components/basics/Button';
import { GiftReceived } from '@/components/gift/GiftReceived';
import { Modal } from '@/components/window/Modal';

/** Asks the teacher of a lesson that is over what to do with it. */
export function LessonCompleteModal() {
  const dispatch = useAppDispatch();
  const isVisible = useAppSelector(state => state.lesson.completeLessonPopUp);
  const { id } = useAppSelector(state => state.lesson.teacherBookingSlotDetail);
  const close = () => {
    dispatch(updateLessonState({ prop: 'completeLessonPopUp', value: false }));
  };

  const complete = () => {
    close();
    if (id) void dispatch(teacherCompleteLesson({ id }));
  };
  const askToComplete = () => confirm(labels.completeLessonBooking, messages.areYouSureCompleteLesson, complete);
  const goHome = () => {
    close();
    back();
  };

  return (
    <Modal isVisible={isVisible} onClose={close} title={messages.lessonComplete} isLocked="outside">
      <Button icon="check" title={labels.completeLessonBooking} onPress={askToComplete} />
      <Button kind="outline" icon="home" title={labels.home} onPress={goHome} />
      {id ? <GiftReceived bookingSlotId={id} /> : null}
      <Button kind="plain" title={labels.close} onPress={close} canRepeat />
    </Modal>
  );
}
