import type { ReactNode } from 'react';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { AfterwardsModal } from './AfterwardsModal';

type LessonCompleteModalProps = { complete: () => void; /** What it has brought. */ children?: ReactNode };

/** Asks the host of a lesson or meet whether it is over. */
export const LessonCompleteModal = ({ complete, children }: LessonCompleteModalProps) => (
  <AfterwardsModal
    of="completeLessonPopUp"
    title={messages.lessonComplete}
    action={{
      icon: 'check',
      title: labels.completeLessonBooking,
      onPress: close => {
        close();
        complete();
      },
    }}
  >
    {children}
  </AfterwardsModal>
);
