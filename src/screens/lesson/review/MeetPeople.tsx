import type { RefObject } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import type { Meet, MeetParticipant } from '@/api/meet';
import { Button } from '@/components/basics/Button';
import { Touchable } from '@/components/basics/Touchable';
import { ParticipantAvatar } from '@/components/lesson/ParticipantAvatar';
import { ParticipantList } from '@/components/lesson/ParticipantList';
import { SectionHeader } from '@/components/list/SectionHeader';
import { Modal } from '@/components/window/Modal';
import type { Opening } from '@/components/window/useOpening';
import { space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { formatName } from '@/utils/people/names';

type MeetPeopleProps = { meet: Meet; /** Opens the list of them. */ list: RefObject<Opening | null> };

/** Who comes to a meet. In the list of them its host answers their bookings. */
export function MeetPeople({ meet, list }: MeetPeopleProps) {
  const people = meet.is_creator ? [...meet.participants, ...meet.invitees] : meet.participants;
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
          <Touchable key={place} onPress={() => list.current?.open()}>
            <ParticipantAvatar person={person} label={nameOf(person)} />
          </Touchable>
        ))}
      </ScrollView>
      <Modal ref={list} title={labels.lessonParticipants}>
        {close => (
          <>
            <ParticipantList people={people} meet={meet} />
            <Button kind="plain" title={labels.close} onPress={close} canRepeat />
          </>
        )}
      </Modal>
    </>
  );
}

const nameOf = ({ first_name, last_name }: MeetParticipant) => formatName(first_name, last_name);

const styles = StyleSheet.create({
  strip: { flexGrow: 0 },
  people: { gap: space.m, paddingBottom: space.xs },
});
