import { StyleSheet } from 'react-native';
import { setUserState } from '@/actions/account/user';
import { result } from '@/actions/results';
import { useTask } from '@/components/form/useTask';
import { Screen } from '@/components/screen/Screen';
import { space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { useAppDispatch } from '@/store';
import { open, type SceneProps } from '@/utils/navigation';
import { RoleButton } from './RoleButton';

/** A basic account becomes a student's or a teacher's. `message` says what that is needed for. */
export function AccountUpgradeChooseRoleScreen({
  route: {
    params: { message = '', goOn },
  },
}: SceneProps<'accountUpgradeChooseRoleScreen'>) {
  const dispatch = useAppDispatch();
  const { frame } = useTask(() => {}, message ? result('error', labels.updateProfile, message) : null);

  const choose = (role: 'Student' | 'Teacher') => {
    dispatch(setUserState({ prop: 'upgradeAccountRole', value: role }));
    open(role === 'Student' ? 'candidateProfileScreen' : 'teacherProfileScreen', { goOn });
  };

  return (
    <Screen {...frame} title={labels.upgradeAccount} style={styles.roles}>
      <RoleButton role="student" title={labels.asStudent} onPress={() => choose('Student')} />
      <RoleButton role="teacher" title={labels.asTeacher} onPress={() => choose('Teacher')} />
    </Screen>
  );
}

const styles = StyleSheet.create({ roles: { alignItems: 'center', justifyContent: 'center', gap: space.xl } });
