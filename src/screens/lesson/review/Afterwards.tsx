import { Button } from '@/components/basics/Button';
import { AfterwardsModal, type AfterwardsModalProps } from './AfterwardsModal';
import { LinkGroups } from '@/components/list/LinkGroups';
import type { ListRowProps } from '@/components/list/ListRow';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';

type AfterwardsProps = {
  isMeet?: boolean;
  isOver: boolean;
  isHost: boolean;
  /** Rows that lead to what the user thinks of it. */
  reviews: readonly ListRowProps[];
  /** Books or creates the same. */
  again: () => void;
  /** Quick ways to rate, for the window that opens when it ends. */
  children: AfterwardsModalProps['children'];
};

/** What there is to do after a lesson or a meet: on its page once it is over, and in a window as soon as it ends. */
export const Afterwards = ({ isMeet, isOver, isHost, reviews, again, children }: AfterwardsProps) => (
  <>
    {isOver ? (
      <>
        <LinkGroups groups={[reviews]} />
        <Button
          kind="outline"
          icon="edit"
          title={isHost ? labels.createLessonAgain : labels.bookLessonAgain}
          onPress={again}
        />
      </>
    ) : null}
    <AfterwardsModal
      of="ratingPopUp"
      title={messages.bookAnother}
      isMeet={isMeet}
      action={{ icon: 'edit', title: labels.book, onPress: again }}
    >
      {children}
    </AfterwardsModal>
  </>
);
