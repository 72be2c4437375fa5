import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import { alert } from '@/utils/platform/alert';
import { Choice } from '@/components/form/Choice';
import { ContactsPage, type Invited } from './ContactsPage';
import { PersonCheckBox } from './PersonCheckBox';

type StudentChooserProps = Omit<ComponentProps<typeof ContactsPage>, 'invited' | 'clear' | 'top' | 'renderContact'> & {
  value: readonly Invited[];
  onChange: (chosen: Invited[]) => void;
  /** The lesson is free, and not all students may book such lessons. */
  isFree?: boolean;
  maxSelected?: number;
  /** Those who are chosen and a way to take everybody stand over the list. */
  hasTop?: boolean;
};

/** A teacher's students, of whom any number can be chosen. */
export function StudentChooser({
  contacts,
  value,
  onChange,
  isFree = false,
  maxSelected,
  hasTop = true,
  ...page
}: StudentChooserProps) {
  const isChosen = ({ id }: Invited) => value.some(other => other.id === id);
  const isBarred = ({ canBookFreeLesson }: Invited) => isFree && !canBookFreeLesson;
  const toggle = (contact: Invited) => {
    if (isBarred(contact)) alert('', messages.thisStudentIsUnableToBookFreeLessonFromYou);
    else if (isChosen(contact)) onChange(value.filter(({ id }) => id !== contact.id));
    else if (maxSelected && value.length >= maxSelected)
      alert('', fillIn(messages.youCannotInviteMoreThan, maxSelected));
    else onChange([...value, contact]);
  };

  const free = contacts?.filter(contact => !isBarred(contact)) ?? [];
  const areAllChosen = free.every(isChosen);
  const canTakeAll = hasTop && contacts && free.length > 0 && (!maxSelected || free.length <= maxSelected);
  return (
    <ContactsPage
      {...page}
      contacts={contacts}
      invited={hasTop ? value : undefined}
      clear={() => onChange([])}
      top={
        canTakeAll ? (
          <Choice
            kind="person"
            label={areAllChosen ? labels.unselectAll : labels.selectAll}
            isChosen={areAllChosen}
            onPress={() => onChange(areAllChosen ? [] : free)}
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
    />
  );
}

const styles = StyleSheet.create({ all: { paddingHorizontal: space.m, gap: space.m } });
