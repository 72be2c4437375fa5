import { labels } from '@/i18n/labels';
import { useAppSelector } from '@/store';
import { getMyFullName } from '@/store/selectors';
import { open } from '@/utils/navigation';
import { AboutWindow } from '@/screens/people/AboutWindow';
import type { OpeningProps } from '@/components/window/useOpening';

/** What the signed-in teacher's profile tells, with ways to change it. */
export function AboutEditModal(opening: OpeningProps) {
  const {
    qualification,
    profileAnswers,
    focus,
    description,
    descriptionMax: maxLength,
  } = useAppSelector(state => state.user.user);
  // The first question is the one for languages. Who hasn't answered any may have none yet.
  const { id: questionId, answer: languages } = profileAnswers?.[0] ?? { id: 1, answer: [] };
  return (
    <AboutWindow
      {...opening}
      name={useAppSelector(getMyFullName)}
      sections={[
        { title: labels.myEducation, text: qualification },
        {
          title: labels.language,
          text: languages.map(({ answer }) => answer).join(' | '),
          edit: () => open('editAnswerScreen', { questionId, answer: languages }),
        },
        { title: labels.areaOfFocus, text: focus, edit: () => open('editFocusScreen', { focus, maxLength }) },
        {
          title: labels.myAbout,
          text: description,
          edit: () => open('editDescriptionScreen', { description, maxLength }),
        },
      ]}
    />
  );
}
