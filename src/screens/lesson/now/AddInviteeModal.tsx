import { StyleSheet } from 'react-native';
import { getUsers, updateImmediateMeetState } from '@/actions/lesson/now';
import { orNull } from '@/actions/request';
import { Button } from '@/components/basics/Button';
import { Text } from '@/components/basics/Text';
import { HeaderButton } from '@/components/screen/Header';
import { Await } from '@/components/screen/Await';
import { useRenewal } from '@/components/screen/useRenewal';
import { space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { fillIn } from '@/i18n/table';
import { StudentChooser } from '@/screens/lesson/StudentChooser';
import { useAppDispatch, useAppSelector } from '@/store';
import { open } from '@/utils/navigation';
import { inOrderOfLastNames } from '@/utils/people/studentSections';
import { inLine } from '@/utils/punctuation';

/** Chooses the students who are invited to a meet that begins at once. */
export function AddInviteeModal() {
  const dispatch = useAppDispatch();
  const { users, invitees, maxInvitees, isFree } = useAppSelector(state => state.meet.immediateMeet);
  const load = () => dispatch(getUsers());
  const renew = () => void load().catch(orNull);
  useRenewal(() => users && renew());
  const choose = (value: typeof invitees) => dispatch(updateImmediateMeetState({ prop: 'invitees', value }));
  const add = () => open('searchStudentScreen', { popToScene: 'addInviteeModal', shouldPromptAddRelation: true });
  return (
    <Await title={labels.selectInvitees} isThere={users !== null} load={load}>
      <StudentChooser
        title={labels.selectInvitees}
        contacts={users}
        toSections={inOrderOfLastNames}
        value={invitees}
        onChange={choose}
        isFree={isFree}
        maxSelected={maxInvitees}
        hasTop={false}
        right={<HeaderButton title={labels.unselectAll} onPress={() => choose([])} isDisabled={!invitees.length} />}
        end={
          <Text kind="note" style={styles.count}>
            {inLine(users?.length ?? 0, users?.length === 1 ? labels.student : labels.students)}
          </Text>
        }
        bar={
          <>
            <Text kind="strong" accessibilityLiveRegion="polite" style={styles.chosen}>
              {fillIn(labels.nSelected, invitees.length)}
            </Text>
            <Button kind="outline" icon="person-add" title={inLine(labels.new, labels.student)} onPress={add} />
          </>
        }
        retry={renew}
      />
    </Await>
  );
}

const styles = StyleSheet.create({
  count: { padding: space.m, textAlign: 'center' },
  chosen: { flex: 1, alignSelf: 'center' },
});
