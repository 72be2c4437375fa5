import { useEffect, useEffectEvent, useRef, useState, type ComponentRef } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { useIsFocused } from '@react-navigation/native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { addBlankPage, arrangeBoards, enterRoom, isRoomComing, uploadSheets } from '@/actions/room/smartboard';
import type { CallRoom } from '@/api/lessonSession';
import { COLOR } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { useAppDispatch, useAppSelector } from '@/store';
import { shownBoards } from '@/utils/board/boards';
import { open } from '@/utils/navigation';
import type { PickedFile } from '@/utils/platform/pickTypes';
import { Spinner } from '@/components/basics/Spinner';
import { SeparatorWithLabel } from '@/components/basics/SeparatorWithLabel';
import { FilePicker, type FilePickerHandle } from '@/components/form/FilePicker';
import { useIsSideways } from '@/components/media/useIsSideways';
import { Notice } from '@/components/screen/Notice';
import { OverPicture } from '@/components/screen/OverPicture';
import { Screen } from '@/components/screen/Screen';
import { Tabs } from '@/components/screen/Tabs';
import type { Opening } from '@/components/window/useOpening';
import { AnnotationTabBar } from './AnnotationTabBar';
import { RearrangeTabDrawer } from './RearrangeTabDrawer';
import { SheetSource } from './SheetSource';
import { SmartboardPage } from './SmartboardPage';

export type SmartboardProps = {
  /** Stays the same while the smartboard is there. */
  room: CallRoom;
  /** What asks for the boards that are there already: a call from a chat has its own. */
  history?: 'serverresume' | 'serverresumeall';
  /** The meet that new boards belong to; without it they are the room's. */
  meetId?: number;
  /** The boards can be looked at, arranged and saved, no more. */
  isViewSmartboardOnly?: boolean;
  backLabel?: string;
  onBackPress: () => void;
  /** Somebody else has added a board. */
  onNewBoard?: () => void;
  /** Somebody else has closed a board, and the user has to see it to say whether to save it. */
  onBoardClosed?: () => void;
};

/** The shared boards of a lesson, a meet or a call. It enters their room, and leaves it when it goes. */
export function Smartboard({
  room,
  history = 'serverresumeall',
  meetId,
  isViewSmartboardOnly = false,
  backLabel = labels.backToVideoCall,
  onBackPress,
  onNewBoard,
  onBoardClosed,
}: SmartboardProps) {
  const dispatch = useAppDispatch();
  const boards = useAppSelector(state => state.lessonSession);
  const isFocused = useIsFocused();
  const isSideways = useIsSideways();
  const { width } = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  const [attempt, setAttempt] = useState(1);
  const [newest, setNewest] = useState<string>();
  const [answered, setAnswered] = useState<string[]>([]);
  const tabs = useRef<ComponentRef<typeof Tabs>>(null);
  const drawer = useRef<Opening>(null);
  const picker = useRef<FilePickerHandle>(null);

  const { annot_server_url: url, room_id: roomId, maxSmartboardTab } = room;
  const tellNewBoard = useEffectEvent(() => onNewBoard?.());
  useEffect(
    () => dispatch(enterRoom({ url, roomId, history, onNewBoard: () => tellNewBoard() })),
    [dispatch, url, roomId, history, attempt],
  );

  const ids = shownBoards(boards);
  const { annotationSessions } = boards;
  const goToTab = (id: string) => tabs.current?.goToPage(ids.indexOf(id));

  // One after the other, and not while a preview covers the room.
  const leaving = isFocused
    ? ids.find(id => annotationSessions[id].state === 'closed' && !answered.includes(id))
    : undefined;
  const showLeaving = useEffectEvent((id: string) => {
    onBoardClosed?.();
    goToTab(id);
  });
  useEffect(() => {
    if (leaving) showLeaving(leaving);
  }, [leaving]);

  const lastShown = useRef<string>(undefined);
  const showNewest = useEffectEvent((id: string) => {
    if (lastShown.current !== id) goToTab(id);
    lastShown.current = id;
  });
  // The board that the user is asked about stays in view until then.
  useEffect(() => {
    if (newest && !leaving) showNewest(newest);
  }, [newest, leaving]);

  const free = Math.max(0, maxSmartboardTab - ids.length);
  const maxPhoto = Math.min(free, MOST_PHOTOS);
  const of = meetId ? { meetId } : { roomId };
  const upload = async (files: PickedFile[]) => setNewest(await dispatch(uploadSheets(files, of)));
  const preview = { selectButtonLabel: labels.upload };
  const pick = () => picker.current?.openPicker();
  const addBlank = async () => setNewest(await dispatch(addBlankPage(of)));

  return (
    <Screen
      {...(isSideways
        ? {
            isTransparent: true,
            // Words would reach over the sheet of a small phone.
            left: <OverPicture icon="arrow-back" label={backLabel} isRound={width < 740} onPress={onBackPress} />,
            style: { paddingTop: top },
          }
        : { backLabel })}
      onLeave={onBackPress}
      canScroll={false}
      runsToSides
    >
      {!boards.isLoaded ? (
        <Joining key={attempt} onRetry={() => setAttempt(attempt + 1)} />
      ) : ids.length ? (
        <Tabs
          ref={tabs}
          kind="footer"
          isLocked
          renderTabBar={bar => (
            <AnnotationTabBar
              {...bar}
              maxTab={maxSmartboardTab}
              menuItems={[
                { label: labels.uploadAnImage, icon: 'add-photo-alternate', onPress: pick },
                { label: labels.blankWhiteboard, icon: 'note-add', onPress: addBlank },
              ]}
              hideAddTabButton={isViewSmartboardOnly}
              onArrangeTabButtonPress={() => drawer.current?.open()}
            />
          )}
          tabs={ids.map((id, index) => ({
            name: String(index + 1),
            key: id,
            page: (
              <SmartboardPage
                id={id}
                board={annotationSessions[id]}
                strokeColors={room.color_palette}
                isViewSmartboardOnly={isViewSmartboardOnly}
                isLeaving={id === leaving}
                onAnswer={() => setAnswered(all => [...all, id])}
              />
            ),
          }))}
        />
      ) : isViewSmartboardOnly ? (
        <Notice text={labels.youHaveNoSmartboardNotes} />
      ) : (
        <>
          <SheetSource icon="add-photo-alternate" text={messages.tapToAddSheetMusicForAnnotation} onPress={pick} />
          <SeparatorWithLabel />
          <SheetSource icon="note-add" text={messages.tapToAddBlankPage} onPress={addBlank} />
        </>
      )}
      <RearrangeTabDrawer ref={drawer} ids={ids} boards={annotationSessions} goToTab={goToTab} onSave={arrangeBoards} />
      <FilePicker
        ref={picker}
        maxFiles={maxPhoto}
        onImageSelect={images =>
          open('selectedPhotoPreviewScreen', {
            ...preview,
            images,
            maxPhoto,
            onSelect: chosen => void upload(chosen.images),
          })
        }
        onPDFSelect={files =>
          open('selectedPDFPreviewScreen', {
            ...preview,
            files,
            maxPage: free,
            maxFile: 1,
            onSelect: chosen => void upload(chosen.files),
          })
        }
      />
    </Screen>
  );
}

/** So many photos go up at once. */
const MOST_PHOTOS = 9;
const LOOK_EVERY = 10_000;

function Joining({ onRetry }: { onRetry: () => void }) {
  const [isLong, setLong] = useState(false);
  useEffect(() => {
    let inVain = 0;
    // Another try would begin anew, so it is offered only once nothing has been coming twice in a row.
    const timer = setInterval(() => {
      inVain = isRoomComing() ? 0 : inVain + 1;
      setLong(inVain > 1);
    }, LOOK_EVERY);
    return () => clearInterval(timer);
  }, []);
  return isLong ? (
    <Notice icon="cloud-off" text={messages.unableToLoadContent} action={labels.retry} onPress={onRetry} />
  ) : (
    <Spinner size="large" color={COLOR.QUIET_TEXT} style={styles.joining} />
  );
}

const styles = StyleSheet.create({
  joining: { flex: 1 },
});
