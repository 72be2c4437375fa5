import { StyleSheet, View } from 'react-native';
import type { FeeCategory } from '@/api/organisation';
import { Badge } from '@/components/basics/Badge';
import { Icon } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { ListRow } from '@/components/list/ListRow';
import { SwipeRow } from '@/components/list/SwipeRow';
import { AvatarGroup } from '@/components/people/AvatarGroup';
import { COLOR, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { fillIn } from '@/i18n/table';
import { formatFee } from '@/utils/money/money';
import { formatName } from '@/utils/people/names';
import { formatCommission } from '@/utils/school/feeCategory';
import { labelled } from '@/utils/punctuation';

type FeeCategoryListItemProps = {
  categoryItem: FeeCategory;
  onPress: () => void;
  onDeletePress: () => void;
  onDefaultPress: () => void;
};

/** A fee category in a list; pushed aside it can be deleted or become the default. */
export function FeeCategoryListItem({
  categoryItem,
  onPress,
  onDeletePress,
  onDefaultPress,
}: FeeCategoryListItemProps) {
  const { label, lesson_price, lesson_price_currency_code, duration, profit_percentage, is_default } = categoryItem;
  const fee = formatFee(lesson_price_currency_code, lesson_price);
  const price = [fee, fillIn(labels.nMinutes, duration)].filter(Boolean).join(' / ');
  const commission = labelled(labels.schoolCommission, formatCommission(profit_percentage));
  return (
    <SwipeRow
      label={[price, commission, label, is_default && labels.default].filter(Boolean).join(', ')}
      onPress={onPress}
      actions={[
        ...(is_default
          ? []
          : [{ icon: 'star' as const, title: labels.setDefault, color: COLOR.COBALT_BLUE, onPress: onDefaultPress }]),
        { icon: 'delete', title: labels.delete, color: COLOR.ERROR_TEXT, onPress: onDeletePress },
      ]}
    >
      <ListRow
        title={price}
        value={is_default ? <Badge icon="star" text={labels.default} color={COLOR.COBALT_BLUE} /> : null}
        notes={[
          commission,
          <Teachers key="teachers" {...categoryItem} />,
          label ? (
            <View key="label" style={styles.line}>
              <Icon name="label" size={18} color={COLOR.QUIET_TEXT} />
              <Text kind="small">{label}</Text>
            </View>
          ) : null,
        ]}
        leadsOn
        style={is_default && styles.default}
      />
    </SwipeRow>
  );
}

const MAX_SHOWN = 4;

function Teachers({ is_default, teach_profiles: teachers }: FeeCategory) {
  if (is_default) return <Text kind="note">{labels.allTeachersWithoutCategory}</Text>;
  if (!teachers.length) return <Text kind="note">{labels.noTeachersAssigned}</Text>;
  const more = teachers.length - MAX_SHOWN;
  return (
    <View style={styles.line}>
      <AvatarGroup
        size="s"
        people={teachers
          .slice(0, MAX_SHOWN)
          .map(({ firstName, lastName, avatarUrl }) => ({ name: formatName(firstName, lastName), uri: avatarUrl }))}
      />
      {more > 0 ? <Text kind="note">{fillIn(labels.andNMoreTeachers, more)}</Text> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  default: { backgroundColor: COLOR.FAINT_WARNING },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.s },
});
