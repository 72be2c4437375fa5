import { useState } from 'react';
import { getSchoolFeeCategoryForEdit, removeSchoolFeeCategory, saveSchoolFeeCategory } from '@/actions/school/fees';
import type { EditedFeeCategory } from '@/api/organisation';
import { Await } from '@/components/screen/Await';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import type { SceneProps } from '@/utils/navigation';
import { FeeCategoryForm } from './FeeCategoryForm';

/** A school's administrator changes or deletes a fee category. */
export function SchoolFeeCategoryEditScreen({ route: { params } }: SceneProps<'schoolFeeCategoryEditScreen'>) {
  const [first, setFirst] = useState<EditedFeeCategory>();
  return (
    <Await
      title={labels.editFeeCategory}
      isThere={first !== undefined}
      load={() => getSchoolFeeCategoryForEdit(params).then(setFirst)}
      failedText={messages.unableToGetFeeCategoryDetail}
    >
      {first ? (
        <FeeCategoryForm
          {...params}
          first={first}
          send={category => saveSchoolFeeCategory({ ...category, ...params })}
          remove={() => removeSchoolFeeCategory(params)}
        />
      ) : null}
    </Await>
  );
}
