import { useRef, useState } from 'react';
import { Button } from '@/components/basics/Button';
import { CallScreenModal } from '@/screens/chat/CallScreenModal';
import { Screen } from '@/components/screen/Screen';
import type { Opening } from '@/components/window/useOpening';
import { VideoPlayerModal } from '@/components/media/VideoPlayerModal';
import { YouTubePlayer } from '@/screens/exam/music/YouTubePlayer';
import { labels } from '@/i18n/labels';

const callers = {
  caller: { user: { name: 'Wilhelmina Featherstonehaugh-Montgomery' } },
  unknown: { user: null },
};

export function Players() {
  const [call, setCall] = useState<keyof typeof callers>();
  const video = useRef<Opening>(null);
  return (
    <>
      <Screen title={labels.musicLibrary}>
        <YouTubePlayer title="Etude" videoId="abcdefghijk" />
        <Button kind="outline" title="video" onPress={() => video.current?.open()} canRepeat />
        <Button kind="outline" title="caller" onPress={() => setCall('caller')} canRepeat />
        <Button kind="outline" title="unknown" onPress={() => setCall('unknown')} canRepeat />
      </Screen>
      <VideoPlayerModal ref={video} videoPath="/missing.mp4" thumbnailPath="/favicon.ico" />
      <CallScreenModal
        isVisible={Boolean(call)}
        callerInfo={callers[call ?? 'unknown']}
        onAnswer={() => setCall(undefined)}
        onReject={() => setCall(undefined)}
      />
    </>
  );
}
