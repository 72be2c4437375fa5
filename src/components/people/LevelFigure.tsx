import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLOR } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { LevelBadge } from '@/img/LevelBadge';
import { canOpen, open, wayTo } from '@/utils/navigation';
import { Figure } from './Figure';
import { Icon } from '@/components/basics/Icon';
import { OptionSheet } from '@/components/window/OptionSheet';
import type { Opening } from '@/components/window/useOpening';

type LevelFigureProps = {
  /** 0 to 13. */
  level?: number | null;
  /** Offers the ways to raise it; the level of others leads to what the levels mean. */
  isOwn?: boolean;
};

/** The level among the figures of a profile. */
export function LevelFigure({ level, isOwn = false }: LevelFigureProps) {
  const menu = useRef<Opening>(null);
  const ways = (
    [
      { key: 'myCertificateScreen', label: labels.myCerts },
      { key: 'uploadCertificateScreen', label: labels.uploadCertificate },
      { key: 'homeScreen', label: labels.enrolExam },
    ] as const
  ).filter(({ key }) => canOpen(key));
  const hasMenu = isOwn && ways.length > 0;
  const openMenu = hasMenu ? () => menu.current?.open() : undefined;

  const badge = (
    <View>
      <LevelBadge level={level ?? 0} />
      {hasMenu ? (
        <View style={styles.plus}>
          <Icon name="add" size={14} color={COLOR.WHITE} />
        </View>
      ) : null}
    </View>
  );
  return (
    <>
      <Figure
        picture={badge}
        label={labels.level}
        value={level}
        onPress={isOwn ? openMenu : wayTo('userLevelInfoListScreen')}
      />
      {hasMenu ? <OptionSheet ref={menu} options={ways} onSelect={({ key }) => open(key)} /> : null}
    </>
  );
}

const styles = StyleSheet.create({
  plus: {
    position: 'absolute',
    right: -4,
    bottom: -4,
    borderRadius: 9,
    borderWidth: 1,
    borderColor: COLOR.WHITE,
    backgroundColor: COLOR.BLACK,
  },
});
