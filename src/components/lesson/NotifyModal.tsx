import { useEffect, useEffectEvent, useState, type Ref } from 'react';
import { StyleSheet } from 'react-native';
import { getNotifyOption } from '@/actions/people/profile';
import type { Contact } from '@/api/profile';
import { COLOR, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import { useAppDispatch } from '@/store';
import { alert } from '@/utils/platform/alert';
import { Choice } from '@/components/form/Choice';
import { ContactsPage, type Invited } from '@/components/people/ContactsPage';
import { HeaderButton } from '@/components/screen/Header';
import { Modal } from '@/components/window/Modal';
import { PersonCheckBox } from '@/components/people/PersonCheckBox';
import type { Opening } from '@/components/window/useOpening';

type NotifyModalProps = {
  ref: Ref<Opening>;
  /** Those chosen so far. */
  value: readonly Invited[];
  /** Gets the choice when it is saved, and whether it is everybody. */
  onChange: (chosen: Invited[], isEverybody: boolean) => void;
  /** Somebody to begin with, chosen as soon as the students are there. */
  initial?: { ID: number } & Partial<Omit<Contact, 'id'>>;
  /** The lesson is free, and not all students may book such lessons. */
  isFree?: boolean;
  maxSelected?: number;
};

/** Chooses those of a teacher's students who are told of a new lesson or invited to it. */
export function NotifyModal({ ref, initial, onChange, ...choice }: NotifyModalProps) {
  const dispatch = useAppDispatch();
  const [contacts, setContacts] = useState<Invited[]>();
  const [attempt, setAttempt] = useState(1);

  const take = useEffectEvent((loaded: Contact[]) => {
    if (!initial) return setContacts(loaded);
    const { ID: id, ...rest } = initial;
    const known = loaded.find(contact => contact.id === id);
    const first = known ?? { ...rest, id };
    const all = known ? loaded : [...loaded, first];
    setContacts(all);
    onChange([first], all.length === 1);
  });
  useEffect(() => {
    let isAwaited = true;
    void dispatch(getNotifyOption()).then(loaded => {
      if (loaded && isAwaited) take(loaded);
    });
    return () => {
      isAwaited = false;
    };
  }, [dispatch, attempt]);

  return (
    <Modal ref={ref} kind="page">
      {close => (
        <Chooser
          {...choice}
          contacts={contacts}
          onChange={onChange}
          retry={() => setAttempt(attempt + 1)}
          close={close}
        />
      )}
    </Modal>
  );
}

type ChooserProps = Omit<NotifyModalProps, 'ref' | 'initial'> & {
  contacts?: Invited[];
  retry: () => void;
  close: () => void;
};

function Chooser({ contacts, value, onChange, isFree = false, maxSelected, retry, close }: ChooserProps) {
  const [chosen, setChosen] = useState([...value]);
  const isChosen = ({ id }: Invited) => chosen.some(other => other.id === id);
  const isBarred = ({ canBookFreeLesson }: Invited) => isFree && !canBookFreeLesson;

  const toggle = (contact: Invited) => {
    if (isBarred(contact)) alert('', messages.thisStudentIsUnableToBookFreeLessonFromYou);
    else if (isChosen(contact)) setChosen(chosen.filter(({ id }) => id !== contact.id));
    else if (maxSelected && chosen.length >= maxSelected)
      alert('', fillIn(messages.youCannotInviteMoreThan, maxSelected));
    else setChosen([...chosen, contact]);
  };
  const save = () => {
    close();
    onChange(chosen, Boolean(contacts?.every(isChosen)));
  };

  const free = contacts?.filter(contact => !isBarred(contact)) ?? [];
  const areAllChosen = free.every(isChosen);
  const canTakeAll = contacts && free.length > 0 && (!maxSelected || contacts.length <= maxSelected);
  return (
    <ContactsPage
      contacts={contacts}
      invited={chosen}
      top={
        canTakeAll ? (
          <Choice
            kind="person"
            label={areAllChosen ? labels.unselectAll : labels.selectAll}
            isChosen={areAllChosen}
            onPress={() => setChosen(areAllChosen ? [] : free)}
            style={styles.all}
          />
        ) : null
      }
      renderContact={contact => (
        <PersonCheckBox
          item={contact}
          isChecked={isChosen(contact)}
          isBarred={isBarred(contact)}
          onPress={() => toggle(contact)}
        />
      )}
      right={<HeaderButton title={labels.save} onPress={save} canRepeat />}
      retry={retry}
      onLeave={close}
    />
  );
}

const styles = StyleSheet.create({ all: { paddingHorizontal: space.m, gap: space.m, backgroundColor: COLOR.WHITE } });
