import { StyleSheet, View } from 'react-native';
import type { Task } from '@/actions/results';
import type { EditedFeeCategory } from '@/api/organisation';
import { Button } from '@/components/basics/Button';
import { EditButton } from '@/components/basics/EditButton';
import { Text } from '@/components/basics/Text';
import { TextDisplayWithLabel } from '@/components/basics/TextDisplayWithLabel';
import { CheckBoxWithText } from '@/components/form/CheckBoxWithText';
import { LabelledInput } from '@/components/form/LabelledInput';
import { PriceTextInput } from '@/components/form/PriceTextInput';
import { RadioGroupWithLabel } from '@/components/form/RadioGroupWithLabel';
import { SectionHeader } from '@/components/list/SectionHeader';
import { Screen } from '@/components/screen/Screen';
import { COLOR, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import { confirm } from '@/utils/confirm';
import { formatPrice, getCurrencySignByCurrencyCode } from '@/utils/money/money';
import { open } from '@/utils/navigation';
import { alert } from '@/utils/platform/alert';
import { formatCommission } from '@/utils/school/feeCategory';
import { bracketed } from '@/utils/punctuation';
import { TeacherTile } from './TeacherTile';
import { useFeeCategory } from './useFeeCategory';

type FeeCategoryFormProps = {
  orgId: number;
  first: EditedFeeCategory;
  send: (category: EditedFeeCategory) => Task;
  /** Missing for a new category. */
  remove?: () => Task;
};

/** What a school takes for lessons, what it leaves to the teacher, and to whom this applies. */
export function FeeCategoryForm({ orgId, first, send, remove }: FeeCategoryFormProps) {
  const form = useFeeCategory(first);
  const { category, faults, limits } = form;
  const { price, teacherPrice, profitPercentage, currencyCode, isDefault, canTeacherChangePrice } = category;
  const teachers = category.teach_profiles;
  const sign = getCurrencySignByCurrencyCode(currencyCode);
  const minutes = fillIn(labels.nMinutes, category.duration);
  const unit = `${currencyCode} / ${minutes}`;
  const kept = (Number(price) - Number(teacherPrice)).toFixed(2);

  const chooseTeachers = () =>
    open('schoolTeacherPickerListScreen', {
      orgId,
      centerLabel: labels.addOrRemoveTeachers,
      selectedTeacherList: teachers,
      onSelect: ({ teacherItems }) => form.setTeachers(teacherItems),
    });
  const submit = () => {
    const checked = form.check();
    if (!checked) return;
    const finish = () => void form.run(send(checked));
    if (isDefault || teachers.length) return finish();
    alert(remove ? labels.feeCategory : labels.createFeeCategory, messages.noTeacherAddedFeeCategoryWarning, [
      { text: labels.later, onPress: finish },
      { text: labels.ok, onPress: chooseTeachers },
    ]);
  };

  return (
    <Screen
      {...form.frame}
      title={remove ? labels.editFeeCategory : labels.newFeeCategory}
      hasChanges={remove && form.hasChanges}
      action={<Button title={remove ? labels.save : labels.createFeeCategory} onPress={submit} canRepeat />}
    >
      <PriceTextInput
        label={labels.schoolsLessonFee}
        currencySign={sign}
        currencyCode={unit}
        value={price}
        onChange={form.setPrice}
        error={faults.price}
        {...limits.price}
      />
      <PriceTextInput
        label={labels.teachersLessonFee}
        currencySign={sign}
        currencyCode={unit}
        value={teacherPrice}
        onChange={form.setTeacherPrice}
        error={faults.teacherPrice}
        {...limits.teacherPrice}
      />
      <TextDisplayWithLabel
        label={labels.schoolCommission}
        value={bracketed(formatCommission(profitPercentage), `${formatPrice(currencyCode, kept)} / ${minutes}`)}
      />
      <LabelledInput
        label={labels.labelOrRemarks}
        value={category.label}
        onChange={label => form.set({ label })}
        maxLength={30}
      />
      <View>
        <SectionHeader title={labels.otherSettings} />
        <RadioGroupWithLabel
          isStacked
          options={[
            { key: false, label: labels.teachersNotAllowedToEditPrice },
            { key: true, label: labels.teachersAllowedToEditPrice },
          ]}
          value={canTeacherChangePrice}
          onChange={canTeacherChangePrice => form.set({ canTeacherChangePrice })}
        />
        <CheckBoxWithText
          label={labels.setThisAsDefault}
          value={isDefault}
          onChange={isDefault => form.set({ isDefault })}
        />
      </View>
      <SectionHeader
        title={labels.selectedTeachers}
        right={isDefault || !teachers.length ? null : <EditButton onPress={chooseTeachers} />}
      />
      {isDefault ? (
        <Text kind="note">{messages.isDefaultFeeCategorySelectedTeacherInfo}</Text>
      ) : teachers.length ? (
        <View style={styles.teachers}>
          {teachers.map(teacher => (
            <TeacherTile key={teacher.id} teacher={teacher} />
          ))}
        </View>
      ) : (
        <Button
          kind="outline"
          icon="person-add"
          title={messages.emptySelectedTeacherOrgFeeCategoryInfo}
          onPress={chooseTeachers}
        />
      )}
      {remove ? (
        <Button
          kind="outline"
          title={labels.delete}
          color={COLOR.ERROR_TEXT}
          onPress={() =>
            confirm(labels.delete, messages.areYouSureYouWantToDeleteThis, () => form.run(remove()), {
              isDestructive: true,
            })
          }
          canRepeat
        />
      ) : null}
    </Screen>
  );
}

const styles = StyleSheet.create({ teachers: { flexDirection: 'row', flexWrap: 'wrap', gap: space.m } });
