import { STRING } from '@/constants/values';

const { SC, MI, EA, MC } = STRING.EXAM_STATUS;

/** Whether an exam or a performance evaluation is with the examiner, so that nothing can be changed. */
export const isSubmitted = ({ examStatus }: { examStatus: string }) =>
  [SC, MI, EA].some(status => status === examStatus);

/** Whether it has been handed in. It may be marked by now. */
export const isHandedIn = (work: { examStatus: string }) => isSubmitted(work) || work.examStatus === MC;
