import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useIsFocused } from '@react-navigation/native';
import { editSchool, keepSchoolForm, saveSchoolOrgProfile } from '@/actions/school/founding';
import { Button } from '@/components/basics/Button';
import { Await } from '@/components/screen/Await';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { useAppDispatch, useAppSelector } from '@/store';
import type { SceneProps } from '@/utils/navigation';
import { alert } from '@/utils/platform/alert';
import { SchoolForm } from './SchoolForm';
import { labelled } from '@/utils/punctuation';

const explain = () => alert(labels.commissionPercentage, messages.newOrgCommissionInfo);

export function EditSchoolProfileScreen({
  route: {
    params: { schoolProfile: school },
  },
}: SceneProps<'editSchoolProfileScreen'>) {
  const dispatch = useAppDispatch();
  const form = useAppSelector(state => state.organisation.newOrganisation);
  const [hasBegun, setBegun] = useState(false);
  const begin = async () => {
    dispatch(editSchool(school));
    setBegun(true);
  };

  // The store holds one form. Where that of another school was opened from here, what was typed comes back afterwards.
  const typed = useRef(form);
  const isInFront = useIsFocused();
  const isHeld = form.id === school.id;
  useEffect(() => {
    if (isInFront && isHeld) typed.current = form;
  }, [isInFront, isHeld, form]);
  const goOn = useEffectEvent(() => dispatch(keepSchoolForm(typed.current)));
  useEffect(() => {
    if (hasBegun && isInFront && !isHeld) goOn();
  }, [hasBegun, isInFront, isHeld]);

  return (
    <Await title={labels.editSchool} isThere={hasBegun} load={begin}>
      <SchoolForm
        title={labels.editSchool}
        actionTitle={labels.updateSchoolProfile}
        send={saveSchoolOrgProfile}
        maxDescription={4000}
      >
        {school.orgFeeCategoryCount > 1 ? null : (
          <Button
            kind="plain"
            icon="info-outline"
            title={labelled(labels.defaultSchoolCommissionRate, `${school.profitPercentage}%`)}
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
