import { Badge } from '@/components/basics/Badge';
import { COLOR, INPUT } from '@/constants/theme';
import { labels } from '@/i18n/labels';

/** In lists: an examiner has it, so that nothing can be changed, or it still waits for its videos. */
export const SubmissionMark = ({ isSubmitted }: { isSubmitted: boolean }) =>
  isSubmitted ? (
    <Badge text={labels.submitted} color={COLOR.SUCCESS_TEXT} />
  ) : (
    <Badge icon="edit" text={labels.uploadVideo} color={INPUT.EDIT_BLUE} />
  );
