import { useState } from 'react';
import { createNewSchoolFeeCategory, getOrgFeeCategoryParams } from '@/actions/school/fees';
import type { EditedFeeCategory } from '@/api/organisation';
import { Await } from '@/components/screen/Await';
import { labels } from '@/i18n/labels';
import type { SceneProps } from '@/utils/navigation';
import { FeeCategoryForm } from './FeeCategoryForm';

/** A school's administrator sets what lessons of some of its teachers cost. */
export function SchoolFeeCategoryCreateScreen({ route: { params } }: SceneProps<'schoolFeeCategoryCreateScreen'>) {
  const [first, setFirst] = useState<EditedFeeCategory>();
  return (
    <Await
      title={labels.newFeeCategory}
      isThere={first !== undefined}
      load={() => getOrgFeeCategoryParams(params).then(setFirst)}
    >
      {first ? (
        <FeeCategoryForm
          {...params}
          first={first}
          send={category => createNewSchoolFeeCategory({ ...category, ...params })}
        />
      ) : null}
    </Await>
  );
}
