import { useState } from 'react';
import { FlatList } from 'react-native';
import type { Video } from '@/api/video';
import { Screen } from '@/components/screen/Screen';
import { VideoCard } from '@/components/media/VideoCard';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { startNavigation } from '@/utils/navigation';
import { picture } from './picture';

startNavigation(() => true);

const titles = [
  'Prelude in C',
  '月光奏鸣曲',
  'Concerto for Two Violins in D Minor, Third Movement (Allegro), Live at the Town Hall',
  'Gymnopédie',
  'Clair de lune',
];
const fresh = titles.map((video_title, place): Video => ({
  video_id: place,
  user_id: place,
  video_title,
  performer_name: place === 2 ? 'Maximiliana Konstantinopolou-Featherstonehaugh' : '王小雨',
  synopsis: place ? messages.topUpSuggestionNotice : labels.subjects,
  video_url: '/missing.mp4',
  thumbnail: picture(`wide-${place}`),
  playback_url: 'https://example.com/v',
  userAvatar: picture(`portrait-female-${place}`),
  user_level: { id: 1, level: place * 3 },
  country: place ? 'Australia' : null,
  publish_date: place ? new Date(Date.now() - place * 2e8).toISOString() : null,
  like_count: 10 ** place * 2,
  view_count: 1234,
  liked: place === 1,
}));

export function Videos() {
  const [videos, setVideos] = useState(fresh);
  const change = (changed: Video, more: Partial<Video>) =>
    setVideos(all => all.map(each => (each === changed ? { ...each, ...more } : each)));
  return (
    <Screen title={labels.uploadedVideos} canScroll={false}>
      <FlatList
        data={videos}
        keyExtractor={({ video_id }) => String(video_id)}
        renderItem={({ item }) => (
          <VideoCard
            video={item}
            onPress={() => console.log('open', item.video_id)}
            onLike={() => change(item, { liked: true, like_count: Number(item.like_count) + 1 })}
            onUnlike={() => change(item, { liked: false, like_count: Number(item.like_count) - 1 })}
            onPlay={() => change(item, { view_count: Number(item.view_count) + 1 })}
          />
        )}
      />
    </Screen>
  );
}
