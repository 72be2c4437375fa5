import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { COLOR, radius, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { Avatar } from '@/components/people/Avatar';
import { Icon, type IconName } from '@/components/basics/Icon';
import { Modal } from '@/components/window/Modal';
import { SceneInFront } from '@/components/screen/SceneInFront';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';

type CallScreenModalProps = {
  isVisible: boolean;
  callerInfo?: { user?: { name: string; avatar?: string | null } | null } | null;
  onAnswer: () => void;
  onReject: () => void;
};

/** Rings over the whole screen, whatever scene is in front, until its owner hides it. */
export function CallScreenModal({ isVisible, callerInfo, onAnswer, onReject }: CallScreenModalProps) {
  const insets = useSafeAreaInsets();
  const caller = callerInfo?.user;
  return (
    <SceneInFront value>
      <Modal isVisible={isVisible} kind="page" title={labels.incomingVideoCall} isLocked>
        <View style={[styles.page, { paddingTop: insets.top + space.xl, paddingBottom: insets.bottom + space.xl }]}>
          {/* Takes the keyboard's focus before "Answer" does, which the next blank of who is typing would press. */}
          <View role="alert" tabIndex={-1} style={styles.kind}>
            <Icon name="videocam" color={COLOR.WHITE} />
            <Text kind="subtitle" style={styles.text}>
              {labels.incomingVideoCall}
            </Text>
          </View>
          {caller ? (
            <View style={styles.caller}>
              <View style={styles.ring}>
                <Avatar uri={caller.avatar} name={caller.name} size="profile" />
              </View>
              <Text kind="display" numberOfLines={2} style={styles.text}>
                {caller.name}
              </Text>
            </View>
          ) : null}
          <View style={styles.buttons}>
            <CallButton name={labels.answerCall} icon="call" color={COLOR.SUCCESS_TEXT} onPress={onAnswer} />
            <CallButton name={labels.reject} icon="call-end" color={COLOR.ERROR_TEXT} onPress={onReject} />
          </View>
        </View>
      </Modal>
    </SceneInFront>
  );
}

function CallButton({
  name,
  icon,
  color,
  onPress,
}: {
  name: string;
  icon: IconName;
  color: string;
  onPress: () => void;
}) {
  return (
    <Touchable aria-label={name} onPress={onPress} style={styles.button}>
      <View style={styles.circle}>
        <Icon name={icon} size={32} color={color} />
      </View>
      <Text kind="small" style={styles.text}>
        {name}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'space-between', backgroundColor: COLOR.LIGHT_BLACK },
  kind: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: space.s,
    paddingHorizontal: space.m,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  caller: { alignItems: 'center', gap: space.m, paddingHorizontal: space.l },
  ring: { padding: 2, borderRadius: radius.round, backgroundColor: COLOR.WHITE },
  buttons: { flexDirection: 'row', justifyContent: 'space-evenly' },
  button: { minWidth: 88, alignItems: 'center', gap: space.s },
  circle: {
    width: 60,
    height: 60,
    borderRadius: 30,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLOR.WHITE,
  },
  text: { color: COLOR.WHITE },
});
