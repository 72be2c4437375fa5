import { useState } from 'react';
import { getSchoolFeeCategoryForEdit, removeSchoolFeeCategory, saveSchoolFeeCategory } from '@/actions/school/fees';
import type { EditedFeeCategory } from '@/api/organisation';
import { Await } from '@/components/screen/Await';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { loadedBeside, type Loaded } from '@/utils/form/mergeChanges';
import type { SceneProps } from '@/utils/navigation';
import { FeeCategoryForm } from './FeeCategoryForm';

/** A school's administrator changes or deletes a fee category. */
export function SchoolFeeCategoryEditScreen({ route: { params } }: SceneProps<'schoolFeeCategoryEditScreen'>) {
  const [first, setFirst] = useState<EditedFeeCategory>();
  const [loaded, setLoaded] = useState<Loaded<EditedFeeCategory>>();
  const save = (category: EditedFeeCategory) => {
    // It may arrive without an answer, so what was changed stays decided here.
    const known = loadedBeside(category, loaded ?? first!);
    setLoaded(known);
    return saveSchoolFeeCategory({ ...category, ...params }, known);
  };
  return (
    <Await
      title={labels.editFeeCategory}
      isThere={first !== undefined}
      load={() => getSchoolFeeCategoryForEdit(params).then(setFirst)}
      failedText={messages.unableToGetFeeCategoryDetail}
    >
      {first ? (
        <FeeCategoryForm {...params} first={first} send={save} remove={() => removeSchoolFeeCategory(params)} />
      ) : null}
    </Await>
  );
}
