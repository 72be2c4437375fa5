import { settings } from '@/constants/settings';
import { sender } from './webPageTypes';
import { WebPage } from './WebPage';

const states = {
  '-1': 'unstarted',
  '0': 'ended',
  '1': 'playing',
  '2': 'paused',
  '3': 'buffering',
  '5': 'cued',
} as const;

type YouTubeProps = {
  /** What a screen reader calls the video. */
  title: string;
  id: string;
  startsAtOnce?: boolean;
  onReady?: () => void;
  onStateChange?: (state: (typeof states)[keyof typeof states]) => void;
  /** The video is gone, may not be played here, or YouTube is out of reach. */
  onError?: () => void;
};

/** Plays one YouTube video. It fills the view it stands in. */
export function YouTube({ title, id, startsAtOnce = false, onReady, onStateChange, onError }: YouTubeProps) {
  return (
    <WebPage
      title={title}
      // YouTube plays only for pages that say where they belong.
      source={{ html: getPage(id, startsAtOnce), baseUrl: settings.webUrl }}
      opensLinksOutside
      onMessage={({ type, state }) => {
        if (type === 'ready') onReady?.();
        if (type === 'state') onStateChange?.(states[String(state) as keyof typeof states]);
        if (type === 'error') onError?.();
      }}
    />
  );
}

const getPage = (id: string, startsAtOnce: boolean) => `<!doctype html>
<meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1"><meta name="referrer" content="strict-origin-when-cross-origin">
<style>body { margin: 0; background: black } #player { display: block; width: 100vw; height: 100vh }</style>
<div id="player"></div>
<script>
  ${sender}
  function onYouTubeIframeAPIReady() {
    new YT.Player('player', {
      videoId: '${encodeURIComponent(id)}',
      playerVars: { playsinline: 1, rel: 0, autoplay: ${Number(startsAtOnce)} },
      events: {
        onReady: function () { send({ type: 'ready' }); },
        onStateChange: function (event) { send({ type: 'state', state: event.data }); },
        onError: function () { send({ type: 'error' }); },
      },
    });
  }
</script>
<script src="https://www.youtube.com/iframe_api" onerror="send({ type: 'error' })"></script>`;
