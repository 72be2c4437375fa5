import { useState } from 'react';
import { getQuestionList, updateSelectedAnswers } from '@/actions/people/ownProfile';
import { CheckList } from '@/components/form/CheckList';
import { Await } from '@/components/screen/Await';
import { labels } from '@/i18n/labels';
import { useAppDispatch, useAppSelector } from '@/store';
import type { SceneProps } from '@/utils/navigation';
import { PartEditor } from './PartEditor';

/** What the questions that have a name of their own are called. */
const titles: Partial<Record<number, string>> = { 1: labels.language, 4: labels.subjects };

/** Answers a question of the profile. */
export function EditAnswerScreen({ route: { params } }: SceneProps<'editAnswerScreen'>) {
  const dispatch = useAppDispatch();
  const { questionId } = params;
  const question = useAppSelector(state => state.lumarisProfile.editQuestionsAndAnswers.questionList[questionId]);
  const [selectedAnswers, setSelectedAnswers] = useState(params.answer);
  return (
    <PartEditor
      title={titles[questionId]}
      hasChanges={selectedAnswers !== params.answer}
      canSave={question !== undefined}
      save={() => updateSelectedAnswers({ questionId, selectedAnswers })}
    >
      <Await isThere={question !== undefined} load={() => dispatch(getQuestionList({ questionId }))}>
        <CheckList
          options={question?.answer ?? []}
          chosen={selectedAnswers}
          onChange={setSelectedAnswers}
          keyOf={({ answer }) => answer}
          labelOf={({ answer }) => answer}
        />
      </Await>
    </PartEditor>
  );
}
