import { useState, type ReactNode } from 'react';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { Await } from '@/components/screen/Await';
import { Screen } from '@/components/screen/Screen';
import { useRenewal } from '@/components/screen/useRenewal';

type OpenedLessonProps<Opened> = {
  /** As the store holds it. Another scene above may put its own there; this one keeps what it has seen. */
  record: Opened | null;
  load: () => Promise<unknown>;
  children: (record: Opened) => ReactNode;
};

/** The screen of one lesson or meet. It is loaded again whenever somebody comes back to it, or a notification refreshes it. */
export function OpenedLesson<Opened>({ record, load, children }: OpenedLessonProps<Opened>) {
  const [kept, setKept] = useState(record);
  if (record && record !== kept) setKept(record);
  const shown = record ?? kept;

  useRenewal(() => shown && load());

  return (
    <Screen title={labels.myClasses} onRefresh={load}>
      <Await isThere={Boolean(shown)} load={load} failedText={messages.unableToGetBookingDetails}>
        {shown ? children(shown) : null}
      </Await>
    </Screen>
  );
}
