import { useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { getOrganisationTeacherForAdmin } from '@/actions/school/fees';
import type { FeeCategoryTeacher } from '@/api/organisation';
import { Button } from '@/components/basics/Button';
import { SearchBar } from '@/components/form/SearchBar';
import { PagedList } from '@/components/list/PagedList';
import { SectionHeader } from '@/components/list/SectionHeader';
import { useHeldPages } from '@/components/list/useHeldPages';
import { ProfileBar } from '@/components/people/ProfileBar';
import { HeaderButton } from '@/components/screen/Header';
import { Screen } from '@/components/screen/Screen';
import { COLOR, MAX_CONTENT_WIDTH, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { back, type SceneProps } from '@/utils/navigation';
import { bracketed } from '@/utils/punctuation';
import { TeacherPickerItem } from './TeacherPickerItem';
import { TeacherTile } from './TeacherTile';

/** Chooses any number of a school's teachers. The choice stays through all searches. */
export function SchoolTeacherPickerListScreen({
  route: {
    params: { orgId, centerLabel = labels.teachers, selectedTeacherList = [], onSelect },
  },
}: SceneProps<'schoolTeacherPickerListScreen'>) {
  const [before] = useState(selectedTeacherList);
  const [chosen, setChosen] = useState(before);
  const [typed, setTyped] = useState('');
  const [search, setSearch] = useState({ key: 0, term: '' });
  const submit = () => setSearch({ key: search.key + 1, term: typed });
  const select = () => {
    onSelect?.({ teacherItems: chosen, teachIds: chosen.map(({ id }) => id) });
    back();
  };

  const strip = chosen.length ? <Strip chosen={chosen} onChange={setChosen} /> : null;
  // In a low window the strip would leave no room for the list, so it scrolls along there.
  const isLow = useWindowDimensions().height < 500;

  return (
    <Screen title={centerLabel} canScroll={false} hasChanges={chosen !== before}>
      <View style={styles.search}>
        <SearchBar
          placeholder={labels.searchNameOrEmail}
          maxLength={100}
          value={typed}
          onChange={setTyped}
          onSubmitEditing={submit}
          style={styles.field}
        />
        <HeaderButton title={labels.search} onPress={submit} canRepeat />
      </View>
      <Teachers key={search.key} orgId={orgId} searchTerm={search.term} chosen={chosen} onChange={setChosen}>
        {isLow && strip ? <View style={styles.head}>{strip}</View> : null}
      </Teachers>
      <ProfileBar>
        <View style={styles.choice}>
          {isLow ? null : strip}
          <Button title={bracketed(labels.select, chosen.length)} onPress={select} />
        </View>
      </ProfileBar>
    </Screen>
  );
}

type ChoiceProps = { chosen: FeeCategoryTeacher[]; onChange: (chosen: FeeCategoryTeacher[]) => void };

const without = (teachers: FeeCategoryTeacher[], { id }: FeeCategoryTeacher) => teachers.filter(each => each.id !== id);

/** The children stand above the list and scroll with it. */
function Teachers({
  chosen,
  onChange,
  children,
  ...search
}: ChoiceProps & { orgId: number; searchTerm: string; children: ReactNode }) {
  const found = useHeldPages(page => getOrganisationTeacherForAdmin({ ...search, page }));
  const isChosen = ({ id }: FeeCategoryTeacher) => chosen.some(each => each.id === id);
  const others = found.data.filter(teacher => !isChosen(teacher));
  return (
    <PagedList
      {...found}
      extraData={chosen}
      keyboardShouldPersistTaps="handled"
      emptyText={messages.noTeachersFound}
      ListHeaderComponent={
        <>
          {children}
          {found.data.length ? (
            <Button
              kind="plain"
              icon="done-all"
              title={labels.selectAll}
              isDisabled={!others.length}
              onPress={() => onChange([...chosen, ...others])}
              canRepeat
              style={styles.all}
            />
          ) : null}
        </>
      }
      renderItem={({ item }) => (
        <TeacherPickerItem
          teacherItem={item}
          isChosen={isChosen(item)}
          onCheckPress={() => onChange(isChosen(item) ? without(chosen, item) : [...chosen, item])}
        />
      )}
    />
  );
}

/** Can be edited until nobody is left in it. */
function Strip({ chosen, onChange }: ChoiceProps) {
  const [isEdited, setEdited] = useState(false);
  return (
    <>
      <SectionHeader
        title={bracketed(labels.selectedTeachers, chosen.length)}
        right={
          <>
            {isEdited ? (
              <Button
                kind="plain"
                color={COLOR.ERROR_TEXT}
                title={labels.removeAll}
                onPress={() => onChange([])}
                canRepeat
              />
            ) : null}
            <Button
              kind="plain"
              title={isEdited ? labels.done : labels.edit}
              onPress={() => setEdited(!isEdited)}
              canRepeat
            />
          </>
        }
      />
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.strip}>
        {chosen.map(teacher => (
          <TeacherTile
            key={teacher.id}
            teacher={teacher}
            onRemove={isEdited ? () => onChange(without(chosen, teacher)) : undefined}
          />
        ))}
      </ScrollView>
    </>
  );
}

const styles = StyleSheet.create({
  search: {
    flexDirection: 'row',
    alignItems: 'center',
    width: '100%',
    maxWidth: MAX_CONTENT_WIDTH,
    alignSelf: 'center',
    padding: space.s,
    paddingLeft: space.m,
  },
  field: { flex: 1, padding: 0 },
  all: { alignSelf: 'flex-end', marginRight: space.s },
  choice: { flex: 1, gap: space.s },
  head: { gap: space.s, paddingHorizontal: space.m },
  strip: { gap: space.s },
});
