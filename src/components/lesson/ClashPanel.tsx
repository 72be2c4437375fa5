import { StyleSheet, View } from 'react-native';
import type { Clash } from '@/actions/lesson/clash';
import { COLOR, radius, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { useAppSelector } from '@/store';
import { isVMXTeacher } from '@/store/selectors';
import { wayToBooked } from '@/utils/lesson/booked';
import { backTo } from '@/utils/navigation';
import { Spinner } from '@/components/basics/Spinner';
import { Icon } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { LessonRow } from './LessonRow';
import type { useClash } from './useClash';

type ClashPanelProps = Pick<ReturnType<typeof useClash>, 'isChecking' | 'hasFailed' | 'clash' | 'check'> & {
  /** Closes the window around it before the other lesson opens. */
  close: () => void;
};

/** Whether the user has something else at a proposed time. `useClash` finds it out. */
export function ClashPanel({ isChecking, hasFailed, clash, check, close }: ClashPanelProps) {
  if (clash) return <Found clash={clash} close={close} />;
  return (
    <View aria-live="polite">
      {isChecking ? (
        <View style={[styles.box, styles.line]}>
          <Spinner color={COLOR.QUIET_TEXT} />
          <Text kind="small" style={styles.text}>
            {labels.checkingForOverlappingLesson}
          </Text>
        </View>
      ) : (
        <Touchable onPress={check} style={[styles.box, styles.line]}>
          <Icon name="refresh" size={20} color={COLOR.QUIET_TEXT} />
          <Text kind="small" style={styles.text}>
            {hasFailed ? labels.unableToCheckForOverlappingLesson : labels.youHaveNoLessonAtThisTime}
          </Text>
        </Touchable>
      )}
    </View>
  );
}

function Found({ clash, close }: { clash: Clash; close: () => void }) {
  const isTeacher = useAppSelector(isVMXTeacher);
  const go = wayToBooked(clash, isTeacher);
  // Of a meet the server names the host alone, who is the teacher.
  const isOwn = isTeacher && clash.meet_id;
  const people = isOwn ? [{ firstName: labels.groupLesson, lastName: '', avatarUrl: null }] : clash.people;
  const leave = () => {
    close();
    setTimeout(() => {
      backTo('landingScreen');
      go?.();
    }, 300);
  };
  return (
    <View aria-live="polite" style={[styles.box, styles.found]}>
      <Text kind="small" style={styles.title}>
        {labels.youHaveALessonAtThisTime}:
      </Text>
      <LessonRow {...clash} people={people} onPress={go && leave} isCard style={styles.row} />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { borderRadius: radius.m, backgroundColor: COLOR.SYSTEM_EXTRA_LIGHT_GRAY },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.m, padding: space.m },
  text: { flex: 1 },
  found: { overflow: 'hidden', backgroundColor: COLOR.FAINT_WARNING },
  title: { paddingTop: space.m, paddingHorizontal: space.m },
  row: { backgroundColor: 'transparent' },
});
