import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TeachingSubject } from '@/api/user';
import { EditButton } from '@/components/basics/EditButton';
import { Text } from '@/components/basics/Text';
import { SectionHeader } from '@/components/list/SectionHeader';
import { Strip } from '@/components/list/Strip';
import { Avatar } from '@/components/people/Avatar';
import { space } from '@/constants/theme';
import { labels } from '@/i18n/labels';

type SubjectPartsProps = {
  subject: TeachingSubject;
  regionTitle: string;
  editRegion?: () => void;
  editLevel?: () => void;
  /** The area of focus. */
  children: ReactNode;
};

/** A subject that somebody teaches: where, at which levels, and what matters most. */
export function SubjectParts({ subject, regionTitle, editRegion, editLevel, children }: SubjectPartsProps) {
  const { name, imgUrl, region, level } = subject;
  const sections = [
    { title: regionTitle, options: region, edit: editRegion },
    { title: labels.level, options: level, edit: editLevel },
  ];
  return (
    <>
      <View style={styles.subject}>
        <Avatar uri={imgUrl} name={name} size="l" />
        <Text kind="title" style={styles.name}>
          {name}
        </Text>
      </View>
      {sections.map(({ title, options, edit }) => (
        <View key={title}>
          <SectionHeader title={title} right={edit ? <EditButton onPress={edit} /> : null} />
          {options.length ? (
            <Strip items={options.map(({ name: text }) => ({ text }))} />
          ) : (
            <Text kind="note">{labels.na}</Text>
          )}
        </View>
      ))}
      <View>
        <SectionHeader title={labels.areaOfFocus} />
        {children}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  subject: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  name: { flex: 1 },
});
