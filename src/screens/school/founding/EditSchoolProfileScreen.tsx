import { editSchool, saveSchoolOrgProfile } from '@/actions/school/founding';
import { ListRow } from '@/components/list/ListRow';
import { Await } from '@/components/screen/Await';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { useAppDispatch, useAppSelector } from '@/store';
import type { SceneProps } from '@/utils/navigation';
import { alert } from '@/utils/platform/alert';
import { SchoolForm } from './SchoolForm';

const explain = () => alert(labels.commissionPercentage, messages.newOrgCommissionInfo);

export function EditSchoolProfileScreen({
  route: {
    params: { schoolProfile: school },
  },
}: SceneProps<'editSchoolProfileScreen'>) {
  const dispatch = useAppDispatch();
  const isThere = useAppSelector(state => state.organisation.newOrganisation.id === school.id);
  return (
    <Await title={labels.editSchool} isThere={isThere} load={async () => dispatch(editSchool(school))}>
      <SchoolForm
        title={labels.editSchool}
        actionTitle={labels.updateSchoolProfile}
        send={saveSchoolOrgProfile}
        photo={school.avatarUrl}
        maxDescription={4000}
      >
        {school.orgFeeCategoryCount > 1 ? null : (
          <ListRow
            title={`${labels.defaultSchoolCommissionRate}: ${school.profitPercentage}%`}
            picture="info-outline"
            onPress={explain}
            leadsOn={false}
          />
        )}
      </SchoolForm>
    </Await>
  );
}
