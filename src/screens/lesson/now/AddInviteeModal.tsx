import { updateImmediateMeetState } from '@/actions/lesson/immediate';
import { StudentChooser } from '@/screens/lesson/StudentChooser';
import { labels } from '@/i18n/labels';
import { useAppDispatch, useAppSelector } from '@/store';
import { StudentsToChoose } from './StudentsToChoose';

/** Chooses the students who are invited to a meet that begins at once. */
export function AddInviteeModal() {
  const dispatch = useAppDispatch();
  const { invitees, maxInvitees, isFree } = useAppSelector(state => state.meet.immediateMeet);
  return (
    <StudentsToChoose title={labels.selectInvitees} popToScene="addInviteeModal">
      {page => (
        <StudentChooser
          {...page}
          title={labels.selectInvitees}
          nobody={labels.anyoneCanJoin}
          value={invitees}
          onChange={value => dispatch(updateImmediateMeetState({ prop: 'invitees', value }))}
          isFree={isFree}
          maxSelected={maxInvitees}
        />
      )}
    </StudentsToChoose>
  );
}
