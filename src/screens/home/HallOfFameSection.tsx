import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { getExamVideoPreview } from '@/actions/content/hallOfFame';
import { Button } from '@/components/basics/Button';
import { ExamVideoTile, tileHeight } from '@/components/content/ExamVideoTile';
import { Tabs } from '@/components/screen/Tabs';
import { space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { useAppDispatch, useAppSelector } from '@/store';
import { open } from '@/utils/navigation';
import { LoadedSection } from './HomeSection';

const BAR = 48;
const levelNames = [labels.beginner, labels.intermediate, labels.advanced];

/** The best exam performances, a few of each level. */
export function HallOfFameSection() {
  const dispatch = useAppDispatch();
  const { levels, instruments } = useAppSelector(state => state.video.hallOfFame);
  const { fontScale } = useWindowDimensions();
  const rows = Math.max(0, ...levels.map(videos => videos.length)) || 3;
  const height = BAR + space.m + rows * tileHeight(fontScale);
  return (
    <LoadedSection
      title={labels.hallOfFame}
      right={<Button kind="plain" title={labels.more} onPress={() => open('hallOfFameScreen', { instruments })} />}
      load={() => dispatch(getExamVideoPreview())}
      isKnown={levels.length > 0}
      height={height}
    >
      <View style={{ height }}>
        <Tabs
          tabs={levels.slice(0, levelNames.length).map((videos, level) => ({
            name: levelNames[level],
            page: (
              <View style={styles.level}>
                {videos.map(video => (
                  <ExamVideoTile key={video.id} video={video} />
                ))}
              </View>
            ),
          }))}
        />
      </View>
    </LoadedSection>
  );
}

const styles = StyleSheet.create({ level: { paddingTop: space.m } });
