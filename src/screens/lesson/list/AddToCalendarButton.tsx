import type { StyleProp, ViewStyle } from 'react-native';
import type { Period, Person } from '@/api/lesson';
import { labels } from '@/i18n/labels';
import { useAppSelector } from '@/store';
import { isVMXTeacher } from '@/store/selectors';
import { addToCalendar } from '@/utils/lesson/addToCalendar';
import { Button } from '@/components/basics/Button';

type AddToCalendarButtonProps = {
  lesson: Period & { reference_id: string };
  /** Whom the viewer meets. */
  people: readonly Person[];
  style?: StyleProp<ViewStyle>;
};

/** Puts a lesson or a meet into the phone's calendar. */
export function AddToCalendarButton({ lesson, people, style }: AddToCalendarButtonProps) {
  const isTeacher = useAppSelector(isVMXTeacher);
  const { firstName, lastName } = people.length === 1 ? people[0] : { firstName: labels.groupLesson, lastName: null };
  return (
    <Button
      kind="plain"
      icon="edit-calendar"
      title={labels.addToCalendar}
      style={style}
      onPress={() => addToCalendar({ ...lesson, firstName, lastName }, isTeacher)}
    />
  );
}
