import { useState } from 'react';
import type { EditedFeeCategory, FeeCategoryTeacher } from '@/api/organisation';
import { useTask } from '@/components/form/useTask';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import { changePrice, changeTeacherPrice, inLimits, limitsOf } from '@/utils/school/feeCategory';
import { back } from '@/utils/navigation';

const noFaults = { price: '', teacherPrice: '' };

/** The form of a fee category. */
export function useFeeCategory(first: EditedFeeCategory) {
  const [category, setCategory] = useState(first);
  const [faults, setFaults] = useState(noFaults);
  const { run, frame } = useTask(back);
  const change = (edit: (category: EditedFeeCategory) => EditedFeeCategory) => {
    setCategory(edit);
    setFaults(noFaults);
  };

  return {
    category,
    faults,
    limits: limitsOf(category),
    hasChanges: JSON.stringify(category) !== JSON.stringify(first),
    run,
    frame,
    set: (part: Partial<Pick<EditedFeeCategory, 'label' | 'isDefault' | 'canTeacherChangePrice'>>) =>
      change(now => ({ ...now, ...part })),
    setPrice: (price: string) => change(now => changePrice(now, price)),
    setTeacherPrice: (price: string) => change(now => changeTeacherPrice(now, price)),
    setTeachers: (teachers: FeeCategoryTeacher[]) =>
      change(now => ({ ...now, teach_profiles: teachers, teachProfileIds: teachers.map(({ id }) => id) })),
    /** Gives what can be sent. Where a price has to be put right, that is seen first, and nothing is given. */
    check: () => {
      const right = inLimits(category);
      const limits = limitsOf(right);
      const faultOf = (prop: keyof typeof limits) =>
        category[prop] !== '' && Number(category[prop]) === Number(right[prop])
          ? ''
          : fillIn(messages.amountRange, limits[prop].min, limits[prop].max);
      const price = faultOf('price');
      // The teacher's price follows that of the school.
      const teacherPrice = price ? '' : faultOf('teacherPrice');
      setCategory(right);
      setFaults({ price, teacherPrice });
      if (!price && !teacherPrice) return right;
      void run(async () => null);
      return null;
    },
  };
}
