import { StyleSheet, View } from 'react-native';
import { updateMeetBookingsStatus } from '@/actions/lesson/meetDetail';
import type { MeetParticipant } from '@/api/meet';
import { COLOR, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { useAppDispatch, useAppSelector } from '@/store';
import { isOwnUser } from '@/store/selectors';
import { askToChange } from '@/utils/lesson/askToChange';
import { changesOf } from '@/utils/lesson/bookingRules';
import { formatName } from '@/utils/people/names';
import type { DateValue } from '@/utils/time/day';
import { bracketed } from '@/utils/punctuation';
import { useNow } from '@/utils/useNow';
import { Button } from '@/components/basics/Button';
import { Icon } from '@/components/basics/Icon';
import { ListRow } from '@/components/list/ListRow';
import { LessonStatusBadge } from './LessonStatusBadge';
import { ParticipantAvatar } from './ParticipantAvatar';

type ParticipantListProps = {
  people: readonly MeetParticipant[];
  meet: { meet_id: number; is_creator: boolean; start_date_time: DateValue; end_date_time: DateValue };
  /** The meet is going on: nobody's booking is cancelled by a wrong touch. */
  isInCall?: boolean;
  /** A booking was answered, or couldn't be. */
  onChange?: () => void;
};

/** The people of a meet, for a window. Its host answers their bookings here. */
export const ParticipantList = ({ people, ...rest }: ParticipantListProps) => (
  <View style={styles.list}>
    {people.map((person, place) => (
      <Participant key={place} person={person} {...rest} />
    ))}
  </View>
);

const HOST = 2;

type ParticipantProps = Omit<ParticipantListProps, 'people'> & { person: MeetParticipant };

function Participant({ person, meet, isInCall = false, onChange }: ParticipantProps) {
  const dispatch = useAppDispatch();
  const isOwn = useAppSelector(state => isOwnUser(state, person.user_id));
  const isLoading = useAppSelector(state => state.common.loading);
  const { meet_booking_id: id, meet_booking_status_id: status } = person;
  const { meet_id: meetId, is_creator: isCreator, start_date_time: startDateTime, end_date_time: endDateTime } = meet;
  const now = useNow();
  const steps =
    isCreator && id && status ? changesOf('meetBooking', 'teacher', { status, startDateTime, endDateTime }, now) : [];
  const possible = steps.filter(({ change }) => !isInCall || change !== 'cancel');
  const name = formatName(person.first_name, person.last_name);
  return (
    <ListRow
      picture={<ParticipantAvatar person={person} />}
      title={isOwn ? bracketed(name, labels.me) : name}
      value={person.meet_participant_type_id === HOST ? <Icon name="crown" color={COLOR.GOLD} /> : null}
      notes={[
        status ? <LessonStatusBadge key="status" status={status} /> : person.meet_schedule_invitee_id && labels.invited,
      ]}
      controls={
        possible.length ? (
          <View style={styles.steps}>
            {possible.map(step => (
              <Button
                key={step.change}
                kind="outline"
                title={labels[step.change as 'approve' | 'reject' | 'cancel']}
                isDisabled={isLoading}
                onPress={() =>
                  askToChange(
                    step,
                    () =>
                      void dispatch(
                        updateMeetBookingsStatus({ meetId, meetBookingIds: [id!], isCreator, status: step.to }),
                      ).then(onChange),
                  )
                }
              />
            ))}
          </View>
        ) : null
      }
    />
  );
}

const styles = StyleSheet.create({
  steps: { flexDirection: 'row', gap: space.s },
  // Its rows bring their own space.
  list: { marginHorizontal: -space.m },
});
