import { AfterwardsModal, type AfterwardsModalProps } from '@/components/lesson/AfterwardsModal';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';

type RatingModalProps = Pick<AfterwardsModalProps, 'children'> & {
  /** Books or creates the same. */ again: () => void;
};

/** Offers the same lesson or meet again, and ways to say how it was. */
export const RatingModal = ({ again, children }: RatingModalProps) => (
  <AfterwardsModal
    of="ratingPopUp"
    title={messages.bookAnother}
    action={{ icon: 'edit', title: labels.book, onPress: again }}
  >
    {children}
  </AfterwardsModal>
);
