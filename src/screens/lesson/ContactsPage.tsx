import { useRef, type ComponentRef, type ReactElement, type ReactNode } from 'react';
import { ScrollView, SectionList, StyleSheet, View } from 'react-native';
import type { Contact } from '@/api/profile';
import { COLOR, MAX_CONTENT_WIDTH, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { byFirstName } from '@/utils/people/studentSections';
import { formatName } from '@/utils/people/names';
import { Avatar } from '@/components/people/Avatar';
import { ProfileBar } from '@/components/people/ProfileBar';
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
  /** Under which letters they stand. */
  toSections?: (contacts: readonly Invited[]) => { key: string; data: Invited[] }[];
  /** Their pictures stand at the top, where several can be chosen. */
  invited?: readonly Invited[];
  /** Takes all of them back. */
  clear?: () => void;
  /** Stands over the list. */
  top?: ReactNode;
  renderContact: (contact: Invited) => ReactElement;
  /** Ends the list. */
  end?: ReactElement;
  /** Stands below it. */
  bar?: ReactNode;
  /** At the right of the header. */
  right?: ReactNode;
  retry: () => void;
  onLeave?: () => void;
};

/** A teacher's students, and those of them who are invited. */
export function ContactsPage({
  title = labels.myStudents,
  invited,
  clear,
  top,
  bar,
  right,
  onLeave,
  ...list
}: ContactsPageProps) {
  const strip = useRef<ComponentRef<typeof ScrollView>>(null);
  return (
    <Screen title={title} onLeave={onLeave} right={right} canScroll={false}>
      {invited ? (
        <View style={[styles.ground, styles.invited]}>
          {invited.length ? (
            <View style={[styles.content, styles.row]}>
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
              {labels.noNotify}
            </Text>
          )}
        </View>
      ) : null}
      {top ? (
        <View style={styles.ground}>
          <View style={styles.content}>{top}</View>
        </View>
      ) : null}
      <ContactList {...list} hasBar={Boolean(bar)} />
      {bar ? <ProfileBar>{bar}</ProfileBar> : null}
    </Screen>
  );
}

type ContactListProps = Pick<ContactsPageProps, 'contacts' | 'toSections' | 'renderContact' | 'end' | 'retry'> & {
  hasBar: boolean;
};

function ContactList({ contacts, toSections = byFirstName, renderContact, end, retry, hasBar }: ContactListProps) {
  const room = useRoomBelow();
  return (
    <SectionList
      sections={toSections(contacts ?? [])}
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
      ListFooterComponent={end}
      style={styles.ground}
      contentContainerStyle={[styles.content, { paddingBottom: hasBar ? 0 : room }]}
    />
  );
}

const styles = StyleSheet.create({
  ground: { backgroundColor: COLOR.WHITE },
  invited: { height: 72, justifyContent: 'center' },
  row: { flexDirection: 'row', alignItems: 'center' },
  strip: { alignItems: 'center', paddingHorizontal: space.m, gap: space.s },
  nobody: { textAlign: 'center' },
  content: { width: '100%', maxWidth: MAX_CONTENT_WIDTH, alignSelf: 'center' },
});
