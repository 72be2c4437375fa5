import { getManagingSchools } from '@/actions/school/managedSchools';
import { PagedList } from '@/components/list/PagedList';
import { Screen } from '@/components/screen/Screen';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { useAppDispatch, useAppSelector } from '@/store';
import { ManagedSchoolItem } from './ManagedSchoolItem';

/** Who runs several schools chooses among them. */
export function ManagingSchoolListScreen() {
  const dispatch = useAppDispatch();
  const schools = useAppSelector(state => state.organisation.managingSchools);
  return (
    <Screen title={labels.manageMySchoolOrg} canScroll={false}>
      <PagedList
        data={schools}
        load={() => dispatch(getManagingSchools())}
        emptyText={messages.youAreNotManagingAnySchoolORg}
        emptyIcon="school"
        renderItem={({ item }) => <ManagedSchoolItem school={item} />}
      />
    </Screen>
  );
}
