import { ActivityIndicator, StyleSheet, View } from 'react-native';
import type { Clash } from '@/actions/lesson/clash';
import { COLOR, radius, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { useAppSelector } from '@/store';
import { isVMXTeacher } from '@/store/selectors';
import { backTo, wayTo } from '@/utils/navigation';
import { Icon } from '@/components/basics/Icon';
import { MaybeTouchable } from '@/components/basics/MaybeTouchable';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { Avatar } from '@/components/people/Avatar';
import { LessonStatusBadge } from './LessonStatusBadge';
import { LessonTimes } from './LessonTimes';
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
          <ActivityIndicator color={COLOR.QUIET_TEXT} />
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
  const { name, avatarUrl, status, bookingSlotId: id, meetId } = clash;
  const isTeacher = useAppSelector(isVMXTeacher);
  const go = meetId
    ? wayTo('scheduledMeetDetailScreen', { meetId })
    : wayTo(isTeacher ? 'teacherLessonBookingDetailScreen' : 'studentLessonBookingDetailScreen', { id: id! });
  const leave =
    go &&
    (() => {
      close();
      setTimeout(() => {
        backTo('landingScreen');
        go();
      }, 300);
    });
  return (
    <View aria-live="polite">
      <MaybeTouchable onPress={leave} style={[styles.box, styles.found]}>
        <Text kind="strong">{labels.youHaveALessonAtThisTime}:</Text>
        <View style={styles.line}>
          <Avatar uri={avatarUrl} name={name} />
          <View style={styles.text}>
            <Text>{name}</Text>
            <LessonTimes {...clash} />
            <LessonStatusBadge status={status} />
          </View>
          {leave ? <Icon name="chevron-right" color={COLOR.QUIET_TEXT} /> : null}
        </View>
      </MaybeTouchable>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { padding: space.m, borderRadius: radius.m, backgroundColor: COLOR.SYSTEM_EXTRA_LIGHT_GRAY },
  found: { gap: space.s, backgroundColor: COLOR.FAINT_WARNING },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  text: { flex: 1, gap: space.xs },
});
