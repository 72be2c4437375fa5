import { useRef } from 'react';
import { labels } from '@/i18n/labels';
import { LevelBadge } from '@/img/LevelBadge';
import { open, wayTo } from '@/utils/navigation';
import { Figure } from '@/components/people/Figure';
import { OptionSheet } from '@/components/window/OptionSheet';
import type { Opening } from '@/components/window/useOpening';

type LevelFigureProps = {
  /** 0 to 13. */
  level?: number | null;
  /** Offers the ways to raise it; the level of others leads to what the levels mean. */
  isOwn?: boolean;
};

const ways = [
  { key: 'myCertificateScreen', label: labels.myCerts },
  { key: 'uploadCertificateScreen', label: labels.uploadCertificate },
  { key: 'homeScreen', label: labels.enrolExam },
] as const;

/** The level among the figures of a profile. */
export function LevelFigure({ level, isOwn = false }: LevelFigureProps) {
  const menu = useRef<Opening>(null);
  return (
    <>
      <Figure
        picture={<LevelBadge level={level ?? 0} />}
        label={labels.level}
        value={level}
        onPress={isOwn ? () => menu.current?.open() : wayTo('userLevelInfoListScreen')}
        sign={isOwn ? 'add' : undefined}
      />
      {isOwn ? <OptionSheet ref={menu} options={ways} onSelect={({ key }) => open(key)} /> : null}
    </>
  );
}
