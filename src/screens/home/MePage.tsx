import { StyleSheet, View } from 'react-native';
import { Avatar } from '@/components/people/Avatar';
import { BasicAccountOverlay } from '@/components/account/BasicAccountOverlay';
import { Button } from '@/components/basics/Button';
import { EditButton } from '@/components/basics/EditButton';
import { Text } from '@/components/basics/Text';
import { space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { useAppSelector } from '@/store';
import { isIncompleteProfileAccount, isVMXTeacher } from '@/store/selectors';
import { formatName } from '@/utils/people/names';
import { open } from '@/utils/navigation';

/** The signed-in person, with the way to their own profile. */
export function MePage() {
  const { firstName, lastName, avatarUrl } = useAppSelector(state => state.user.user);
  const isTeacher = useAppSelector(isVMXTeacher);
  const isIncomplete = useAppSelector(isIncompleteProfileAccount);
  if (isIncomplete) return <BasicAccountOverlay />;

  return (
    <View style={styles.page}>
      <Avatar uri={avatarUrl} name={formatName(firstName, lastName)} size="profile" />
      <Text kind="title" role="heading" aria-level={1} style={styles.name}>
        {formatName(firstName, lastName)}
      </Text>
      <EditButton onPress={() => open(isTeacher ? 'teacherProfileScreen' : 'candidateProfileScreen')} />
      {isTeacher ? (
        <Button
          kind="outline"
          icon="group"
          title={labels.studentList}
          onPress={() => open('teacherStudentListScreen')}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space.m, padding: space.l },
  name: { textAlign: 'center' },
});
