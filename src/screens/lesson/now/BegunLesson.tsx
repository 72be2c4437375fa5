import { useEffect, useEffectEvent, type ComponentProps, type ReactNode } from 'react';
import { shareLesson } from '@/actions/lesson/shareLesson';
import { orNull } from '@/actions/request';
import { Button } from '@/components/basics/Button';
import { Text } from '@/components/basics/Text';
import { LessonRow } from '@/components/lesson/LessonRow';
import { Screen } from '@/components/screen/Screen';
import { labels } from '@/i18n/labels';
import { day } from '@/utils/time/day';

type BegunLessonProps = ComponentProps<typeof LessonRow> & {
  /** Above everything else. */
  top?: ReactNode;
  text: string;
  /** Leads to its room. */
  enter: () => void;
  /** Its link, and what the button says that hands it on. */
  invitation: { title: string; url?: string | null };
  onRefresh: () => Promise<unknown>;
  /** What else can be done with it. */
  children: ReactNode;
};

/** What a teacher has begun and can come back to. */
export function BegunLesson({
  top,
  text,
  enter,
  invitation: { title, url },
  onRefresh,
  children,
  ...lesson
}: BegunLessonProps) {
  // Nobody is to enter it from a page that was left open. The server tells whether it is over, maybe a little later.
  const renew = useEffectEvent(() => void onRefresh().catch(orNull));
  const end = day(lesson.end_date_time).valueOf();
  useEffect(() => {
    const look = () => {
      renew();
      timer = setTimeout(look, 60_000);
    };
    let timer = setTimeout(look, Math.max(0, end - Date.now()));
    return () => clearTimeout(timer);
  }, [end]);
  return (
    <Screen title={labels.create} onRefresh={onRefresh}>
      {top}
      <Text kind="subtitle">{text}</Text>
      <LessonRow {...lesson} />
      <Button icon="video" title={labels.enterLesson} onPress={enter} />
      {url ? <Button kind="outline" icon="share" title={title} onPress={() => shareLesson(url)} /> : null}
      {children}
    </Screen>
  );
}
