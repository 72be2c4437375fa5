import { StyleSheet } from 'react-native';
import { editSchool, saveSchoolOrgProfile } from '@/actions/school/founding';
import { Button } from '@/components/basics/Button';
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
          <Button
            kind="plain"
            icon="info-outline"
            title={`${labels.defaultSchoolCommissionRate}: ${school.profitPercentage}%`}
            onPress={explain}
            canRepeat
            style={styles.commission}
          />
        )}
      </SchoolForm>
    </Await>
  );
}

const styles = StyleSheet.create({ commission: { alignSelf: 'flex-start' } });
