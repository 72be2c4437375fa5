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
import { Notice } from '@/components/screen/Notice';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { SubjectGroups } from '@/screens/people/SubjectGroups';
import { useAppDispatch, useAppSelector } from '@/store';
import type { SceneProps } from '@/utils/navigation';
import { PartEditor } from './PartEditor';

/** Chooses the subjects that a teacher teaches, or the regions or levels of one of them. */
export function EditMultiSelectionScreen({ route: { params } }: SceneProps<'editMultiSelectionScreen'>) {
  const dispatch = useAppDispatch();
  const { subjects, region, level } = useAppSelector(state => state.lumarisProfile.subjects);
  const [selected, setSelected] = useState<ProfileOption[]>(params.selected);
  const { title, load, save } = {
    subject: { title: labels.subjects, load: getAllSubject, save: updateMySubject },
    region: { title: labels.region, load: getAllSubjectRegion, save: updateSubjectRegion },
    level: { title: labels.level, load: getCurrentSubjectLevel, save: updateSubjectLevel },
  }[params.editType];
  const subjectProfileId = params.editType === 'subject' ? 0 : params.subjectProfileId;
  const levels = params.editType === 'level' ? level[subjectProfileId] : undefined;
  const options = params.editType === 'region' ? region : (levels ?? []);
  const hasOptions = (params.editType === 'subject' ? subjects : options).length > 0;
  // Some subjects have no levels.
  const isThere = hasOptions || levels !== undefined;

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
    <PartEditor
      title={title}
      hasChanges={selected !== params.selected}
      canSave={hasOptions}
      save={() => save({ subjectProfileId, selected })}
    >
      <Await isThere={isThere} load={() => dispatch(load({ subjectProfileId }))}>
        {params.editType === 'subject' ? (
          <SubjectGroups groups={subjects} isChosen={({ opid }) => selected.some(each => each.opid === opid)}>
            {list}
          </SubjectGroups>
        ) : hasOptions ? (
          list(options)
        ) : (
          <Notice text={messages.nothingYet} />
        )}
      </Await>
    </PartEditor>
  );
}
