import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { FlashListRef } from '@shopify/flash-list';
import { musicSearchForm, validateFieldsAndSearchLibrary } from '@/actions/exam/musicLibrary';
import type { LibraryPiece } from '@/api/musicLibrary';
import { Button } from '@/components/basics/Button';
import { LabelledInput } from '@/components/form/LabelledInput';
import { RadioGroupWithLabel } from '@/components/form/RadioGroupWithLabel';
import { ReturnKeys } from '@/components/form/ReturnKeys';
import { useForm } from '@/components/form/useForm';
import { FlashList } from '@/components/list/FlashList';
import { ListRow } from '@/components/list/ListRow';
import { SectionHeader } from '@/components/list/SectionHeader';
import { LoadingShapes } from '@/components/screen/LoadingShapes';
import { Notice } from '@/components/screen/Notice';
import { useRoomBelow } from '@/components/screen/RoomBelow';
import { useToEdges } from '@/components/screen/useToEdges';
import { Screen } from '@/components/screen/Screen';
import { COLOR, MAX_CONTENT_WIDTH, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { useAppSelector } from '@/store';
import { open } from '@/utils/navigation';
import { InstrumentFields } from './InstrumentFields';
import { RecommendedBadge } from './RecommendedBadge';

export const BrowseMusicLibraryScreen = () => <MusicLibrary title={labels.musicLibrary} />;
export const MusicLibraryScreen = () => <MusicLibrary title={labels.mLibrary} />;

const ways = [
  { key: 'instrumentAndGrade', label: labels.throughInstrumentAndGrade },
  { key: 'musicName', label: labels.throughMusicName },
  { key: 'composer', label: labels.throughComposer },
] as const;

/** So much of the form stays in sight above what was found: its last field and the button. */
const END_OF_FORM = 180;

/** Searches the exam music. What is found follows the form. */
function MusicLibrary({ title }: { title: string }) {
  const room = useRoomBelow();
  const { marginHorizontal } = useToEdges();
  const { searchResult: pieces, search } = useAppSelector(state => state.musicLibrary);
  const isSearching = search !== null;
  const { values, change, field, submit, isRunning, frame } = useForm(musicSearchForm, validateFieldsAndSearchLibrary);
  const way = values.selectedSearchOption;
  const canSearch =
    way === 'instrumentAndGrade' ? values.instruments.length > 0 : (values[way] ?? '').trim().length > 1;

  const list = useRef<FlashListRef<LibraryPiece>>(null);
  const [formHeight, setFormHeight] = useState(0);
  const [before] = useState(pieces);
  const showFound = useEffectEvent(() =>
    list.current?.scrollToOffset({ offset: Math.max(0, formHeight - END_OF_FORM), animated: true }),
  );
  useEffect(() => {
    if (pieces === before) return;
    // The rows take their places first.
    const timer = setTimeout(showFound, 100);
    return () => clearTimeout(timer);
  }, [pieces, before]);

  return (
    <Screen {...frame} title={title} canScroll={false}>
      <FlashList
        ref={list}
        data={isSearching ? [] : pieces}
        keyExtractor={({ id }) => String(id)}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.content, { paddingBottom: room + space.m }]}
        ListHeaderComponent={
          <>
            <View
              style={[styles.form, { marginHorizontal, paddingHorizontal: space.m - marginHorizontal }]}
              onLayout={({ nativeEvent }) => setFormHeight(nativeEvent.layout.height)}
            >
              <ReturnKeys onSubmit={submit}>
                <RadioGroupWithLabel
                  label={labels.searchBy}
                  isRequired
                  options={ways}
                  value={way}
                  onChange={key => change('selectedSearchOption', key)}
                />
                {way === 'instrumentAndGrade' ? (
                  <InstrumentFields />
                ) : (
                  <LabelledInput
                    key={way}
                    {...field(way)}
                    label={labels[way]}
                    isRequired
                    placeholder={messages.enterAtLeastTwoChar}
                    canClear
                  />
                )}
              </ReturnKeys>
              <Button title={labels.searchMusicPiece} isDisabled={!canSearch || isRunning} onPress={submit} canRepeat />
            </View>
            <SectionHeader isQuiet title={labels.searchResult} />
          </>
        }
        ListEmptyComponent={
          isSearching ? <LoadingShapes of="rows" /> : <Notice icon="library-music" text={labels.noResult} />
        }
        renderItem={({ item }) => (
          <ListRow
            title={item.musicName}
            notes={[
              item.musicType,
              `${item.instrumentName} - ${item.grade}`,
              <RecommendedBadge key="recommended" piece={item} />,
            ]}
            onPress={() => open('musicLibraryDetailsScreen', { musicLibraryItem: item })}
          />
        )}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  content: { width: '100%', maxWidth: MAX_CONTENT_WIDTH, alignSelf: 'center' },
  form: { gap: space.m, paddingVertical: space.m, backgroundColor: COLOR.WHITE },
});
