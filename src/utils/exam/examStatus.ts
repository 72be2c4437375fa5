import { STRING } from '@/constants/values';

const { SC, MI, EA } = STRING.EXAM_STATUS;

/** Whether an exam or a performance evaluation is with the examiner, so that nothing can be changed. */
export const isSubmitted = ({ examStatus }: { examStatus: string }) =>
  [SC, MI, EA].some(status => status === examStatus);
