import type { Candidate } from '@/api/user';
import type { LabelledFieldProps } from '@/components/form/LabelledField';
import { PickerWithLabel } from '@/components/form/PickerWithLabel';
import { labels } from '@/i18n/labels';
import { useAppSelector } from '@/store';
import { getUserId } from '@/store/selectors';
import { isOwnPhoto } from '@/utils/form/checks';
import { replace, wayAgain } from '@/utils/navigation';

type CandidatePickerProps = Pick<LabelledFieldProps, 'error'> & {
  candidates: readonly Candidate[];
  value?: number | null;
  onChange: (studentId: number) => void;
  onEmpty?: () => Promise<unknown>;
  /** Asks for a photo on the profile of a candidate without one, which opens in place of the form until it is saved. */
  photoText: string;
};

/** Whom a teacher enrols. */
export function CandidatePicker({ candidates, onChange, photoText, ...rest }: CandidatePickerProps) {
  const userId = useAppSelector(getUserId);
  const choose = (studentId: Candidate['key'], { avatarUrl }: Candidate) => {
    if (isOwnPhoto(avatarUrl)) return onChange(studentId);
    const photo = { message: photoText, goOn: wayAgain() };
    if (studentId === userId) replace('teacherProfileScreen', photo);
    else replace('studentProfileEditScreen', { studentId, ...photo });
  };
  return (
    <PickerWithLabel
      label={labels.candidateName}
      isRequired
      options={candidates}
      placeholder={labels.selectCandidate}
      onChange={choose}
      canSearch={candidates.length > 10}
      {...rest}
    />
  );
}
