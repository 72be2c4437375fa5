import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { orNull } from '@/actions/request';
import type { UserRecord } from '@/api/user';
import { COLOR, radius, space, TOUCH_SIZE } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { Logo } from '@/img/Logo';
import { useAppSelector } from '@/store';
import { isEmptyOrWhiteSpace } from '@/utils/form/checks';
import { open } from '@/utils/navigation';
import { getPreviewFrame, removeFile } from '@/utils/platform/files';
import { keepAwake } from '@/utils/platform/keepAwake';
import { pickVideo } from '@/utils/platform/pick';
import { notPicked } from '@/utils/media/notPicked';
import { getThumbnailPath, getVideoHash, getVideoPath } from '@/utils/media/videos';
import { Spinner } from '@/components/basics/Spinner';
import { Icon } from '@/components/basics/Icon';
import { LabelledField, type LabelledFieldProps } from './LabelledField';
import { PickedPicture } from './PickedPicture';
import { useWanted } from './useWanted';
import { PlaySign } from '@/components/media/PlaySign';
import { SourceSheet } from '@/components/window/SourceSheet';
import { Text } from '@/components/basics/Text';
import { TextDisplayWithLabel } from '@/components/basics/TextDisplayWithLabel';
import { TouchableOpacityDebounce } from '@/components/basics/TouchableOpacityDebounce';

/** The app's own recordings are compressed already. */
export type PickedVideo = { filePath: string; thumbnailPath: string; fileHash?: string; compressed: boolean };

type VideoPickerWithLabelProps = LabelledFieldProps & {
  /** `app`: the videos recorded in the app. `storage`: the phone's album. */
  source?: 'app' | 'storage' | 'all';
  /** Title of the app's videos; without it they name the piece. */
  headerText?: string;
  pieceNum?: number;
  /** A video that is uploaded already takes the place of all others. */
  uploadedLink?: string | null;
  filePath?: string | null;
  thumbnailPath?: string | null;
  onSelect: (video: PickedVideo) => void;
  onRemove: () => void;
  onRemoveUpload?: () => void;
};

/** The field for one video in forms. */
export function VideoPickerWithLabel({
  source = 'app',
  headerText,
  pieceNum,
  uploadedLink,
  filePath,
  thumbnailPath,
  onSelect,
  onRemove,
  onRemoveUpload,
  error,
  ...frame
}: VideoPickerWithLabelProps) {
  const user = useAppSelector(state => state.user.user);
  const [isAsking, setAsking] = useState(false);
  const [isPreparing, setPreparing] = useState(false);
  const picking = useWanted();
  useEffect(() => (isPreparing ? keepAwake() : undefined), [isPreparing]);

  const giveUp = () => {
    picking.drop();
    setPreparing(false);
    setAsking(false);
  };
  const openGallery = () => {
    giveUp();
    open('videoGalleryScreen', {
      pieceNum,
      headerText,
      onSelect: video =>
        onSelect({
          filePath: getVideoPath(video.filePath),
          thumbnailPath: getThumbnailPath(video.thumbnailPath),
          fileHash: video.fileHash,
          // An iPhone's camera writes these; what still is one has yet to be made smaller.
          compressed: !video.filePath.endsWith('.mov'),
        }),
    });
  };

  const pickFromAlbum = async () => {
    const isWanted = picking.begin();
    // It may have to be loaded from the cloud, or be long.
    setPreparing(true);
    const file = await pickVideo().catch(notPicked);
    if (file && isWanted()) setAsking(false);
    const video = file && isWanted() && (await prepare(file.path, user));
    if (isWanted()) {
      setPreparing(false);
      if (video) onSelect(video);
    } else if (file) void removeFile(file.path).catch(orNull);
  };

  if (uploadedLink) {
    return (
      <LabelledField {...frame}>
        <View style={styles.uploaded}>
          <TextDisplayWithLabel
            label={labels.uploadedLink}
            value={uploadedLink}
            link={uploadedLink}
            isSelectable
            style={styles.link}
          />
          <TouchableOpacityDebounce aria-label={labels.remove} onPress={onRemoveUpload} style={styles.remove}>
            <Icon name="cancel" color={COLOR.QUIET_TEXT} />
          </TouchableOpacityDebounce>
        </View>
      </LabelledField>
    );
  }

  return (
    <LabelledField {...frame} error={error}>
      {filePath && !isEmptyOrWhiteSpace(filePath) ? (
        <PickedPicture
          uri={getThumbnailPath(thumbnailPath)}
          aspectRatio={2}
          label={labels.play}
          onPress={() => open('videoPlayerScreen', { videoPath: filePath, thumbnailPath })}
          onRemove={onRemove}
        >
          <PlaySign />
        </PickedPicture>
      ) : (
        <TouchableOpacityDebounce
          disabled={isPreparing}
          onPress={{ app: openGallery, storage: pickFromAlbum, all: () => setAsking(true) }[source]}
          style={styles.box}
        >
          {isPreparing ? (
            <Spinner color={COLOR.QUIET_TEXT} />
          ) : (
            <Icon name="videocam" size={32} color={COLOR.QUIET_TEXT} />
          )}
          <Text style={styles.prompt}>{labels.tapToSelectVideo}</Text>
        </TouchableOpacityDebounce>
      )}
      <SourceSheet
        isVisible={isAsking}
        onClose={giveUp}
        sources={[
          { label: labels.appVideo, picture: <Logo />, onPress: openGallery },
          { label: labels.album, picture: 'photo-library', onPress: pickFromAlbum },
        ]}
      />
    </LabelledField>
  );
}

async function prepare(path: string, owner: UserRecord): Promise<PickedVideo> {
  const preview = await getPreviewFrame(path).catch(orNull);
  return {
    filePath: getVideoPath(path),
    thumbnailPath: getThumbnailPath(preview),
    fileHash: await getVideoHash(path, owner),
    compressed: false,
  };
}

const styles = StyleSheet.create({
  box: {
    aspectRatio: 2,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.xs,
    padding: space.m,
    borderRadius: radius.m,
    backgroundColor: COLOR.SYSTEM_LIGHT_GRAY,
  },
  prompt: { textAlign: 'center', color: COLOR.QUIET_TEXT },
  uploaded: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  link: { flex: 1 },
  remove: { width: TOUCH_SIZE, height: TOUCH_SIZE, alignItems: 'center', justifyContent: 'center' },
});
