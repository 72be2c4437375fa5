import type { FeeCategoryTeacher } from '@/api/organisation';
import { wayTo } from '@/utils/navigation';

/** Leads to the profile of a school's teacher, where nothing can be booked. */
export const wayToTeacher = ({ id: teachId, userLevelId: level, ...known }: FeeCategoryTeacher) =>
  wayTo('profilePreviewScreen', { teachId, previewOnly: true, known: { ...known, level } });
