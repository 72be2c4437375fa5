import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { getParticipantList } from '@/actions/room/enterMeet';
import { Button } from '@/components/basics/Button';
import { Icon } from '@/components/basics/Icon';
import { Ringing } from '@/components/basics/Ringing';
import { ParticipantList } from '@/components/lesson/ParticipantList';
import { AutoFadeButton } from './AutoFadeButton';
import { Await } from '@/components/screen/Await';
import { useRenewal } from '@/components/screen/useRenewal';
import { Modal } from '@/components/window/Modal';
import type { Opening } from '@/components/window/useOpening';
import { COLOR, radius } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { useAppDispatch, useAppSelector } from '@/store';
import { isWaiting } from '@/utils/lesson/bookingRules';

/** The button by which the host of a meet sees who is there, and lets in who asks to come. */
export function Participants({ meetId }: { meetId: number }) {
  const dispatch = useAppDispatch();
  const { participants = [], start_date_time, end_date_time } = useAppSelector(state => state.meet.meetConfig);
  const list = useRef<Opening>(null);
  const load = () => dispatch(getParticipantList({ meetId }));
  useRenewal(load);

  const isAsked = participants.some(isWaiting);
  const picture = (
    <View style={styles.button}>
      <Icon name="groups" size={32} color={COLOR.WHITE} />
      {isAsked ? <View style={styles.dot} /> : null}
    </View>
  );
  return (
    <>
      <AutoFadeButton label={labels.lessonParticipants} isBright={isAsked} onPress={() => list.current?.open()}>
        {isAsked ? <Ringing>{picture}</Ringing> : picture}
      </AutoFadeButton>
      <Modal ref={list} title={labels.lessonParticipants} onRefresh={load} canTurn>
        {close => (
          <>
            <Await isThere={participants.length > 0} mayBeOld load={load}>
              <ParticipantList
                people={participants}
                meet={{ meet_id: meetId, is_creator: true, start_date_time, end_date_time }}
                isInCall
                onChange={load}
              />
            </Await>
            <Button kind="plain" title={labels.close} onPress={close} canRepeat />
          </>
        )}
      </Modal>
    </>
  );
}

const styles = StyleSheet.create({
  button: {
    width: 60,
    height: 60,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: COLOR.SUCCESS_TEXT,
  },
  dot: {
    position: 'absolute',
    right: 2,
    bottom: 2,
    width: 16,
    height: 16,
    borderRadius: radius.round,
    backgroundColor: COLOR.ERROR_TEXT,
  },
});
