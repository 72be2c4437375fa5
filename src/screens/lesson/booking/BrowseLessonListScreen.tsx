import { useState } from 'react';
import { getLessonListByTeachProfileId } from '@/actions/lesson/slots';
import type { OfferedLesson } from '@/api/lesson';
import { ListRow } from '@/components/list/ListRow';
import { PagedList } from '@/components/list/PagedList';
import { Screen } from '@/components/screen/Screen';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import { formatPrice } from '@/utils/money/money';
import { open, type SceneProps } from '@/utils/navigation';

/** What a teacher offers, by name, length and price. */
export function BrowseLessonListScreen({ route: { params } }: SceneProps<'browseLessonListScreen'>) {
  const { teachProfileId = 0, referralOrgId } = params;
  const [{ lessons, teacherName }, setFound] = useState({ lessons: [] as OfferedLesson[], teacherName: '' });
  return (
    <Screen title={teacherName && fillIn(labels.someonesLessons, teacherName)} canScroll={false}>
      <PagedList
        data={lessons}
        load={async () => setFound(await getLessonListByTeachProfileId({ teachProfileId, referralOrgId }))}
        renderItem={({ item }) => (
          <LessonCard
            lessonItem={item}
            onItemPress={() => open('bookLessonScreen', { teachProfileId, referralOrgId })}
          />
        )}
        emptyText={messages.teacherNoOfferLesson}
      />
    </Screen>
  );
}

function LessonCard({ lessonItem, onItemPress }: { lessonItem: OfferedLesson; onItemPress?: () => void }) {
  const { lessonTypeId, lessonTypeName, lessonName, lessonDescription, duration, price } = lessonItem;
  const isPractice = lessonTypeId === 1;
  return (
    <ListRow
      title={(isPractice ? lessonTypeName : lessonName).toUpperCase()}
      notes={[isPractice ? null : shorten(lessonDescription), fillIn(labels.nMinutes, duration)]}
      value={formatPrice(price.currencyCode, price.totalFee)}
      onPress={onItemPress}
    />
  );
}

const shorten = (text: string) => (text.length > 80 ? `${text.slice(0, 79)}...` : text);
