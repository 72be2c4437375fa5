import { shareLesson } from '@/actions/lesson/shareLesson';
import { Button } from '@/components/basics/Button';
import { COLOR } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { confirm } from '@/utils/confirm';

/** What else can be done with a lesson that is offered. */
export const OfferButtons = ({ url, remove }: { url?: string | null; remove: () => void }) => (
  <>
    <Button kind="outline" title={labels.invite} isDisabled={!url} onPress={() => url && shareLesson(url)} />
    <Button
      kind="outline"
      title={labels.deleteLesson}
      color={COLOR.ERROR_TEXT}
      onPress={() => confirm(labels.deleteLesson, messages.areYouSureDeleteLesson, remove, { isDestructive: true })}
      canRepeat
    />
  </>
);
