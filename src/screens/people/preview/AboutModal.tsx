import type { OtherProfile } from '@/api/profile';
import { labels } from '@/i18n/labels';
import { getFullname } from '@/utils/people/names';
import { AboutWindow } from '@/screens/people/AboutWindow';
import type { OpeningProps } from '@/components/window/useOpening';

/** What a teacher's public profile tells about the teacher, in full. */
export function AboutModal({
  fullProfile: { user, lumarisRoleProfile, answers },
  ...opening
}: OpeningProps & { fullProfile: OtherProfile }) {
  const languages = answers.find(({ id }) => id === 1)?.answer;
  return (
    <AboutWindow
      {...opening}
      name={getFullname(user.firstName, user.lastName)}
      caption={languages?.map(({ answer }) => answer).join(' | ')}
      sections={[
        { title: labels.myEducation, text: user.qualification },
        { title: labels.areaOfFocus, text: lumarisRoleProfile.focus },
        { title: labels.myAbout, text: lumarisRoleProfile.description },
      ]}
    />
  );
}
