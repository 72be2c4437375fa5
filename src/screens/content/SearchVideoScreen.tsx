import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import {
  getSearchVideosByPage,
  increaseSearchVideoView,
  likeSearchVideo,
  resetSearchVideoState,
  startVideoSearch,
  unlikeSearchVideo,
  updateSearchVideoState,
} from '@/actions/content/videos';
import { Text } from '@/components/basics/Text';
import { VideoList } from '@/components/media/VideoList';
import { Notice } from '@/components/screen/Notice';
import { Screen } from '@/components/screen/Screen';
import { SearchHeader } from '@/components/screen/SearchHeader';
import { space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import { useAppDispatch, useAppSelector } from '@/store';
import { isEmptyOrWhiteSpace } from '@/utils/form/checks';

/** Finds published videos by words of their titles and by who plays. */
export function SearchVideoScreen() {
  const dispatch = useAppDispatch();
  const { searchTerm, searchedTerm, searchList, page, maxPage } = useAppSelector(state => state.video.searchVideos);
  const [searches, setSearches] = useState(0);
  useEffect(() => () => void dispatch(resetSearchVideoState()), [dispatch]);

  const search = () => {
    if (!searchTerm) return;
    dispatch(startVideoSearch());
    setSearches(searches + 1);
  };
  return (
    <Screen
      canScroll={false}
      header={
        <SearchHeader
          value={searchTerm}
          onChange={value => dispatch(updateSearchVideoState({ prop: 'searchTerm', value }))}
          onSearch={search}
          isSearchDisabled={isEmptyOrWhiteSpace(searchTerm)}
          placeholder={labels.enterNameOrTitle}
        />
      }
    >
      {searchedTerm ? (
        <>
          <Text kind="note" style={styles.searched}>
            {fillIn(labels.showingSearchResultFor, searchedTerm)}
          </Text>
          <VideoList
            key={searches}
            source="search"
            data={searchList}
            page={page}
            maxPage={maxPage}
            load={page => dispatch(getSearchVideosByPage({ page }))}
            emptyText={messages.couldNotFindMatchingResult}
            emptyIcon="search"
            keyboardShouldPersistTaps="handled"
            onLike={id => void dispatch(likeSearchVideo(id))}
            onUnlike={id => void dispatch(unlikeSearchVideo(id))}
            onPlay={id => void dispatch(increaseSearchVideoView(id))}
          />
        </>
      ) : (
        <Notice icon="search" text={labels.enterNameOrTitle} />
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({ searched: { paddingHorizontal: space.m, paddingVertical: space.s } });
