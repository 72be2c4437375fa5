import { View } from 'react-native';
import { Badge } from '@/components/basics/Badge';
import { Icon } from '@/components/basics/Icon';
import { COLOR, INPUT } from '@/constants/theme';
import { labels } from '@/i18n/labels';

/** In lists: an examiner has it, so that nothing can be changed, or it still waits for videos and to be sent. */
export const SubmissionMark = ({ isSubmitted }: { isSubmitted: boolean }) =>
  isSubmitted ? (
    <Badge text={labels.submitted} color={COLOR.SUCCESS_TEXT} />
  ) : (
    <View role="img" aria-label={labels.edit}>
      <Icon name="edit" size={20} color={INPUT.EDIT_BLUE} />
    </View>
  );
