import { useEffect, useEffectEvent, useState, type Ref } from 'react';
import { getNotifyOption } from '@/actions/people/profile';
import type { Contact } from '@/api/profile';
import { labels } from '@/i18n/labels';
import { useAppDispatch } from '@/store';
import type { Invited } from '@/screens/lesson/ContactsPage';
import { HeaderButton } from '@/components/screen/Header';
import { Modal } from '@/components/window/Modal';
import type { Opening } from '@/components/window/useOpening';
import { StudentChooser } from '@/screens/lesson/StudentChooser';

type NotifyModalProps = {
  ref: Ref<Opening>;
  /** Those chosen so far. */
  value: readonly Invited[];
  /** Gets the choice when it is saved, and whether it is everybody. */
  onChange: (chosen: Invited[], isEverybody: boolean) => void;
  /** Somebody who is chosen to begin with. More is known once the students are there. */
  initial?: Invited;
  /** The lesson is free, and not all students may book such lessons. */
  isFree?: boolean;
  maxSelected?: number;
};

/** Chooses those of a teacher's students who are told of a new lesson or invited to it. */
export function NotifyModal({ ref, initial, onChange, ...choice }: NotifyModalProps) {
  const dispatch = useAppDispatch();
  const [contacts, setContacts] = useState<Invited[] | null | undefined>(null);
  const [attempt, setAttempt] = useState(1);

  const take = useEffectEvent((loaded?: Contact[]) => {
    if (!initial || !loaded) return setContacts(loaded);
    const known = loaded.find(({ id }) => id === initial.id);
    const all = known ? loaded : [...loaded, initial];
    setContacts(all);
    const [chosen, ...others] = choice.value;
    if (chosen?.id === initial.id && !others.length) onChange([known ?? initial], all.length === 1);
  });
  useEffect(() => {
    let isAwaited = true;
    void dispatch(getNotifyOption()).then(loaded => {
      if (isAwaited) take(loaded);
    });
    return () => {
      isAwaited = false;
    };
  }, [dispatch, attempt]);

  return (
    <Modal ref={ref} kind="page" title={labels.myStudents}>
      {close => (
        <Chooser
          {...choice}
          contacts={contacts}
          onChange={onChange}
          retry={() => {
            setContacts(null);
            setAttempt(attempt + 1);
          }}
          close={close}
        />
      )}
    </Modal>
  );
}

type ChooserProps = Omit<NotifyModalProps, 'ref' | 'initial'> & {
  contacts?: Invited[] | null;
  retry: () => void;
  close: () => void;
};

function Chooser({ value, onChange, close, ...rest }: ChooserProps) {
  const [chosen, setChosen] = useState([...value]);
  const save = () => {
    close();
    onChange(chosen, Boolean(rest.contacts?.every(({ id }) => chosen.some(other => other.id === id))));
  };
  return (
    <StudentChooser
      {...rest}
      value={chosen}
      onChange={setChosen}
      right={<HeaderButton title={labels.save} onPress={save} canRepeat />}
      onLeave={close}
    />
  );
}
