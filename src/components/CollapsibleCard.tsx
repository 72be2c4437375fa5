import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { COLOR, space, TOUCH_SIZE } from '@/constants/theme';
import { Icon } from './Icon';
import { SolidItemContainer } from './SolidItemContainer';
import { Text } from './Text';
import { Touchable } from './Touchable';

type CollapsibleCardProps = {
  title: string;
  isOpenAtFirst?: boolean;
  /** Runs when the card opens, to load what it holds. */
  onOpen?: () => void;
  children: ReactNode;
};

/** A card whose content folds away below its title. */
export function CollapsibleCard({ title, isOpenAtFirst = false, onOpen, children }: CollapsibleCardProps) {
  const [isOpen, setOpen] = useState(isOpenAtFirst);
  const toggle = () => {
    setOpen(!isOpen);
    if (!isOpen) onOpen?.();
  };
  return (
    <SolidItemContainer>
      <Touchable aria-expanded={isOpen} onPress={toggle} style={styles.header}>
        <View style={styles.title}><Text kind="strong">{title}</Text></View>
        <Icon name={isOpen ? 'keyboard-arrow-up' : 'keyboard-arrow-down'} color={COLOR.QUIET_TEXT} />
      </Touchable>
      {isOpen ? <Animated.View entering={FadeIn.duration(180)} style={styles.content}>{children}</Animated.View> : null}
    </SolidItemContainer>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', minHeight: TOUCH_SIZE, marginVertical: -space.s },
  title: { flex: 1 },
  content: { gap: space.m },
});
