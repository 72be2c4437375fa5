import { EditButton } from '@/components/basics/EditButton';
import { Text } from '@/components/basics/Text';
import { ViewMoreText } from '@/components/basics/ViewMoreText';
import { AnswerStrip } from '@/components/people/AnswerStrip';
import { ProfileSection } from '@/components/people/ProfileSection';
import { labels } from '@/i18n/labels';
import { useAppSelector } from '@/store';
import { open } from '@/utils/navigation';

/** What a student tells teachers. */
export function StudentSections() {
  const { description, descriptionMax: maxLength, profileAnswers = [] } = useAppSelector(state => state.user.user);
  return (
    <>
      <ProfileSection
        title={labels.about}
        right={<EditButton onPress={() => open('editDescriptionScreen', { description, maxLength })} />}
      >
        <ViewMoreText text={description || labels.na} />
      </ProfileSection>
      {profileAnswers.map(({ id: questionId, teach_question, answer }) => (
        <ProfileSection
          key={questionId}
          title={teach_question}
          right={<EditButton onPress={() => open('editAnswerScreen', { questionId, answer })} />}
        >
          {answer.length ? <AnswerStrip answers={answer} /> : <Text>{labels.na}</Text>}
        </ProfileSection>
      ))}
    </>
  );
}
