import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLOR, space, TOUCH_SIZE } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { Icon } from '@/components/basics/Icon';
import { SolidItemContainer } from './SolidItemContainer';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';

type CollapsibleCardProps = {
  /** Stands before the title. */
  picture?: ReactNode;
  title: string;
  isOpenAtFirst?: boolean;
  /** Says beside the arrow what it does. */
  hasCaption?: boolean;
  /** Stands beside the arrow while the card is closed. */
  glimpse?: ReactNode;
  /** Runs when the card opens, to load what it holds. */
  onOpen?: () => void;
  children: ReactNode;
};

/** A card whose content folds away below its title. */
export function CollapsibleCard({
  picture,
  title,
  isOpenAtFirst = false,
  hasCaption = false,
  glimpse,
  onOpen,
  children,
}: CollapsibleCardProps) {
  const [isOpen, setOpen] = useState(isOpenAtFirst);
  const toggle = () => {
    setOpen(!isOpen);
    if (!isOpen) onOpen?.();
  };
  return (
    <SolidItemContainer>
      <Touchable aria-expanded={isOpen} onPress={toggle} style={styles.header}>
        {picture}
        <View style={styles.title}>
          <Text kind="strong">{title}</Text>
        </View>
        {isOpen ? null : glimpse}
        {hasCaption ? <Text kind="note">{isOpen ? labels.viewLess : labels.viewMore}</Text> : null}
        <Icon name={isOpen ? 'keyboard-arrow-up' : 'keyboard-arrow-down'} color={COLOR.QUIET_TEXT} />
      </Touchable>
      {isOpen ? <View style={styles.content}>{children}</View> : null}
    </SolidItemContainer>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: space.s, minHeight: TOUCH_SIZE, marginVertical: -space.s },
  title: { flex: 1 },
  content: { gap: space.m },
});
