import { useRef, type ComponentRef, type ReactElement, type ReactNode } from 'react';
import { ScrollView, SectionList, StyleSheet, View } from 'react-native';
import type { Contact } from '@/api/profile';
import { COLOR, MAX_CONTENT_WIDTH, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { byLastName } from '@/utils/people/byLastName';
import { formatName } from '@/utils/people/names';
import { Avatar } from '@/components/people/Avatar';
import { HeaderButton } from '@/components/screen/Header';
import { LoadingShapes } from '@/components/screen/LoadingShapes';
import { Notice } from '@/components/screen/Notice';
import { useRoomBelow } from '@/components/screen/RoomBelow';
import { Screen } from '@/components/screen/Screen';
import { SectionHeader } from '@/components/list/SectionHeader';
import { Text } from '@/components/basics/Text';

/** Of somebody who isn't among the teacher's students only the id may be known. */
export type Invited = Pick<Contact, 'id'> & Partial<Contact>;

type ContactsPageProps = {
  title?: string;
  /** Null while they load, missing when they couldn't be loaded. */
  contacts?: readonly Invited[] | null;
  /** Their pictures stand at the top, where several can be chosen. */
  invited?: readonly Invited[];
  /** Stands there while nobody is invited. */
  nobody?: string;
  /** Takes all of them back. */
  clear?: () => void;
  /** Stands over the list. */
  top?: ReactNode;
  renderContact: (contact: Invited) => ReactElement;
  /** At the right of the header. */
  right?: ReactNode;
  retry: () => void;
  onLeave?: () => void;
};

/** A teacher's students by their last names, and those of them who are invited. */
export function ContactsPage({
  title = labels.myStudents,
  contacts,
  invited,
  nobody = labels.noNotify,
  clear,
  top,
  renderContact,
  right,
  retry,
  onLeave,
}: ContactsPageProps) {
  const strip = useRef<ComponentRef<typeof ScrollView>>(null);
  return (
    <Screen title={title} onLeave={onLeave} right={right} canScroll={false}>
      {invited ? (
        <View style={styles.invited}>
          {invited.length ? (
            <View style={styles.row}>
              <ScrollView
                ref={strip}
                horizontal
                showsHorizontalScrollIndicator={false}
                onContentSizeChange={() => strip.current?.scrollToEnd()}
                contentContainerStyle={styles.strip}
              >
                {invited.map(({ id, avatarUrl, FirstName, LastName }) => (
                  <Avatar key={id} uri={avatarUrl} name={formatName(FirstName, LastName)} />
                ))}
              </ScrollView>
              {clear ? <HeaderButton icon="close" title={labels.clear} onPress={clear} canRepeat /> : null}
            </View>
          ) : (
            <Text kind="note" style={styles.nobody}>
              {nobody}
            </Text>
          )}
        </View>
      ) : null}
      {top}
      <ContactList contacts={contacts} renderContact={renderContact} retry={retry} />
    </Screen>
  );
}

const ContactList = ({
  contacts,
  renderContact,
  retry,
}: Pick<ContactsPageProps, 'contacts' | 'renderContact' | 'retry'>) => (
  <SectionList
    sections={byLastName(contacts ?? [])}
    keyExtractor={({ id }) => String(id)}
    renderSectionHeader={({ section }) => <SectionHeader isQuiet title={section.key} />}
    renderItem={({ item }) => renderContact(item)}
    ListEmptyComponent={
      contacts === null ? (
        <LoadingShapes of="rows" />
      ) : contacts ? (
        <Notice text={messages.noStudentAdded} />
      ) : (
        <Notice icon="cloud-off" text={messages.unableToLoadContent} action={labels.retry} onPress={retry} />
      )
    }
    style={styles.list}
    contentContainerStyle={[styles.content, { paddingBottom: useRoomBelow() }]}
  />
);

const styles = StyleSheet.create({
  invited: { height: 72, justifyContent: 'center', backgroundColor: COLOR.WHITE },
  row: { flexDirection: 'row', alignItems: 'center' },
  strip: { alignItems: 'center', paddingHorizontal: space.m, gap: space.s },
  nobody: { textAlign: 'center' },
  list: { backgroundColor: COLOR.WHITE },
  content: { width: '100%', maxWidth: MAX_CONTENT_WIDTH, alignSelf: 'center' },
});
