import type { ReactNode } from 'react';
import { CollapsibleCard } from '@/components/list/CollapsibleCard';
import { AvatarGroup } from '@/components/people/AvatarGroup';

type SubjectGroupsProps<Subject> = {
  groups: readonly { title: string; data: Subject[] }[];
  isChosen: (subject: Subject) => boolean;
  children: (subjects: Subject[]) => ReactNode;
};

/** The subjects that the platform knows. The groups with chosen ones are open at first, or else the first group. */
export function SubjectGroups<Subject extends { name: string; imgUrl?: string | null }>({
  groups,
  isChosen,
  children,
}: SubjectGroupsProps<Subject>) {
  const isAnyChosen = groups.some(({ data }) => data.some(isChosen));
  return groups.map(({ title, data }, place) => (
    <CollapsibleCard
      key={title}
      title={title}
      isOpenAtFirst={isAnyChosen ? data.some(isChosen) : place === 0}
      glimpse={<AvatarGroup size="s" people={data.slice(0, 3).map(({ imgUrl, name }) => ({ uri: imgUrl, name }))} />}
    >
      {children(data)}
    </CollapsibleCard>
  ));
}
