import { labels } from '@/i18n/labels';
import { fillIn } from '@/i18n/table';
import { fillArray } from '@/utils/lists';

const NONE = '-';
const gradesUpTo = (highest: number) => fillArray(1, highest).map(grade => fillIn(labels.gradeN, grade));
const eight = gradesUpTo(8);
const degrees = [labels.bachelor, labels.master];

/** What the levels 1 to 12 stand for, one after the other. */
const academic = [...Array<string>(10).fill(NONE), ...degrees];
const language = [...fillArray(1, 9).map(String), NONE, ...degrees];
const music = {
  VMX: [...eight, 'PVMX', 'AVMX', 'LVMX', 'FVMX'],
  ABRSM: [...eight, 'ARSM', 'DIPRSM', 'LRSM', 'FRSM'],
  Trinity: [...eight, 'Advanced Cert', 'ATCL', 'LTCL', 'FTCL'],
  AMEB: [...eight, 'Cert of Perf', 'AMUSA', 'LMUSA', 'FMUSA'],
  [labels.china]: [...gradesUpTo(10), NONE, NONE],
  ANZCA: [...eight, NONE, 'A. Dip. A.', 'L. Dip. A.', 'F. Dip. A.'],
  RCM: [...gradesUpTo(10), 'ARCM', NONE],
  LCM: [...eight, 'Advanced Cert', 'ALCM', 'LLCM', 'FLCM'],
  IMEB: [...eight, NONE, 'Associate Diploma', 'Licentiate Diploma', NONE],
  Yamaha: [...fillArray(1, 10).map(grade => fillIn(labels.levelFullN, 11 - grade)), NONE, NONE],
};

export const HIGHEST_LEVEL = 13;

/** The grade that a level stands for, at universities, in languages and at each examination board for music. */
export function gradesOf(level: number) {
  const gradeIn = (grades: string[]) => (level === HIGHEST_LEVEL ? labels.professor : grades[level - 1]);
  return {
    academic: gradeIn(academic),
    language: gradeIn(language),
    music: Object.entries(music).map(([board, grades]) => ({ board, grade: gradeIn(grades) })),
  };
}
