import { act, fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import type { Video } from '@/api/video';
import { messages } from '@/i18n/messages';
import { store } from '@/store';
import { PageShown } from '@/components/screen/PageShown';
import { playAlone } from './playAlone';
import { VideoCard } from './VideoCard';

jest.mock('expo-font', () => ({ isLoaded: () => true }));
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}));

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
};

test('a playing card stops when it leaves the screen, gets another video, another one plays or it fails, and not before', () => {
  const card = (more: Partial<Video>, isInView = true) => (
    <Provider store={store}>
      <PageShown value={isInView}>
        <VideoCard
          video={{ ...video, ...more }}
          onPress={() => {}}
          onLike={() => {}}
          onUnlike={() => {}}
          onPlay={() => {}}
        />
      </PageShown>
    </Provider>
  );
  const { container, rerender } = render(card({}));
  const isPlayingWith = (...state: Parameters<typeof card>) => {
    rerender(card(...state));
    return container.querySelector('video') !== null;
  };
  const play = () => fireEvent.click(screen.getByLabelText('Play: Etude'));

  play();
  expect(isPlayingWith({ view_count: 1 })).toBe(true);
  expect(isPlayingWith({}, false)).toBe(false);
  expect(isPlayingWith({})).toBe(false);
  play();
  expect(isPlayingWith({ video_id: 2 })).toBe(false);
  play();
  act(() => playAlone(() => {}));
  expect(isPlayingWith({ video_id: 2 })).toBe(false);
  play();
  fireEvent.error(container.querySelector('video')!);
  expect(isPlayingWith({ video_id: 2 })).toBe(false);
  expect(screen.getByRole('alert').textContent).toBe(messages.unableToLoadContent);
});
