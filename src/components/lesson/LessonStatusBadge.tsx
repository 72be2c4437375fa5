import { View } from 'react-native';
import type { BookingStatus } from '@/api/lesson';
import { COLOR } from '@/constants/theme';
import { useAppSelector } from '@/store';
import { isVMXTeacher } from '@/store/selectors';
import { getLessonStatuses } from '@/utils/lesson/lessonTimes';
import { Badge } from '@/components/basics/Badge';

/** Where a lesson, a meet or a booking stands; `statusOf` tells it of a record. */
export function LessonStatusBadge({ status }: { status?: BookingStatus | null }) {
  const texts = getLessonStatuses(useAppSelector(isVMXTeacher));
  if (!status || !texts[status]) return null;
  return (
    <View style={{ alignItems: 'flex-start' }}>
      <Badge text={texts[status]} color={COLOR.LESSON_STATUS_COLOR[status]} />
    </View>
  );
}
