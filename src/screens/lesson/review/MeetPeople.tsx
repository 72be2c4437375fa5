import type { RefObject } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { updateMeetBookingsStatus } from '@/actions/lesson/meetDetail';
import type { Meet, MeetParticipant } from '@/api/meet';
import { Button } from '@/components/basics/Button';
import { Icon } from '@/components/basics/Icon';
import { Touchable } from '@/components/basics/Touchable';
import { LessonStatusBadge } from '@/components/lesson/LessonStatusBadge';
import { ListRow } from '@/components/list/ListRow';
import { SectionHeader } from '@/components/list/SectionHeader';
import { Modal } from '@/components/window/Modal';
import type { Opening } from '@/components/window/useOpening';
import { COLOR, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { useAppDispatch, useAppSelector } from '@/store';
import { isOwnUser } from '@/store/selectors';
import { askToChange } from '@/utils/lesson/askToChange';
import { changesOf } from '@/utils/lesson/bookingRules';
import { formatName } from '@/utils/people/names';
import { ParticipantAvatar } from './ParticipantAvatar';

type MeetPeopleProps = { meet: Meet; /** Opens the list of them. */ list: RefObject<Opening | null> };

/** Who comes to a meet. In the list of them its host answers their bookings. */
export function MeetPeople({ meet, list }: MeetPeopleProps) {
  const people = [...meet.participants, ...meet.invitees];
  if (!people.length) return null;
  return (
    <>
      <SectionHeader
        title={labels.lessonParticipants}
        right={<Button kind="plain" title={labels.viewMore} onPress={() => list.current?.open()} canRepeat />}
      />
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.strip}
        contentContainerStyle={styles.people}
      >
        {people.map((person, place) => (
          <Touchable key={place} aria-label={nameOf(person)} onPress={() => list.current?.open()}>
            <ParticipantAvatar person={person} />
          </Touchable>
        ))}
      </ScrollView>
      <Modal ref={list} title={labels.lessonParticipants}>
        {close => (
          <>
            <View style={styles.list}>
              {people.map((person, place) => (
                <Participant key={place} person={person} meet={meet} />
              ))}
            </View>
            <Button kind="plain" title={labels.close} onPress={close} canRepeat />
          </>
        )}
      </Modal>
    </>
  );
}

const HOST = 2;

const nameOf = ({ first_name, last_name }: MeetParticipant) => formatName(first_name, last_name);

function Participant({ person, meet }: { person: MeetParticipant; meet: Meet }) {
  const dispatch = useAppDispatch();
  const isOwn = useAppSelector(state => isOwnUser(state, person.user_id));
  const isLoading = useAppSelector(state => state.common.loading);
  const { meet_booking_id: id, meet_booking_status_id: status } = person;
  const { meet_id: meetId, is_creator: isCreator, start_date_time: startDateTime, end_date_time: endDateTime } = meet;
  const steps =
    isCreator && id && status ? changesOf('meetBooking', 'teacher', { status, startDateTime, endDateTime }) : [];
  return (
    <ListRow
      picture={<ParticipantAvatar person={person} />}
      title={isOwn ? `${nameOf(person)} (${labels.me})` : nameOf(person)}
      value={person.meet_participant_type_id === HOST ? <Icon name="crown" color={COLOR.GOLD} /> : null}
      notes={[
        status ? <LessonStatusBadge key="status" status={status} /> : person.meet_schedule_invitee_id && labels.invited,
      ]}
      controls={
        steps.length ? (
          <View style={styles.steps}>
            {steps.map(step => (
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
                      ),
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
  strip: { flexGrow: 0 },
  people: { gap: space.m, paddingBottom: space.xs },
  steps: { flexDirection: 'row', gap: space.s },
  // Its rows bring their own space.
  list: { marginHorizontal: -space.m },
});
