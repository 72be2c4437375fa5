import { labels } from '@/i18n/labels';
import { FullScreenVideo } from './FullScreenVideo';
import { Modal } from '@/components/window/Modal';
import type { OpeningProps } from '@/components/window/useOpening';

type VideoPlayerModalProps = OpeningProps & { videoPath?: string; thumbnailPath?: string };

/** Plays a video over the screen that holds it. No screen does: they open `videoPlayerScreen`. */
export function VideoPlayerModal({ videoPath, thumbnailPath, ...opening }: VideoPlayerModalProps) {
  return (
    <Modal {...opening} kind="page" title={labels.video} canTurn>
      {close => <FullScreenVideo uri={thumbnailPath && videoPath} poster={thumbnailPath} onClose={close} />}
    </Modal>
  );
}
