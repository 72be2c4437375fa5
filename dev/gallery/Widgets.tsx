import { useState } from 'react';
import { View } from 'react-native';
import { AutoFadeButton } from '@/screens/room/AutoFadeButton';
import { Badge } from '@/components/basics/Badge';
import { CountdownTimer } from '@/screens/lesson/details/CountdownTimer';
import { Icon } from '@/components/basics/Icon';
import { Screen } from '@/components/screen/Screen';
import { SimpleCounter } from '@/screens/lesson/form/SimpleCounter';
import { SingleReview } from '@/screens/lesson/review/SingleReview';
import { SolidItemContainer } from '@/components/list/SolidItemContainer';
import { StarPicker } from '@/components/form/StarPicker';
import { COLOR } from '@/constants/theme';
import { labels } from '@/i18n/labels';

const inSeconds = (seconds: number) => new Date(Date.now() + seconds * 1000);
const ends = [100 * 86400 + 23 * 3600 + 59 * 60 + 58, 5, -60].map(inSeconds);

export function Widgets() {
  const [count, setCount] = useState(2);
  return (
    <Screen title={labels.timeToLesson}>
      {ends.map((end, place) => (
        <CountdownTimer key={place} timestamp={end} onCountdownEnd={() => console.log('ended', place)} />
      ))}
      <SolidItemContainer>
        <SimpleCounter
          label={labels.maxStudent}
          value={count}
          min={1}
          max={3}
          options={[1, 2, 3]}
          onChange={setCount}
        />
        <StarPicker label={labels.rateTeacher} value={count} onChange={setCount} />
        <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8 }}>
          {Object.entries(COLOR.LESSON_STATUS_COLOR).map(([status, color]) => (
            <Badge key={status} text={status} color={color} />
          ))}
          <Badge text={labels.awaitingApproval} color={COLOR.FAINT_WARNING} icon="schedule" />
        </View>
        <SingleReview isLoading />
        <SingleReview
          review={{ rating: 4.25, review_text: 'Lovely playing. The left hand is much calmer than last week.' }}
        />
        <SingleReview review={{ rating: 3, review_text: '   ' }} />
        <View style={{ flexDirection: 'row', gap: 24 }}>
          {[false, true].map(isBright => (
            <AutoFadeButton key={String(isBright)} label={labels.share} isBright={isBright} onPress={() => setCount(1)}>
              <Icon name="groups" size={48} color={COLOR.GREEN} />
            </AutoFadeButton>
          ))}
        </View>
      </SolidItemContainer>
    </Screen>
  );
}
