import type { ComponentProps, ReactNode } from 'react';
import { shareLesson } from '@/actions/lesson/shareLesson';
import { Button } from '@/components/basics/Button';
import { Text } from '@/components/basics/Text';
import { LessonRow } from '@/components/lesson/LessonRow';
import { Screen } from '@/components/screen/Screen';
import { labels } from '@/i18n/labels';

type BegunLessonProps = Omit<ComponentProps<typeof LessonRow>, 'onPress'> & {
  text: string;
  /** Leads to its room. */
  enter: () => void;
  /** Other ways there. */
  children?: ReactNode;
  shareUrl?: string | null;
  /** Leads to everything that can be done with it. */
  openDetails?: () => void;
  cancel?: () => void;
  onRefresh: () => Promise<unknown>;
};

/** What a teacher has begun and can come back to. */
export const BegunLesson = ({
  text,
  enter,
  children,
  shareUrl,
  openDetails,
  cancel,
  onRefresh,
  ...lesson
}: BegunLessonProps) => (
  <Screen title={labels.startLesson} onRefresh={onRefresh}>
    <Text kind="subtitle">{text}</Text>
    <LessonRow {...lesson} onPress={openDetails} />
    <Button icon="video" title={labels.enterLesson} onPress={enter} />
    {openDetails ? <Button kind="outline" title={labels.viewMoreDetails} onPress={openDetails} /> : null}
    {shareUrl ? (
      <Button kind="outline" icon="share" title={labels.invite} onPress={() => shareLesson(shareUrl)} />
    ) : null}
    {children}
    {cancel ? <Button kind="plain" title={labels.cancelLesson} onPress={cancel} /> : null}
  </Screen>
);
