import { useEffect, useRef, useState } from 'react';
import { settings } from '@/constants/settings';
import { onBack } from './back';
import { quote, sender, type PageHandle } from './webPageTypes';
import { WebPage } from './WebPage';

/** By YouTube's numbers, which begin at -1. */
const states = ['unstarted', 'ended', 'playing', 'paused', 'buffering', undefined, 'cued'] as const;

type YouTubeProps = {
  /** What a screen reader calls the video. */
  title: string;
  id: string;
  /** Where it is embedded from, if not from YouTube's own address. */
  host?: string;
  startsAtOnce?: boolean;
  onReady?: () => void;
  onStateChange?: (state: (typeof states)[number]) => void;
  /** The video is gone, may not be played here, or YouTube is out of reach. */
  onError?: () => void;
};

/** Plays one YouTube video. It fills the view it stands in. */
export function YouTube({
  title,
  id,
  host = 'https://www.youtube.com',
  startsAtOnce = false,
  onReady,
  onStateChange,
  onError,
}: YouTubeProps) {
  const page = useRef<PageHandle>(null);
  const [isFullScreen, setFullScreen] = useState(false);
  const leaveFullScreen = () => {
    page.current?.post({ leavesFullScreen: true });
    return true;
  };
  useEffect(() => (isFullScreen ? onBack(leaveFullScreen) : undefined), [isFullScreen]);

  return (
    <WebPage
      ref={page}
      title={title}
      // YouTube plays only for pages that say where they belong.
      source={{ html: getPage(id, host, startsAtOnce), baseUrl: settings.webUrl }}
      opensLinksOutside
      onGone={onError}
      onMessage={({ type, state, isOn }) => {
        if (type === 'ready') onReady?.();
        if (type === 'state') onStateChange?.(states[Number(state) + 1]);
        if (type === 'fullScreen') setFullScreen(isOn === true);
        if (type === 'error') onError?.();
      }}
    />
  );
}

const getPage = (id: string, host: string, startsAtOnce: boolean) => `<!doctype html>
<meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1"><meta name="referrer" content="strict-origin-when-cross-origin">
<style>body { margin: 0; background: black } #player { display: block; width: 100vw; height: 100vh }</style>
<div id="player"></div>
<script>
  ${sender}
  document.onfullscreenchange = function () {
    send({ type: 'fullScreen', isOn: Boolean(document.fullscreenElement) });
  };
  addEventListener('message', function (event) {
    if (event.data && event.data.leavesFullScreen) document.exitFullscreen();
  });
  function onYouTubeIframeAPIReady() {
    new YT.Player('player', {
      videoId: ${quote(id)},
      host: ${quote(host)},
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
