import { StyleSheet, View } from 'react-native';
import { Screen } from '@/components/screen/Screen';
import { COLOR, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { LoginBackground } from '@/img/LoginBackground';
import { open } from '@/utils/navigation';
import { RoleButton } from './RoleButton';

export const RegisterRoleChoiceScreen = () => (
  <Screen title={labels.registerAccount} isTransparent color={COLOR.WHITE} canScroll={false}>
    <LoginBackground />
    <View style={styles.roles}>
      <RoleButton
        role="teacher"
        title={labels.asTeacher}
        color={COLOR.WHITE}
        onPress={() => open('teacherRegisterScreen')}
      />
      <RoleButton
        role="student"
        title={labels.asCandidate}
        color={COLOR.WHITE}
        onPress={() => open('candidateRegisterScreen')}
      />
    </View>
  </Screen>
);

const styles = StyleSheet.create({ roles: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space.xl } });
