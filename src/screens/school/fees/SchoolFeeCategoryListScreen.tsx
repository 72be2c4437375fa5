import { useIsFocused } from '@react-navigation/native';
import {
  getOrgFeeCategoryList,
  removeSchoolFeeCategory,
  updateSchoolFeeCategoryAsDefault,
} from '@/actions/school/fees';
import { useTask } from '@/components/form/useTask';
import { PagedList } from '@/components/list/PagedList';
import { HeaderButton } from '@/components/screen/Header';
import { Screen } from '@/components/screen/Screen';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { useAppDispatch, useAppSelector } from '@/store';
import { confirm } from '@/utils/confirm';
import { open, type SceneProps } from '@/utils/navigation';
import { FeeCategoryListItem } from './FeeCategoryListItem';

/** What a school takes for the lessons of its teachers, for its administrator to change. */
export function SchoolFeeCategoryListScreen({ route: { params } }: SceneProps<'schoolFeeCategoryListScreen'>) {
  const { orgId } = params;
  const dispatch = useAppDispatch();
  const held = useAppSelector(state => state.organisation.orgFeeCategoryList);
  const isHeld = held.orgId === orgId;
  const { run, frame } = useTask();
  const create = () => open('schoolFeeCategoryCreateScreen', { orgId });

  return (
    <Screen
      {...frame}
      title={labels.feeCategory}
      canScroll={false}
      right={<HeaderButton icon="add" title={labels.createFeeCategory} onPress={create} />}
    >
      {/* The store holds one school's. Where another's took their place, these load again when they are back in front. */}
      {useIsFocused() || isHeld ? (
        <PagedList
          data={isHeld ? held.list : []}
          load={() => dispatch(getOrgFeeCategoryList({ orgId }))}
          emptyText={messages.noFeeCategoryFoundCreateNew}
          emptyAction={{ title: labels.createFeeCategory, onPress: create }}
          renderItem={({ item }) => {
            const category = { orgId, orgFeeCategoryId: item.id };
            return (
              <FeeCategoryListItem
                key={item.id}
                categoryItem={item}
                onPress={() => open('schoolFeeCategoryEditScreen', category)}
                onDeletePress={() =>
                  confirm(
                    labels.delete,
                    messages.areYouSureYouWantToDeleteThis,
                    () => run(removeSchoolFeeCategory(category)),
                    { isDestructive: true },
                  )
                }
                onDefaultPress={() =>
                  confirm(labels.setDefault, messages.setThisCategoryAsDefault, () =>
                    run(updateSchoolFeeCategoryAsDefault(category)),
                  )
                }
              />
            );
          }}
        />
      ) : null}
    </Screen>
  );
}
