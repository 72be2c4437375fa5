import { Badge } from '@/components/basics/Badge';
import { COLOR, INPUT } from '@/constants/theme';
import { labels } from '@/i18n/labels';

/** In lists: an examiner has it, so that nothing can be changed, or it is still to be worked on. */
export const SubmissionMark = ({ isSubmitted }: { isSubmitted: boolean }) =>
  isSubmitted ? (
    <Badge text={labels.submitted} color={COLOR.SUCCESS_TEXT} />
  ) : (
    <Badge icon="edit" text={labels.edit} color={INPUT.EDIT_BLUE} />
  );
