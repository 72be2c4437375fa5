import { fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import type { Video } from '@/api/video';
import { store } from '@/store';
import { VideoCard } from './VideoCard';

jest.mock('expo-font', () => ({ isLoaded: () => true }));
globalThis.ResizeObserver = class {
  observe() {}
  unobserve() {}
  disconnect() {}
};

const video: Video = {
  video_id: 1,
  user_id: 2,
  video_title: 'Etude',
  performer_name: 'Mia',
  video_url: 'a.mp4',
  thumbnail: 'a.png',
  playback_url: '',
  like_count: 0,
  view_count: 0,
  isViewable: false,
};

test('a playing card stops when it leaves the screen or gets another video, and not before', () => {
  const card = (more: Partial<Video>) => (
    <Provider store={store}>
      <VideoCard
        video={{ ...video, ...more }}
        onPress={() => {}}
        onLike={() => {}}
        onUnlike={() => {}}
        onPlay={() => {}}
      />
    </Provider>
  );
  const { container, rerender } = render(card({}));
  const isPlayingWith = (more: Partial<Video>) => {
    rerender(card(more));
    return container.querySelector('video') !== null;
  };
  const play = () => fireEvent.click(screen.getByLabelText('Play: Etude'));

  // The list hasn't noticed it yet, and counts the view meanwhile.
  play();
  expect(isPlayingWith({ view_count: 1 })).toBe(true);
  expect(isPlayingWith({ isViewable: true })).toBe(true);
  expect(isPlayingWith({ isViewable: false })).toBe(false);
  expect(isPlayingWith({ isViewable: true })).toBe(false);
  play();
  expect(isPlayingWith({ isViewable: true, video_id: 2 })).toBe(false);
});
