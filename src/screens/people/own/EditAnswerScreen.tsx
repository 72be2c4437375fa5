import { useState } from 'react';
import { getQuestionList, updateSelectedAnswers } from '@/actions/people/ownProfile';
import { CheckList } from '@/components/form/CheckList';
import { Await } from '@/components/screen/Await';
import { labels } from '@/i18n/labels';
import { useAppDispatch, useAppSelector } from '@/store';
import type { SceneProps } from '@/utils/navigation';
import { PartEditor } from './PartEditor';

/** Answers a question of the profile. */
export function EditAnswerScreen({ route: { params } }: SceneProps<'editAnswerScreen'>) {
  const dispatch = useAppDispatch();
  const questionId = Number(params.questionId);
  const title = useAppSelector(
    ({ user }) => user.user.profileAnswers?.find(({ id }) => id === questionId)?.teach_question,
  );
  const question = useAppSelector(state => state.lumarisProfile.editQuestionsAndAnswers.questionList[questionId]);
  const [selectedAnswers, setSelectedAnswers] = useState(params.answer);
  return (
    <PartEditor
      title={title ?? labels.language}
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
