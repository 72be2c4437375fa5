import type { CriterionOption, CriterionSubject } from '@/api/findTeacher';

/** What a person calls an option of the teacher search. */
export const nameOf = (option: CriterionOption | CriterionSubject) => ('name' in option ? option.name : option.value);
