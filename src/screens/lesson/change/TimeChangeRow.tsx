import { View } from 'react-native';
import { Icon } from '@/components/basics/Icon';
import { Ringing } from '@/components/basics/Ringing';
import { LessonTimes } from '@/components/lesson/LessonTimes';
import { ListRow } from '@/components/list/ListRow';
import { Avatar } from '@/components/people/Avatar';
import { labels } from '@/i18n/labels';
import { fillIn } from '@/i18n/table';
import { isPending, lookOf, type TimeChange } from './timeChange';

/** Who would like to move the lesson to when, and how that stands. */
export function TimeChangeRow({ request, onPress }: { request: TimeChange; onPress: () => void }) {
  const { isOwn, name, who = name, avatarUrl } = request;
  const look = lookOf(request);
  const sign = look ? <Icon name={look.icon} color={look.color} /> : null;
  return (
    <ListRow
      picture={isOwn ? undefined : <Avatar uri={avatarUrl} name={name} />}
      title={fillIn(labels.requestToChangeLessonTime, who)}
      notes={[<LessonTimes key="times" {...request} />]}
      value={
        <View role="img" aria-label={look?.text} collapsable={false}>
          {isPending(request) && !isOwn ? <Ringing>{sign}</Ringing> : sign}
        </View>
      }
      onPress={onPress}
      leadsOn={false}
    />
  );
}
