import { lazy, Suspense } from 'react';
import { render, waitFor } from '@testing-library/react';
import { VideoPlayer } from './VideoPlayer.tsx';

jest.mock('expo-video', () => {
  const { useState } = jest.requireActual<typeof import('react')>('react');
  const { EventEmitter } = jest.requireActual<typeof import('expo')>('expo');
  const makePlayer = () => {
    const player = new EventEmitter<{ statusChange: (news: object) => void }>();
    setTimeout(() => player.emit('statusChange', { status: 'error' }));
    return player;
  };
  return { useVideoPlayer: () => useState(makePlayer)[0], VideoView: () => null };
});

test('a phone’s film that fails at once says so, also where its screen has only just loaded', async () => {
  const onError = jest.fn();
  const Screen = lazy(async () => ({ default: () => <VideoPlayer uri="missing.mp4" onError={onError} /> }));
  render(
    <Suspense fallback="Loading">
      <Screen />
    </Suspense>,
  );
  await waitFor(() => expect(onError).toHaveBeenCalledTimes(1), { timeout: 4000 });
});
