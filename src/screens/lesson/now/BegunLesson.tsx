import type { ComponentProps, ReactNode } from 'react';
import { shareLesson } from '@/actions/lesson/shareLesson';
import { Button } from '@/components/basics/Button';
import { Text } from '@/components/basics/Text';
import { LessonRow } from '@/components/lesson/LessonRow';
import { Screen } from '@/components/screen/Screen';
import { labels } from '@/i18n/labels';

type BegunLessonProps = ComponentProps<typeof LessonRow> & {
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
export const BegunLesson = ({
  text,
  enter,
  invitation: { title, url },
  onRefresh,
  children,
  ...lesson
}: BegunLessonProps) => (
  <Screen title={labels.startLesson} onRefresh={onRefresh}>
    <Text kind="subtitle">{text}</Text>
    <LessonRow {...lesson} />
    <Button icon="video" title={labels.enterLesson} onPress={enter} />
    {url ? <Button kind="outline" icon="share" title={title} onPress={() => shareLesson(url)} /> : null}
    {children}
  </Screen>
);
