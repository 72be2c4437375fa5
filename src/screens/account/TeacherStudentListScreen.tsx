import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { getStudentListForTeacher, resetStudentList } from '@/actions/people/students';
import type { Student } from '@/api/user';
import { Avatar } from '@/components/people/Avatar';
import { PagedList } from '@/components/list/PagedList';
import { Screen } from '@/components/screen/Screen';
import { SolidItemContainer } from '@/components/list/SolidItemContainer';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { useAppDispatch, useAppSelector } from '@/store';
import { formatName } from '@/utils/people/names';
import { canOpen, open } from '@/utils/navigation';

export function TeacherStudentListScreen() {
  const dispatch = useAppDispatch();
  const students = useAppSelector(state => state.user.studentList);
  useEffect(
    () => () => {
      dispatch(resetStudentList());
    },
    [dispatch],
  );

  return (
    <Screen title={labels.studentList} canScroll={false}>
      <PagedList
        data={students}
        keyExtractor={({ id }) => String(id)}
        load={() => dispatch(getStudentListForTeacher())}
        emptyText={messages.noStudentAdded}
        contentContainerStyle={{ padding: space.m }}
        renderItem={({ item }) => <StudentRow student={item} />}
      />
    </Screen>
  );
}

const genders: Record<string, string> = { male: labels.male, female: labels.female };

function StudentRow({ student: { id, firstName, lastName, mobile, gender, avatarUrl } }: { student: Student }) {
  return (
    <View style={styles.row}>
      <Touchable onPress={() => open('studentProfileEditScreen', { studentId: id })}>
        <SolidItemContainer style={styles.card}>
          <Avatar uri={avatarUrl} name={formatName(firstName, lastName)} size={PHOTO} />
          <View style={styles.texts}>
            <Text kind="strong">{formatName(firstName?.toUpperCase(), lastName?.toUpperCase())}</Text>
            <Text kind="note">
              {labels.mobile}: {mobile}
            </Text>
            <Text kind="note">
              {labels.genderShort}: {genders[gender ?? ''] ?? gender}
            </Text>
          </View>
        </SolidItemContainer>
      </Touchable>
      {avatarUrl && canOpen('photoViewerScreen') ? (
        <Touchable
          aria-label={labels.profilePhoto}
          onPress={() => open('photoViewerScreen', { source: { uri: avatarUrl } })}
          style={styles.photo}
        />
      ) : null}
    </View>
  );
}

const PHOTO = 60;

const styles = StyleSheet.create({
  row: { paddingBottom: space.s },
  card: { flexDirection: 'row', alignItems: 'center' },
  texts: { flex: 1 },
  photo: { position: 'absolute', left: space.m, top: 0, bottom: space.s, width: PHOTO },
});
