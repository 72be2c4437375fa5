import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { changeSavedSearchCriteriaState, getSearchCriteria } from '@/actions/people/findTeacherByCriteria';
import type { CriterionOption, CriterionSubject, SearchCriteria } from '@/api/findTeacher';
import { Button } from '@/components/basics/Button';
import { Choice } from '@/components/form/Choice';
import { Avatar } from '@/components/people/Avatar';
import { Await } from '@/components/screen/Await';
import { HeaderButton } from '@/components/screen/Header';
import { Screen } from '@/components/screen/Screen';
import { space } from '@/constants/theme';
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
  const [chosen, setChosen] = useState(selected === ANY ? [] : selected);
  const [isEdited, setEdited] = useState(false);

  const isChosen = ({ id }: Option) => chosen.some(option => option.id === id);
  const toggle = (option: Option) => {
    setChosen(isChosen(option) ? chosen.filter(({ id }) => id !== option.id) : [...chosen, option]);
    setEdited(true);
  };
  const save = (value: typeof ANY | Option[]) => {
    type Change = Parameters<typeof changeSavedSearchCriteriaState>[0];
    dispatch(changeSavedSearchCriteriaState({ prop: criterion, value } as Change));
    back();
  };
  const render = (options: readonly Option[]) => (
    <View>
      {options.map(option => (
        <Choice
          key={option.id}
          kind="checkbox"
          label={nameOf(option)}
          picture={option.imgUrl ? <Avatar uri={option.imgUrl} name={nameOf(option)} size="s" /> : null}
          isChosen={isChosen(option)}
          onPress={() => toggle(option)}
          style={styles.option}
        />
      ))}
    </View>
  );

  return (
    <Screen
      title={title}
      hasChanges={isEdited}
      right={<HeaderButton title={labels.any} onPress={() => save(ANY)} />}
      action={<Button title={labels.save} isDisabled={!chosen.length} onPress={() => save(chosen)} />}
    >
      <Await isThere={criteria !== null} load={() => dispatch(getSearchCriteria())}>
        {criteria ? children(criteria, { isChosen, render }) : null}
      </Await>
    </Screen>
  );
}

const styles = StyleSheet.create({ option: { minHeight: 52, gap: space.m } });
