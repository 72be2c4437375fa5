import { useEffect } from 'react';
import { getUserProfileInfo } from '@/actions/account/user';
import { getReviewsByPage } from '@/actions/people/opinions';
import { PagedList } from '@/components/list/PagedList';
import { useHeldPages } from '@/components/list/useHeldPages';
import { ReviewItem } from './ReviewItem';
import { Screen } from '@/components/screen/Screen';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { useAppDispatch, useAppSelector } from '@/store';
import { isOwnUser } from '@/store/selectors';
import type { SceneProps } from '@/utils/navigation';

/** What students and teachers think of the lessons with a user. */
export function ViewReviewScreen({
  route: {
    params: { userId },
  },
}: SceneProps<'viewReviewScreen'>) {
  const dispatch = useAppDispatch();
  const isOwn = useAppSelector(state => isOwnUser(state, userId));
  const reviews = useHeldPages(page => getReviewsByPage({ uid: userId, page }));
  // The rating on the own profile follows from what is new here.
  useEffect(
    () => () => {
      void dispatch(getUserProfileInfo());
    },
    [dispatch],
  );
  return (
    <Screen title={labels.review} canScroll={false}>
      <PagedList
        {...reviews}
        renderItem={({ item }) => <ReviewItem item={item} />}
        emptyText={isOwn ? messages.noReview : messages.noEndorsement}
        emptyAction={{ title: labels.refresh }}
        failedText={messages.getReviewFailed}
      />
    </Screen>
  );
}
