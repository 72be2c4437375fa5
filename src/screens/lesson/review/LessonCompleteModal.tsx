import type { ReactNode } from 'react';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { AfterwardsModal } from './AfterwardsModal';

type LessonCompleteModalProps = {
  isMeet: boolean;
  /** Asks once more. Whoever then declines finds this window still open after a lesson, but not after a meet. */
  complete: () => void;
  /** What it has brought. */
  children?: ReactNode;
};

/** Asks the host of a lesson or meet whether it is over. */
export const LessonCompleteModal = ({ isMeet, complete, children }: LessonCompleteModalProps) => (
  <AfterwardsModal
    of="completeLessonPopUp"
    title={messages.lessonComplete}
    isMeet={isMeet}
    action={{
      icon: 'check',
      title: labels.completeLessonBooking,
      onPress: close => {
        if (isMeet) close();
        complete();
      },
    }}
  >
    {children}
  </AfterwardsModal>
);
