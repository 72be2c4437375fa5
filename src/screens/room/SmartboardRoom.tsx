import type { CallRoom } from '@/api/lessonSession';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { confirm } from '@/utils/confirm';
import { back } from '@/utils/navigation';
import { Smartboard } from '@/components/board/Smartboard';
import { useFreeOrientation } from '@/components/media/useFreeOrientation';

type SmartboardRoomProps = { room: CallRoom; meetId?: number; isViewSmartboardOnly?: boolean };

/** The boards of a lesson or meet without its call. */
export function SmartboardRoom(props: SmartboardRoomProps) {
  useFreeOrientation();
  return (
    <Smartboard
      {...props}
      backLabel={labels.exit}
      onBackPress={() => confirm(labels.exit, messages.areYouSureExit, back)}
    />
  );
}
