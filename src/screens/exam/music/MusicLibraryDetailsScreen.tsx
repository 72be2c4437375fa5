import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { fetchSheetMusicPrice } from '@/actions/exam/musicLibrary';
import type { LibraryPiece } from '@/api/musicLibrary';
import { Button } from '@/components/basics/Button';
import { Text } from '@/components/basics/Text';
import { InlineVideo } from '@/components/media/InlineVideo';
import { useFreeOrientation } from '@/components/media/useFreeOrientation';
import { VideoUnavailable } from './VideoUnavailable';
import { YouTubePlayer } from './YouTubePlayer';
import { Screen } from '@/components/screen/Screen';
import { useIsInSight } from '@/components/screen/useIsInSight';
import { settings } from '@/constants/settings';
import { space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import { useAppDispatch, useAppSelector } from '@/store';
import { isIncompleteProfileAccount, isUserInChina, isVMXTeacher } from '@/store/selectors';
import { isEmail } from '@/utils/form/checks';
import { originOf } from '@/utils/links';
import { getYoutubeVideoId } from '@/utils/media/youtube';
import { back, open, type SceneProps } from '@/utils/navigation';
import { writeMail } from '@/utils/platform/links';
import { RecommendedBadge } from './RecommendedBadge';

/** A piece of exam music: how it is played, and its sheet music to buy. */
export function MusicLibraryDetailsScreen({
  route: {
    params: { musicLibraryItem: piece },
  },
}: SceneProps<'musicLibraryDetailsScreen'>) {
  const { musicName, musicType, instrumentName, grade } = piece;
  const buy = useSheetMusicShop(piece);
  useFreeOrientation();
  return (
    <Screen title={labels.musicLibrary} action={null}>
      <View style={styles.video}>
        <PieceVideo piece={piece} />
      </View>
      <View style={styles.texts}>
        <Text kind="subtitle" role="heading" aria-level={2}>
          {musicName}
        </Text>
        <RecommendedBadge piece={piece} />
        <Text>{musicType}</Text>
        <Text>{`${instrumentName} - ${grade}`}</Text>
      </View>
      {buy ? <Button title={labels.viewSheetMusic} onPress={buy} /> : null}
      <Button
        kind="plain"
        icon="flag"
        title={labels.reportBrokenVideoLink}
        onPress={() => writeMail(settings.examSupportEmail, musicName)}
      />
    </Screen>
  );
}

/** What the button that buys the sheet music does; nothing where it isn't sold. */
function useSheetMusicShop(piece: LibraryPiece) {
  const { id, musicName, showSheetMusicPurchaseOption, musicSheetLink } = piece;
  const dispatch = useAppDispatch();
  const isBasic = useAppSelector(isIncompleteProfileAccount);
  const isTeacher = useAppSelector(isVMXTeacher);
  const email = useAppSelector(state => state.user.user.email);

  if (!showSheetMusicPurchaseOption) {
    if (!musicSheetLink || !originOf(musicSheetLink)) return undefined;
    const headerProps = { centerLabel: labels.viewSheetMusic };
    return () => open('inAppBrowserScreen', { headerProps, webViewProps: { source: { uri: musicSheetLink } } });
  }
  const message = messages.updateEmailBeforePurchase;
  const goOn = () => open('musicLibraryDetailsScreen', { musicLibraryItem: piece });
  if (isBasic) return () => open('accountUpgradeChooseRoleScreen', { message, goOn });
  if (!isEmail(email)) return () => open(isTeacher ? 'teacherProfileScreen' : 'candidateProfileScreen', { message });
  return async () => {
    const due = await dispatch(fetchSheetMusicPrice(id));
    if (!due) return;
    open('paymentMethodSummaryScreen', {
      ...due,
      paymentDetails: [
        { label: labels.item, value: `1x ${fillIn(labels.sheetMusicOf, musicName)}` },
        { label: labels.description, value: messages.thisIsASoftcopySheetMusic },
      ],
      onPaymentSuccess: back,
      onPaymentFail: back,
    });
  };
}

/** From YouTube or, in China, from a file. It stops while something else is in front. */
function PieceVideo({ piece: { musicName, linkToVideo, linkToVideoCN } }: { piece: LibraryPiece }) {
  const isInChina = useAppSelector(isUserInChina);
  const embedTemplate = useAppSelector(state => state.musicLibrary.youtubeEmbedUrlTemplate);
  const isInSight = useIsInSight();
  const [startsAtOnce, setStartsAtOnce] = useState(true);
  const [isFailed, setFailed] = useState(false);
  if (!isInSight && startsAtOnce) setStartsAtOnce(false);

  const videoId = isInChina ? null : getYoutubeVideoId(linkToVideo ?? '');
  const file = isInChina && linkToVideoCN && originOf(linkToVideoCN) ? linkToVideoCN : null;
  if (isFailed || !(videoId || file)) return <VideoUnavailable />;
  if (!isInSight) return <View style={styles.covered} />;
  if (videoId) {
    // Only YouTube's own hosts have its player.
    const host = /^https:\/\/www\.youtube(-nocookie)?\.com(?=\/)/.exec(embedTemplate)?.[0];
    return <YouTubePlayer title={musicName} videoId={videoId} host={host} startsAtOnce={startsAtOnce} />;
  }
  return file && <InlineVideo uri={file} startsAtOnce={startsAtOnce} onError={() => setFailed(true)} />;
}

const styles = StyleSheet.create({
  video: { margin: -space.m, marginBottom: 0 },
  covered: { aspectRatio: 16 / 9, backgroundColor: 'black' },
  texts: { gap: space.s },
});
