import { labels } from '@/i18n/labels';
import { SubjectGroups } from '@/screens/people/SubjectGroups';
import type { SceneProps } from '@/utils/navigation';
import { CriteriaEditor } from './CriteriaEditor';

export const EditSubjectCriteriaScreen = ({ route: { params } }: SceneProps<'editSubjectCriteriaScreen'>) => (
  <CriteriaEditor title={labels.subjects} criterion="subjects" selected={params.selected}>
    {({ subjects }, { isChosen, render }) => (
      <SubjectGroups
        groups={subjects.flatMap(({ data }) => (data.length ? { title: data[0].subject_type, data } : []))}
        isChosen={isChosen}
      >
        {render}
      </SubjectGroups>
    )}
  </CriteriaEditor>
);
