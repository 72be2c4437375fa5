import type { FeeCategoryTeacher } from '@/api/organisation';
import { open } from '@/utils/navigation';

/** Leads to the profile of a school's teacher, where nothing can be booked. */
export const wayToTeacher =
  ({ id: teachId, userLevelId: level, ...known }: FeeCategoryTeacher) =>
  () =>
    open('profilePreviewScreen', { teachId, previewOnly: true, known: { ...known, level } });
