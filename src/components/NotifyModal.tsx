import { useEffect, useEffectEvent, useRef, useState, type ComponentRef, type Ref } from 'react';
import { ScrollView, SectionList, StyleSheet, View } from 'react-native';
import { getNotifyOption } from '@/actions/profile';
import type { Contact } from '@/api/profile';
import { COLOR, MAX_CONTENT_WIDTH, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import { useAppDispatch } from '@/store';
import { toSections } from '@/utils/lists';
import { alert } from '@/utils/platform/alert';
import { Avatar } from './Avatar';
import { CheckBox } from './CheckBox';
import { Choice } from './Choice';
import { HeaderButton } from './Header';
import { Modal } from './Modal';
import { Notice } from './Notice';
import { Screen } from './Screen';
import { SectionHeader } from './SectionHeader';
import { Text } from './Text';
import type { Opening } from './useOpening';

type Chosen = Pick<Contact, 'id'> & Partial<Contact>;

type NotifyModalProps = {
  ref: Ref<Opening>;
  /** Those chosen so far. */
  value: readonly Chosen[];
  /** Gets the choice when it is saved, and whether it is everybody. */
  onChange: (chosen: Chosen[], isEverybody: boolean) => void;
  /** Somebody to begin with, chosen as soon as the students are there. */
  initial?: { ID: number } & Partial<Omit<Contact, 'id'>>;
  /** The lesson is free, and not all students may book such lessons. */
  isFree?: boolean;
  maxSelected?: number;
};

/** Chooses those of a teacher's students who are told of a new lesson or invited to it. */
export function NotifyModal({ ref, value, onChange, initial, isFree = false, maxSelected }: NotifyModalProps) {
  const dispatch = useAppDispatch();
  const [students, setStudents] = useState<Chosen[]>();
  const [attempt, setAttempt] = useState(1);

  const take = useEffectEvent((contacts: Contact[]) => {
    if (!initial) return setStudents(contacts);
    const { ID: id, ...rest } = initial;
    const known = contacts.find(contact => contact.id === id);
    const first = known ?? { ...rest, id };
    const all = known ? contacts : [...contacts, first];
    setStudents(all);
    onChange([first], all.length === 1);
  });
  useEffect(() => {
    let isAwaited = true;
    void dispatch(getNotifyOption()).then(contacts => { if (contacts && isAwaited) take(contacts); });
    return () => { isAwaited = false; };
  }, [dispatch, attempt]);

  return (
    <Modal ref={ref} kind="page">
      {close => <Chooser students={students} value={value} onChange={onChange} isFree={isFree} maxSelected={maxSelected} retry={() => setAttempt(attempt + 1)} close={close} />}
    </Modal>
  );
}

type ChooserProps = Omit<NotifyModalProps, 'ref' | 'initial'> & { students?: Chosen[]; retry: () => void; close: () => void };

function Chooser({ students, value, onChange, isFree, maxSelected, retry, close }: ChooserProps) {
  const [chosen, setChosen] = useState([...value]);
  const strip = useRef<ComponentRef<typeof ScrollView>>(null);

  const isChosen = ({ id }: Chosen) => chosen.some(other => other.id === id);
  const isBarred = ({ canBookFreeLesson }: Chosen) => Boolean(isFree) && !canBookFreeLesson;
  const open = students?.filter(student => !isBarred(student)) ?? [];
  const areAllChosen = open.every(isChosen);

  const toggle = (student: Chosen) => {
    if (isBarred(student)) alert('', messages.thisStudentIsUnableToBookFreeLessonFromYou);
    else if (isChosen(student)) setChosen(chosen.filter(({ id }) => id !== student.id));
    else if (maxSelected && chosen.length >= maxSelected) alert('', fillIn(messages.youCannotInviteMoreThan, maxSelected));
    else setChosen([...chosen, student]);
  };
  const save = () => {
    close();
    onChange(chosen, Boolean(students?.every(isChosen)));
  };

  return (
    <Screen title={labels.myStudents} onLeave={close} right={<HeaderButton title={labels.save} onPress={save} canRepeat />} canScroll={false}>
      <View style={styles.chosen}>
        {chosen.length ? (
          <ScrollView ref={strip} horizontal showsHorizontalScrollIndicator={false} onContentSizeChange={() => strip.current?.scrollToEnd()} contentContainerStyle={styles.strip}>
            {chosen.map(({ id, avatarUrl }) => <Avatar key={id} uri={avatarUrl} />)}
          </ScrollView>
        ) : <Text kind="error" style={styles.nobody}>{labels.noNotify}</Text>}
      </View>
      {open.length && !(maxSelected && students && students.length > maxSelected)
        ? <Choice kind="person" label={areAllChosen ? labels.unselectAll : labels.selectAll} isChosen={areAllChosen} onPress={() => setChosen(areAllChosen ? [] : open)} style={styles.all} />
        : null}
      <SectionList
        sections={toSections(students, letterOf)}
        keyExtractor={({ id }) => String(id)}
        renderSectionHeader={({ section }) => <SectionHeader isQuiet title={section.key} />}
        renderItem={({ item }) => <CheckBox item={item} isChecked={isChosen(item)} isBarred={isBarred(item)} onPress={() => toggle(item)} />}
        ListEmptyComponent={students ? <Notice text={messages.noStudentAdded} /> : <Notice icon="cloud-off" text={messages.unableToLoadContent} action={labels.retry} onPress={retry} />}
        style={styles.list}
        contentContainerStyle={styles.content}
      />
    </Screen>
  );
}

/** The heading that the student stands under. */
function letterOf({ FirstName, LastName }: Chosen) {
  const letter = (FirstName || LastName || '').charAt(0).toUpperCase();
  return /^[A-Z]$/.test(letter) ? letter : '#';
}

const styles = StyleSheet.create({
  chosen: { height: 72, justifyContent: 'center', backgroundColor: COLOR.WHITE },
  strip: { alignItems: 'center', paddingHorizontal: space.m, gap: space.s },
  nobody: { textAlign: 'center' },
  all: { paddingHorizontal: space.m, gap: space.m, backgroundColor: COLOR.WHITE },
  list: { backgroundColor: COLOR.WHITE },
  content: { width: '100%', maxWidth: MAX_CONTENT_WIDTH, alignSelf: 'center' },
});
