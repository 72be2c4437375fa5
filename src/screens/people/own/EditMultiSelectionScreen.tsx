import { useState } from 'react';
import {
  getAllSubject,
  getAllSubjectRegion,
  getCurrentSubjectLevel,
  updateMySubject,
  updateSubjectLevel,
  updateSubjectRegion,
} from '@/actions/people/ownProfile';
import type { ProfileOption } from '@/api/user';
import { CheckList } from '@/components/form/CheckList';
import { Await } from '@/components/screen/Await';
import { labels } from '@/i18n/labels';
import { SubjectGroups } from '@/screens/people/SubjectGroups';
import { useAppDispatch, useAppSelector, type State } from '@/store';
import type { SceneProps } from '@/utils/navigation';
import { PartEditor } from './PartEditor';

type Props = SceneProps<'editMultiSelectionScreen'>;

/** What there is to choose from, where it comes from, and where the choice goes. */
function kindOf(params: Props['route']['params'], { subjects, region, level }: State['lumarisProfile']['subjects']) {
  if (params.editType === 'subject')
    return {
      title: labels.subjects,
      groups: subjects,
      load: getAllSubject,
      save: (selected: ProfileOption[]) => updateMySubject({ selected }),
    };
  const { subjectProfileId } = params;
  return params.editType === 'region'
    ? {
        title: labels.region,
        options: region,
        load: getAllSubjectRegion,
        save: (selected: ProfileOption[]) => updateSubjectRegion({ subjectProfileId, selected }),
      }
    : {
        title: labels.level,
        options: level[subjectProfileId] ?? [],
        load: () => getCurrentSubjectLevel({ subjectProfileId }),
        save: (selected: ProfileOption[]) => updateSubjectLevel({ subjectProfileId, selected }),
      };
}

/** Chooses the subjects that a teacher teaches, or the regions or levels of one of them. */
export function EditMultiSelectionScreen({ route: { params } }: Props) {
  const dispatch = useAppDispatch();
  const { title, groups, options, load, save } = kindOf(
    params,
    useAppSelector(state => state.lumarisProfile.subjects),
  );
  const [selected, setSelected] = useState<ProfileOption[]>(params.selected);
  const isThere = (groups ?? options).length > 0;

  const list = (data: ProfileOption[]) => (
    <CheckList
      options={data}
      chosen={selected}
      onChange={setSelected}
      keyOf={({ opid }) => opid}
      labelOf={({ name }) => name}
    />
  );
  return (
    <PartEditor title={title} hasChanges={selected !== params.selected} canSave={isThere} save={() => save(selected)}>
      <Await isThere={isThere} load={() => dispatch(load())}>
        {groups ? (
          <SubjectGroups groups={groups} isChosen={({ opid }) => selected.some(each => each.opid === opid)}>
            {list}
          </SubjectGroups>
        ) : (
          list(options)
        )}
      </Await>
    </PartEditor>
  );
}
