import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { SceneProps } from '@/utils/navigation';
import { formatName } from '@/utils/people/names';
import { Text } from '@/components/basics/Text';
import { CellPicture, GridCell } from '@/components/list/GridCell';
import { LevelPill } from './LevelPill';
import { UserName } from './UserName';

type PersonCellProps = Omit<ComponentProps<typeof GridCell>, 'children'> & {
  /** Also what the person's profile shows while it loads. */
  person: NonNullable<SceneProps<'profilePreviewScreen'>['route']['params']['known']>;
  isFeatured?: boolean;
  /** The level stands below the name, in words. */
  hasLevelPill?: boolean;
  /** Stands below the name and two of the languages. */
  children?: ReactNode;
};

/** Somebody in a grid of people. */
export const PersonCell = ({
  person: { firstName, lastName, avatarUrl, level, profileStatusId, languages = [] },
  isFeatured,
  hasLevelPill = false,
  children,
  ...cell
}: PersonCellProps) => (
  <GridCell {...cell}>
    <CellPicture
      uri={avatarUrl}
      name={formatName(firstName, lastName)}
      level={hasLevelPill ? 0 : level}
      isFeatured={isFeatured}
    />
    <UserName firstName={firstName} lastName={lastName} profileStatusId={profileStatusId} />
    {hasLevelPill ? <LevelPill level={level ?? 0} /> : null}
    {languages.length ? (
      <Text kind="note" style={styles.languages}>
        {languages.slice(0, 2).join(' · ')}
      </Text>
    ) : null}
    {children}
  </GridCell>
);

const styles = StyleSheet.create({ languages: { textAlign: 'center' } });
