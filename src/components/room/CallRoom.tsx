import { useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View, type ViewProps } from 'react-native';
import { useIsFocused } from '@react-navigation/native';
import { chooseGift } from '@/actions/room/gift';
import type { CallRoom as Room } from '@/api/lessonSession';
import { COLOR, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import { useAppDispatch } from '@/store';
import { formateShortTime, formateShortTimeWithTime } from '@/utils/time/dates';
import type { DateValue } from '@/utils/time/day';
import { getLessonTimerString } from '@/utils/time/durations';
import { alert } from '@/utils/platform/alert';
import { onBack } from '@/utils/platform/back';
import { keepAwake } from '@/utils/platform/keepAwake';
import { StatusBar } from '@/utils/platform/StatusBar';
import { useNow } from '@/utils/useNow';
import { Logo } from '@/img/Logo';
import { Icon } from '@/components/basics/Icon';
import { Ringing } from '@/components/basics/Ringing';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { Smartboard, type SmartboardProps } from '@/components/board/Smartboard';
import { GiftLayer } from '@/components/gift/GiftLayer';
import type { MeetCall } from '@/components/gift/GiftRecipientSelectionModal';
import { useIsSideways } from '@/components/media/useIsSideways';
import { Conference } from './Conference';
import { MovableView } from './MovableView';

type CallRoomProps = {
  room: Room;
  /** Who the other person is, or what the meet is called. */
  title: string;
  /** When it was to be; the clock runs from its start. Without it the clock runs from now. */
  period?: { start_date_time: DateValue; end_date_time: DateValue } | null;
  /** For gifts: a meet has several people to choose from. */
  meet?: MeetCall;
  /** Stand at the edge of the call. */
  buttons?: ReactNode;
  /** What asks for the boards that are there already: a call from a chat has its own. */
  history?: SmartboardProps['history'];
  /** The user is in the call, perhaps again after an interruption. */
  onEnter: () => void;
  /** The call is over; the user may still be reading why. */
  onEnd?: () => void;
  /** Opens what comes after the call. Who was turned away at the door has never been in it. */
  onLeave: (hasBeenIn: boolean) => void;
  /** The room is gone, whatever closed it. */
  onExit: (hasBeenIn: boolean) => void;
};

/** Where a lesson, a meet or a call from a chat takes place: a smartboard with the call over it or in its corner. */
export function CallRoom({
  room,
  title,
  period,
  meet,
  buttons,
  history,
  onEnter,
  onEnd,
  onLeave,
  onExit,
}: CallRoomProps) {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const isSideways = useIsSideways();
  const [isMinimized, setMinimized] = useState(false);
  const [controls, setControls] = useState({ visible: true, hasChat: false });
  const [hasNewBoard, setNewBoard] = useState(false);
  const [hasBeenIn, setBeenIn] = useState(false);
  const [end, setEnd] = useState<{ error?: string }>();

  const exit = useEffectEvent(() => onExit(hasBeenIn));
  useEffect(() => {
    const stops = [keepAwake(), onBack(() => true)];
    return () => {
      stops.forEach(stop => stop());
      exit();
    };
  }, []);

  const finish = useEffectEvent((error?: string) => {
    const leave = () => onLeave(hasBeenIn);
    if (error === undefined) leave();
    else
      alert('', fillIn(messages.oopsYouAreDisconnectedPleaseCheckInternetAndReconnect, error), [
        { text: labels.ok, onPress: leave },
      ]);
  });
  // A scene over the room, such as the choice of pictures, is closed first.
  useEffect(() => {
    if (end && isFocused) finish(end.error);
  }, [end, isFocused]);

  const showCall = () => setMinimized(false);
  const showBoards = () => {
    setNewBoard(false);
    setMinimized(true);
  };
  return (
    <View style={styles.room}>
      <View {...(isMinimized ? null : covered)} style={styles.room}>
        <Smartboard
          room={room}
          history={history}
          meetId={meet?.meetId}
          onBackPress={showCall}
          onNewBoard={() => setNewBoard(!isMinimized)}
          onBoardClosed={showBoards}
        />
      </View>
      <View pointerEvents="box-none" style={StyleSheet.absoluteFill}>
        <MovableView isMinimized={isMinimized} onPress={showCall}>
          <Conference
            room={room}
            title={title}
            onConferenceJoined={() => {
              setBeenIn(true);
              onEnter();
            }}
            onConferenceTerminated={event => {
              if (end) return;
              onEnd?.();
              setEnd(event);
            }}
            onConferenceDismissed={showCall}
            onToggleConferenceControl={setControls}
            onLaunchSmartboard={showBoards}
            onLaunchGift={() => dispatch(chooseGift())}
          />
          <View
            pointerEvents="none"
            style={[styles.info, isSideways && styles.row, (isMinimized || !controls.visible) && styles.gone]}
          >
            <CallInfo title={title} period={period} />
          </View>
          <View pointerEvents="box-none" style={[styles.buttons, (isMinimized || controls.hasChat) && styles.gone]}>
            {hasNewBoard ? <NewBoard open={showBoards} close={() => setNewBoard(false)} /> : null}
            {buttons}
          </View>
        </MovableView>
      </View>
      <GiftLayer meet={meet} />
      {/* The last one holds, and the header of the boards has one too. */}
      <StatusBar hidden={!isMinimized} />
    </View>
  );
}

/** Tells that somebody has put up a new board. */
const NewBoard = ({ open, close }: { open: () => void; close: () => void }) => (
  <View>
    <Touchable aria-label={labels.goToSmartBoard} onPress={open} style={styles.bubble}>
      <Ringing>
        <Icon name="blackboard" size={32} />
      </Ringing>
    </Touchable>
    <Touchable aria-label={labels.close} onPress={close} hitSlop={space.s} style={styles.close}>
      <Icon name="close" size={18} color={COLOR.WHITE} />
    </Touchable>
  </View>
);

/** Its texts don't grow with those of the phone: the call's page leaves them just this room. */
function CallInfo({ title, period }: Pick<CallRoomProps, 'title' | 'period'>) {
  const { width } = useWindowDimensions();
  const now = useNow(1);
  const [opened] = useState(now);
  return (
    <>
      {/* Also its longest name stays clear of the buttons. */}
      <Logo size={Math.min(40, width / 10)} withName="beside" color={COLOR.WHITE} />
      <Text kind="subtitle" numberOfLines={1} maxFontSizeMultiplier={1} style={[styles.text, styles.title]}>
        {title}
      </Text>
      {period ? (
        <Text
          maxFontSizeMultiplier={1}
          style={styles.text}
        >{`${formateShortTimeWithTime(period.start_date_time)}-${formateShortTime(period.end_date_time)}`}</Text>
      ) : null}
      <Text maxFontSizeMultiplier={1} style={styles.text}>
        {getLessonTimerString(period?.start_date_time ?? opened, now)}
      </Text>
    </>
  );
}

/** Neither screen readers nor the keyboard come there. */
const covered = { 'aria-hidden': true, inert: true } as ViewProps;

const styles = StyleSheet.create({
  room: { flex: 1 },
  info: { position: 'absolute', top: 60, left: space.m, right: space.m, alignItems: 'center' },
  // There the pictures begin higher.
  row: { top: space.s, flexDirection: 'row', justifyContent: 'center', gap: space.m },
  gone: { display: 'none' },
  // Pictures may lie below it.
  text: { maxWidth: '100%', color: COLOR.WHITE, textShadowColor: 'rgba(0, 0, 0, 0.6)', textShadowRadius: 4 },
  title: { flexShrink: 1 },
  bubble: {
    width: 60,
    height: 60,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 30,
    backgroundColor: COLOR.WHITE,
  },
  close: {
    position: 'absolute',
    left: -space.s,
    bottom: -space.s,
    width: 26,
    height: 26,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 13,
    backgroundColor: COLOR.LIGHT_BLACK,
  },
  buttons: { position: 'absolute', top: 50, right: space.s, alignItems: 'flex-end', gap: space.m },
});
