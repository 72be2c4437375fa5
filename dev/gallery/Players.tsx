import { useRef, useState } from 'react';
import { Button } from '@/components/Button';
import { CallScreenModal } from '@/components/CallScreenModal';
import { Screen } from '@/components/Screen';
import type { Opening } from '@/components/useOpening';
import { VideoPlayerModal } from '@/components/VideoPlayerModal';
import { YouTubePlayer } from '@/components/YouTubePlayer';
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
