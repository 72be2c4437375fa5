import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import { payFor } from '@/actions/lesson/payment';
import { findRequestedSlot } from '@/actions/lesson/slots';
import { getOtherUserProfile } from '@/actions/people/otherProfile';
import type { ChosenSlot } from '@/api/lesson';
import type { OtherProfile } from '@/api/profile';
import { Button } from '@/components/basics/Button';
import { Text } from '@/components/basics/Text';
import { LabelledField } from '@/components/form/LabelledField';
import { LabelledInput } from '@/components/form/LabelledInput';
import { LessonTimes } from '@/components/lesson/LessonTimes';
import { ListRow } from '@/components/list/ListRow';
import { Await } from '@/components/screen/Await';
import { HeaderButton } from '@/components/screen/Header';
import { Screen } from '@/components/screen/Screen';
import { PriceRow } from '@/components/wallet/PriceRow';
import { space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { useAppDispatch } from '@/store';
import { totalOf } from '@/utils/money/fees';
import { getCurrencySignByCurrencyCode } from '@/utils/money/money';
import { open, type SceneProps } from '@/utils/navigation';
import { formatName } from '@/utils/people/names';
import { ApprovalRow } from './ApprovalRow';

type Params = SceneProps<'bookLessonScreen'>['route']['params'];

/** Several lessons of one teacher, paid together. */
export function BookLessonScreen({ route: { params } }: SceneProps<'bookLessonScreen'>) {
  const { fullProfile, teachProfileId: teachId } = params;
  const [teacher, setTeacher] = useState(fullProfile);
  return (
    <Await
      title={labels.bookLesson}
      isThere={teacher !== undefined}
      load={async () => setTeacher(await getOtherUserProfile({ teachId }))}
    >
      {teacher ? <Lessons {...params} teacher={teacher} /> : null}
    </Await>
  );
}

function Lessons({ teacher, referralOrgId, lessonRequest, selectedSlots = [] }: Params & { teacher: OtherProfile }) {
  const dispatch = useAppDispatch();
  const [chosen, setChosen] = useState<ChosenSlot[]>(selectedSlots);
  const [lessonGoals, setLessonGoals] = useState('');

  const pick = () =>
    open('calendarSlotPickerScreen', {
      headerText: labels.selectLessonSlots,
      uid: teacher.user.id,
      fullProfile: teacher,
      referralOrgId,
      selectedSlots: chosen,
      onSlotSelect: setChosen,
    });
  const begin = useEffectEvent(() => {
    if (chosen.length) return;
    if (!lessonRequest) return pick();
    void dispatch(findRequestedSlot(teacher.user.id, lessonRequest)).then(found =>
      found ? setChosen([found]) : pick(),
    );
  });
  useEffect(() => begin(), []);

  const proceed = () =>
    dispatch(
      payFor(
        { selectedSlots: chosen, lessonGoals },
        {
          referralOrgId,
          teacherName: formatName(teacher.user.firstName, teacher.user.lastName),
          hostUserId: teacher.user.id,
          keep: setChosen,
        },
      ),
    );
  const currencyCode = chosen.at(0)?.price.currencyCode;

  return (
    <Screen
      title={labels.bookLesson}
      hasChanges={chosen.length > 0}
      action={
        currencyCode ? (
          <>
            <Text kind="strong">{labels.feeSummary}</Text>
            <PriceRow label={labels.currency} value={currencyCode} />
            <PriceRow
              isTotal
              label={labels.total}
              value={`${getCurrencySignByCurrencyCode(currencyCode)}${totalOf(chosen).toFixed(2)}`}
            />
            <Text kind="note">{messages.youWillPayWithYourStudyWallet}</Text>
            <Button title={labels.proceed} onPress={proceed} />
          </>
        ) : null
      }
    >
      <LabelledField label={labels.selectLessonSlots} isRequired>
        {chosen.map(time => (
          <ListRow
            key={time.startDateTime.getTime()}
            title={<LessonTimes start_date_time={time.startDateTime} end_date_time={time.endDateTime} />}
            controls={
              <HeaderButton
                icon="close"
                title={labels.remove}
                onPress={() => setChosen(chosen.filter(other => other !== time))}
                canRepeat
              />
            }
            style={styles.lesson}
          />
        ))}
        <Button kind="outline" icon="add" title={labels.add} onPress={pick} />
      </LabelledField>
      <LabelledInput
        label={labels.lessonGoals}
        hint={messages.letYourTeacherKnowYourLessonGoals}
        value={lessonGoals}
        onChange={setLessonGoals}
        isMultiline
        maxLength={500}
        hasCounter
      />
      <ApprovalRow />
    </Screen>
  );
}

// Its texts begin below the heading.
const styles = StyleSheet.create({ lesson: { marginHorizontal: -space.m } });
