import { useEffect, useEffectEvent, useImperativeHandle, useState, type Ref } from 'react';
import { checkForUnsavedData } from '@/actions/common';
import { getNotifyOption } from '@/actions/lesson/acquaintances';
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
export function NotifyModal({ ref, value, initial, onChange, ...choice }: NotifyModalProps) {
  const dispatch = useAppDispatch();
  const [contacts, setContacts] = useState<Invited[] | null | undefined>(null);
  const [attempt, setAttempt] = useState(1);
  const [isOpen, setOpen] = useState(false);
  const [chosen, setChosen] = useState(value);
  const [hasChanges, setChanged] = useState(false);

  const take = useEffectEvent((loaded?: Contact[]) => {
    if (!initial || !loaded) return setContacts(loaded);
    const known = loaded.find(({ id }) => id === initial.id);
    const other = { canBookFreeLesson: false, ...initial };
    const all = known ? loaded : [...loaded, other];
    setContacts(all);
    const [first, ...others] = value;
    if (first?.id === initial.id && !others.length) onChange([known ?? other], all.length === 1);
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

  const open = () => {
    setChosen(value);
    setChanged(false);
    setOpen(true);
  };
  const close = () => setOpen(false);
  useImperativeHandle(ref, () => ({ open, close }));
  const leave = () => checkForUnsavedData({ hasChanges, leave: close });
  const save = () => {
    close();
    onChange([...chosen], Boolean(contacts?.every(({ id }) => chosen.some(other => other.id === id))));
  };

  return (
    // What is chosen is still there after a scene that a notification has opened.
    <Modal isVisible={isOpen} onClose={leave} kind="page" title={labels.myStudents} isLocked="outside">
      <StudentChooser
        {...choice}
        contacts={contacts}
        value={chosen}
        onChange={students => {
          setChosen(students);
          setChanged(true);
        }}
        right={<HeaderButton title={labels.save} onPress={save} canRepeat />}
        retry={() => {
          setContacts(null);
          setAttempt(attempt + 1);
        }}
        onLeave={leave}
      />
    </Modal>
  );
}
