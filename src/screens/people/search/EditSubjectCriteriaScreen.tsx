import { CollapsibleCard } from '@/components/list/CollapsibleCard';
import { AvatarGroup } from '@/components/people/AvatarGroup';
import { ANY } from '@/constants/values';
import { labels } from '@/i18n/labels';
import type { SceneProps } from '@/utils/navigation';
import { CriteriaEditor } from './CriteriaEditor';

export const EditSubjectCriteriaScreen = ({ route: { params } }: SceneProps<'editSubjectCriteriaScreen'>) => (
  <CriteriaEditor title={labels.subjects} criterion="subjects" selected={params.selected}>
    {({ subjects: groups }, { isChosen, render }) =>
      groups.map(({ data: subjects }, place) => (
        <CollapsibleCard
          key={subjects[0].subject_type}
          title={subjects[0].subject_type}
          isOpenAtFirst={params.selected === ANY ? place === 0 : subjects.some(isChosen)}
          glimpse={
            <AvatarGroup size="s" people={subjects.slice(0, 3).map(({ imgUrl, name }) => ({ uri: imgUrl, name }))} />
          }
        >
          {render(subjects)}
        </CollapsibleCard>
      ))
    }
  </CriteriaEditor>
);
