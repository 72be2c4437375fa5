import { StyleSheet, View } from 'react-native';
import type { ManagedSchool } from '@/api/organisation';
import { Icon, type IconName } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { ListRow } from '@/components/list/ListRow';
import { Avatar } from '@/components/people/Avatar';
import { COLOR, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { open } from '@/utils/navigation';

/** A school of the teacher, with how many people belong to it and how many would like to. */
export const ManagedSchoolItem = ({ school }: { school: ManagedSchool }) => (
  <ListRow
    picture={<Avatar of="school" uri={school.avatar_url} />}
    title={school.name}
    notes={[
      <View key="counts" style={styles.counts}>
        <Count icon="co-present" label={labels.teachers} value={school.active_teach_profiles_count} />
        <Count icon="people" label={labels.students} value={school.active_learn_profiles_count} />
        <Count icon="group-add" label={labels.requests} value={school.pending_memberships_count} />
      </View>,
    ]}
    onPress={() => open('schoolAdminProfileScreen', { orgId: school.id })}
  />
);

const Count = ({ icon, label, value }: { icon: IconName; label: string; value: number }) => (
  <View style={styles.count}>
    <View style={styles.figure}>
      <Icon name={icon} size={20} color={COLOR.QUIET_TEXT} />
      <Text>{value}</Text>
    </View>
    <Text kind="caption">{label}</Text>
  </View>
);

const styles = StyleSheet.create({
  counts: { flexDirection: 'row', marginTop: space.xs },
  count: { flex: 1 },
  figure: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
});
