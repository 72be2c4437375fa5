import type { Review } from '@/api/profile';
import { formatName } from '@/utils/people/names';
import { wayTo } from '@/utils/navigation';
import { Opinion } from './Opinion';
import { ViewMoreText } from '@/components/basics/ViewMoreText';

/** A review of a lesson or a meet. */
export function ReviewItem({ item }: { item: Review }) {
  const text = item.review_text ? <ViewMoreText text={item.review_text} /> : null;
  if (item.anonymous)
    return (
      <Opinion name="" date={item.updated_at} rating={item.rating}>
        {text}
      </Opinion>
    );
  return (
    <Opinion
      name={formatName(item.first_name, item.last_name)}
      avatarUrl={item.avatarUrl}
      onAvatarPress={wayToWriter(item)}
      date={item.updated_at}
      rating={item.rating}
    >
      {text}
    </Opinion>
  );
}

function wayToWriter({
  learn_profile_id: learnId,
  teach_profile_id: teachId,
  first_name: firstName,
  last_name: lastName,
  avatarUrl,
}: Review) {
  if (!learnId && !teachId) return undefined;
  return wayTo('profilePreviewScreen', {
    ...(learnId ? { learnId } : { teachId }),
    known: { firstName, lastName, avatarUrl },
  });
}
