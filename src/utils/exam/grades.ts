import { INTEGER } from '@/constants/values';
import { labels } from '@/i18n/labels';

type Band = [from: number, name: string];
/** What has no mark isn't unsuccessful. */
const bandOf = (mark: number | undefined, bands: Band[]) =>
  mark === undefined ? '' : (bands.find(([from]) => mark >= from)?.[1] ?? labels.unsuccessful);

/** What an exam's mark is called. Diplomas are passed from 65 on, grades from 50. */
export function getResultGrade(gradeId: number | null | undefined, mark?: number) {
  if (gradeId === null || gradeId === undefined) return '';
  const passes: Band[] =
    gradeId < INTEGER.GRADE_ID.PVMX
      ? [
          [65, labels.passWithCredit],
          [50, labels.pass],
        ]
      : [[65, labels.pass]];
  return bandOf(mark, [[90, labels.passWithHighDistinction], [80, labels.passWithDistinction], ...passes]);
}

/** Whether there is a certificate: from more than the least mark that passes. */
export const hasCertificate = (gradeId: number, mark = 0) => mark > (gradeId < INTEGER.GRADE_ID.PVMX ? 50 : 65);

/** What a piece evaluation's mark is called. */
export const getPEResultGrade = (mark?: number) =>
  bandOf(mark, [
    [90, labels.highDistinction],
    [80, labels.distinction],
    [65, labels.credit],
    [50, labels.pass],
  ]);
