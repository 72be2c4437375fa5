import { ScrollView, StyleSheet, View } from 'react-native';
import { COLOR, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { EditButton } from '@/components/basics/EditButton';
import { HeaderButton } from '@/components/screen/Header';
import { Modal } from '@/components/window/Modal';
import { SectionHeader } from '@/components/list/SectionHeader';
import { Text } from '@/components/basics/Text';
import type { OpeningProps } from '@/components/window/useOpening';

type AboutWindowProps = OpeningProps & {
  name: string;
  /** Below the name. */
  caption?: string;
  /** `edit` opens what changes the text. */
  sections: { title: string; text?: string | null; edit?: () => void }[];
};

/** A card with a teacher's name over what the profile tells. */
export function AboutWindow({ name, caption, sections, ...opening }: AboutWindowProps) {
  return (
    <Modal {...opening} aria-label={name} canScroll={false} style={styles.card}>
      {close => (
        <>
          <View style={styles.head}>
            <View style={styles.name}>
              <Text kind="title" role="heading" aria-level={1}>
                {name}
              </Text>
              {caption ? <Text>{caption}</Text> : null}
            </View>
            <HeaderButton icon="close" title={labels.close} onPress={close} canRepeat />
          </View>
          <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.sections}>
            {sections.map(({ title, text, edit }) => (
              <View key={title}>
                <SectionHeader
                  title={title}
                  right={
                    edit ? (
                      <EditButton
                        onPress={() => {
                          close();
                          edit();
                        }}
                      />
                    ) : null
                  }
                />
                <Text style={styles.text}>{text || labels.na}</Text>
              </View>
            ))}
          </ScrollView>
        </>
      )}
    </Modal>
  );
}

const styles = StyleSheet.create({
  card: { paddingVertical: 0, gap: 0, overflow: 'hidden' },
  head: { flexDirection: 'row', padding: space.s, backgroundColor: COLOR.LUMARIS_THIRD },
  name: { flex: 1, paddingLeft: space.m, paddingVertical: space.s, gap: space.xs },
  sections: { paddingHorizontal: space.l, paddingTop: space.s, paddingBottom: space.l, gap: space.s },
  text: { color: COLOR.QUIET_TEXT },
});
