import { allMyEndorsement } from '@/actions/people/opinions';
import { PagedList } from '@/components/list/PagedList';
import { EndorsementItem } from './EndorsementItem';
import { Screen } from '@/components/screen/Screen';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { useAppDispatch, useAppSelector } from '@/store';

/** What the signed-in user has written about others. */
export function EndorsementScreen() {
  const dispatch = useAppDispatch();
  const { endorsementList, page, maxPage } = useAppSelector(state => state.lumarisProfile.endorsementByMe);
  return (
    <Screen title={labels.myReview} canScroll={false}>
      <PagedList
        data={endorsementList}
        load={page => dispatch(allMyEndorsement({ page }))}
        page={page}
        maxPage={maxPage}
        emptyText={messages.noReviewWritten}
        renderItem={({ item }) => <EndorsementItem item={item} isOwn />}
      />
    </Screen>
  );
}
