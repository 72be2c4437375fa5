import { Animated, StyleSheet, View } from 'react-native';
import type { LessonRequest } from '@/api/lesson';
import { COLOR, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { useAppSelector } from '@/store';
import { isVMXTeacher } from '@/store/selectors';
import { formateShortTimeWithTime } from '@/utils/time/dates';
import { getLessonRequestStatus } from '@/utils/lesson/lessonTimes';
import { getFullname } from '@/utils/people/names';
import { wayTo } from '@/utils/navigation';
import { useAppearing } from '@/utils/useAppearing';
import { useNow } from '@/utils/useNow';
import { Avatar } from '@/components/people/Avatar';
import { Button } from '@/components/basics/Button';
import { Icon } from '@/components/basics/Icon';
import { Modal } from '@/components/window/Modal';
import { WindowForm } from '@/components/window/WindowForm';
import { Text } from '@/components/basics/Text';
import { TextDisplayWithLabel } from '@/components/basics/TextDisplayWithLabel';
import { OfferBadge } from './OfferBadge';

type LessonRequestPreviewModalProps = { isVisible: boolean; onClose: () => void; lessonRequest?: LessonRequest | null };

/** A student's request for a lesson. Its teacher can make the lesson from here. */
export function LessonRequestPreviewModal({ isVisible, onClose, lessonRequest }: LessonRequestPreviewModalProps) {
  if (!lessonRequest) return null;
  return (
    <Modal isVisible={isVisible} onClose={onClose} title={labels.lessonRequest} canScroll={false}>
      <Preview request={lessonRequest} close={onClose} />
    </Modal>
  );
}

function Preview({ request, close }: { request: LessonRequest; close: () => void }) {
  const isTeacher = useAppSelector(isVMXTeacher);
  const status = getLessonRequestStatus(request, useNow());
  const create = wayTo('createMeetScheduleScreen', { lessonRequest: request, fromUser: { ID: request.for_user_id } });
  return (
    <WindowForm
      buttons={
        <>
          {isTeacher && create ? (
            <Button
              title={labels.approveAndCreateLesson}
              isDisabled={status !== 'awaitingApproval'}
              onPress={() => {
                close();
                create();
              }}
            />
          ) : null}
          <Button kind="plain" title={labels.close} onPress={close} canRepeat />
        </>
      }
    >
      <View style={styles.people}>
        <Person
          name={getFullname(request.studentFirstName, request.studentLastName)}
          avatarUrl={request.studentAvatarUrl}
        />
        <Arrow />
        <Person name={getFullname(request.firstName, request.lastName)} avatarUrl={request.avatarUrl} />
      </View>
      {status ? (
        <View style={styles.status}>
          <OfferBadge status={status} />
        </View>
      ) : null}
      <TextDisplayWithLabel label={labels.startDate} value={formateShortTimeWithTime(request.start_date_time)} />
      <TextDisplayWithLabel label={labels.endDate} value={formateShortTimeWithTime(request.end_date_time)} />
      <TextDisplayWithLabel label={labels.description} value={request.description || labels.na} />
    </WindowForm>
  );
}

const Person = ({ name, avatarUrl }: { name: string; avatarUrl: string | null }) => (
  <View style={styles.person}>
    <Avatar uri={avatarUrl} name={name} size="l" />
    <Text kind="small" style={styles.name}>
      {name}
    </Text>
  </View>
);

function Arrow() {
  const { shown } = useAppearing(true, 200);
  const translateX = shown.interpolate({ inputRange: [0, 1], outputRange: [-20, 0] });
  return (
    <Animated.View style={[styles.arrow, { opacity: shown, transform: [{ translateX }] }]}>
      <Icon name="arrow-forward" color={COLOR.QUIET_TEXT} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  people: { flexDirection: 'row', justifyContent: 'center', gap: space.s },
  person: { flex: 1, alignItems: 'center', gap: space.xs },
  arrow: { height: 60, justifyContent: 'center' },
  name: { alignSelf: 'stretch', textAlign: 'center' },
  status: { alignItems: 'center' },
});
