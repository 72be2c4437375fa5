import { useState, type ReactNode } from 'react';
import { changeSavedSearchCriteriaState, getSearchCriteria } from '@/actions/people/findTeacherByCriteria';
import type { CriterionOption, CriterionSubject, SearchCriteria } from '@/api/findTeacher';
import { Button } from '@/components/basics/Button';
import { CheckList } from '@/components/form/CheckList';
import { Await } from '@/components/screen/Await';
import { HeaderButton } from '@/components/screen/Header';
import { Screen } from '@/components/screen/Screen';
import { ANY } from '@/constants/values';
import { labels } from '@/i18n/labels';
import { useAppDispatch, useAppSelector } from '@/store';
import { back } from '@/utils/navigation';
import { nameOf } from './nameOf';

type Option = CriterionOption | CriterionSubject;
type List = { isChosen: (option: Option) => boolean; render: (options: readonly Option[]) => ReactNode };

type CriteriaEditorProps = {
  title: string;
  criterion: 'languages' | 'subjects' | 'regions';
  selected: typeof ANY | Option[];
  children: (criteria: SearchCriteria, list: List) => ReactNode;
};

/** Chooses some options of a criterion of the teacher search, or any. */
export function CriteriaEditor({ title, criterion, selected, children }: CriteriaEditorProps) {
  const dispatch = useAppDispatch();
  const criteria = useAppSelector(state => state.findTeacher.searchCriteria);
  const [before] = useState(selected === ANY ? [] : selected);
  const [chosen, setChosen] = useState(before);

  const isChosen = ({ id }: Option) => chosen.some(option => option.id === id);
  const save = (value: typeof ANY | Option[]) => {
    type Change = Parameters<typeof changeSavedSearchCriteriaState>[0];
    dispatch(changeSavedSearchCriteriaState({ prop: criterion, value } as Change));
    back();
  };
  const render = (options: readonly Option[]) => (
    <CheckList options={options} chosen={chosen} onChange={setChosen} keyOf={({ id }) => id} labelOf={nameOf} />
  );

  return (
    <Screen
      title={title}
      hasChanges={chosen !== before}
      isEdit
      right={<HeaderButton title={labels.any} onPress={() => save(ANY)} />}
      action={<Button title={labels.save} isDisabled={!chosen.length} onPress={() => save(chosen)} />}
    >
      <Await isThere={criteria !== null} load={() => dispatch(getSearchCriteria())}>
        {criteria ? children(criteria, { isChosen, render }) : null}
      </Await>
    </Screen>
  );
}
