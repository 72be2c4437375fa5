import type { Review } from '@/api/profile';
import { Opinion } from './Opinion';
import { ViewMoreText } from '@/components/basics/ViewMoreText';

/** A review of a lesson or a meet. */
export const ReviewItem = ({ item }: { item: Review }) => (
  <Opinion
    writer={
      item.anonymous
        ? undefined
        : {
            firstName: item.first_name,
            lastName: item.last_name,
            avatarUrl: item.avatarUrl,
            learnId: item.learn_profile_id,
            teachId: item.teach_profile_id,
          }
    }
    date={item.updated_at}
    rating={item.rating}
  >
    {item.review_text ? <ViewMoreText text={item.review_text} /> : null}
  </Opinion>
);
