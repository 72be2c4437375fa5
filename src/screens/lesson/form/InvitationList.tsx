import { useEffect, useEffectEvent, useState, type Ref } from 'react';
import { StyleSheet } from 'react-native';
import { addMeetScheduleInvitee, removeMeetScheduleInvitee } from '@/actions/lesson/meetSchedule';
import { getNotifyOption } from '@/actions/lesson/acquaintances';
import type { MeetScheduleInvitee } from '@/api/meet';
import type { Contact } from '@/api/profile';
import { Spinner } from '@/components/basics/Spinner';
import { Button } from '@/components/basics/Button';
import { Icon } from '@/components/basics/Icon';
import { ListRow } from '@/components/list/ListRow';
import { Avatar } from '@/components/people/Avatar';
import { ContactsPage, type Invited } from '@/screens/lesson/ContactsPage';
import { Modal } from '@/components/window/Modal';
import type { Opening } from '@/components/window/useOpening';
import { TOUCH_SIZE } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import { useAppDispatch } from '@/store';
import { confirm } from '@/utils/confirm';
import { formatName } from '@/utils/people/names';
import { alert } from '@/utils/platform/alert';

type Invitations = {
  meetScheduleId: number;
  invitees: MeetScheduleInvitee[];
  onChange: (invitees: MeetScheduleInvitee[]) => void;
  maxSelected: number;
  /** Not all students may book free lessons. */
  isFree: boolean;
};

/** Invites a teacher's students to a meet, and withdraws invitations, each at once. */
export function InvitationList({ ref, ...invitations }: Invitations & { ref: Ref<Opening> }) {
  const dispatch = useAppDispatch();
  const [contacts, setContacts] = useState<Contact[] | null | undefined>(null);
  const load = () => dispatch(getNotifyOption()).then(setContacts);
  const begin = useEffectEvent(load);
  useEffect(() => {
    void begin();
  }, []);
  return (
    <Modal ref={ref} kind="page" title={labels.myStudents}>
      {close => (
        <ContactsPage
          contacts={contacts}
          invited={invitations.invitees.map(({ user_id: id, ...invitee }) => ({ ...invitee, id }))}
          renderContact={contact => <Student {...invitations} contact={contact} />}
          retry={() => {
            setContacts(null);
            void load();
          }}
          onLeave={close}
        />
      )}
    </Modal>
  );
}

function Student({
  contact,
  meetScheduleId,
  invitees,
  onChange,
  maxSelected,
  isFree,
}: Invitations & { contact: Invited }) {
  const dispatch = useAppDispatch();
  const [isBusy, setBusy] = useState(false);
  const name = formatName(contact.FirstName, contact.LastName);
  const invitation = invitees.find(({ user_id }) => user_id === contact.id);
  const isBarred = isFree && !invitation && !contact.canBookFreeLesson;

  const run = async (change: ReturnType<typeof addMeetScheduleInvitee>) => {
    setBusy(true);
    await dispatch(change);
    setBusy(false);
  };
  const toggle = () => {
    const meetScheduleInviteeId = invitation?.meet_schedule_invitee_id;
    if (isBarred) return alert('', messages.thisStudentIsUnableToBookFreeLessonFromYou);
    if (meetScheduleInviteeId)
      return confirm(
        labels.cancelInvitation,
        fillIn(messages.confirmToCancelInvitation, name),
        () => run(removeMeetScheduleInvitee({ meetScheduleId, meetScheduleInviteeId }, onChange)),
        { isDestructive: true },
      );
    if (invitees.length >= maxSelected) return alert('', fillIn(messages.youCannotInviteMoreThan, maxSelected));
    void run(addMeetScheduleInvitee({ meetScheduleId, inviteeUserId: contact.id }, onChange));
  };

  return (
    <ListRow
      picture={<Avatar uri={contact.avatarUrl} name={name} />}
      title={name}
      onPress={isBarred ? toggle : undefined}
      leadsOn={false}
      value={isBarred ? <Icon name="block" /> : null}
      controls={
        isBarred ? null : isBusy ? (
          <Spinner style={styles.busy} />
        ) : (
          <Button
            kind={invitation ? 'plain' : 'outline'}
            icon={invitation ? 'check' : undefined}
            title={invitation ? labels.invited : labels.invite}
            onPress={toggle}
            canRepeat
          />
        )
      }
      style={isBarred && styles.barred}
    />
  );
}

const styles = StyleSheet.create({ busy: { width: TOUCH_SIZE, height: TOUCH_SIZE }, barred: { opacity: 0.4 } });
