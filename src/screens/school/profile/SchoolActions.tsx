import { StyleSheet } from 'react-native';
import { joinSchool, leaveSchool, unjoinSchool } from '@/actions/school/membership';
import type { SchoolProfile } from '@/api/organisation';
import { Button } from '@/components/basics/Button';
import { ProfileBar } from '@/components/people/ProfileBar';
import { COLOR } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { useAppDispatch, useAppSelector } from '@/store';
import { isVMXTeacher } from '@/store/selectors';
import { open } from '@/utils/navigation';

const MEMBER = 1;
const WAITING = 2;
const ADMINISTRATOR = 2;

/**
 * Where the user stands with a school, and what can be done about it. Students book lessons at their school. By their
 * keys the buttons are others: what was just pressed takes no second press for a moment.
 */
export function SchoolActions({ school }: { school: SchoolProfile }) {
  const dispatch = useAppDispatch();
  const isTeacher = useAppSelector(isVMXTeacher);
  // Nothing can be done about what the server doesn't tell.
  if (!school.organisation_memberships) return null;
  const membership = school.organisation_memberships.at(0);
  const status = membership?.membership_status_id;

  if (!membership)
    return (
      <ProfileBar>
        <Button
          key="join"
          icon="person-add"
          title={labels.join}
          onPress={() => dispatch(joinSchool(school))}
          style={styles.main}
        />
      </ProfileBar>
    );
  if (status === WAITING)
    return (
      <ProfileBar>
        <Button
          key="waiting"
          kind="outline"
          icon="person-add"
          title={labels.requestSent}
          color={COLOR.LUMARIS_RED}
          onPress={() => dispatch(unjoinSchool(school))}
          style={styles.main}
        />
      </ProfileBar>
    );
  if (status !== MEMBER) return null;
  const isAdministrator = membership.org_membership_type_id === ADMINISTRATOR;
  const book = isTeacher
    ? undefined
    : () =>
        open('schoolTeacherListScreen', {
          organisationId: school.id,
          headerText: labels.selectTeacher,
          joinedSchool: true,
        });
  return (
    <ProfileBar>
      <Button
        key="member"
        kind="outline"
        icon="check"
        title={isAdministrator ? labels.admin : labels.joined}
        color={COLOR.LUMARIS_RED}
        onPress={isAdministrator ? undefined : () => dispatch(leaveSchool(school))}
        style={book ? undefined : styles.main}
      />
      {book ? <Button title={labels.bookLesson} onPress={book} style={styles.main} /> : null}
    </ProfileBar>
  );
}

const styles = StyleSheet.create({ main: { flex: 1 } });
