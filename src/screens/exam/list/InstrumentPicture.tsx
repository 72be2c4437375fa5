import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { getMusicLibraryInstruments } from '@/actions/exam/musicLibrary';
import { Icon } from '@/components/basics/Icon';
import { Picture } from '@/components/media/Picture';
import { COLOR, pictureSize, radius } from '@/constants/theme';
import { useAppDispatch, useAppSelector } from '@/store';

/** Loads the pictures for a list. */
export function useInstrumentPictures() {
  const dispatch = useAppDispatch();
  useEffect(() => {
    void dispatch(getMusicLibraryInstruments());
  }, [dispatch]);
}

/** An instrument as the syllabus shows it, which knows it by the same name. */
export function InstrumentPicture({ name }: { name: string }) {
  const { instruments } = useAppSelector(state => state.musicLibrary.searchField);
  return (
    <Picture
      uri={instruments.find(({ label }) => label === name)?.source.uri}
      fallback={<Icon name="music-note" color={COLOR.QUIET_TEXT} />}
      style={styles.picture}
    />
  );
}

const styles = StyleSheet.create({
  picture: { width: pictureSize.m, height: pictureSize.m, borderRadius: radius.s },
});
