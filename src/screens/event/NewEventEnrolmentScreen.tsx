import { StyleSheet, View } from 'react-native';
import {
  checkAffiliateCodeValidity,
  getChosenCategory,
  getEventEnrolmentDetails,
  payAndEnrolEvent,
  resetNewEventEnrolmentState,
  updateNewEventEnrolmentState,
} from '@/actions/event/enrolment';
import { Button } from '@/components/basics/Button';
import { TextDisplayWithLabel } from '@/components/basics/TextDisplayWithLabel';
import { PickerWithLabel } from '@/components/form/PickerWithLabel';
import { useTask } from '@/components/form/useTask';
import { SolidItemContainer } from '@/components/list/SolidItemContainer';
import { CandidatePicker } from '@/components/people/CandidatePicker';
import { Await } from '@/components/screen/Await';
import { Screen } from '@/components/screen/Screen';
import { useOwnRecord } from '@/components/screen/useOwnRecord';
import { space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import { useAppDispatch, useAppSelector } from '@/store';
import { isVMXTeacher } from '@/store/selectors';
import { formatPrice } from '@/utils/money/money';
import { back, open, replace, type SceneProps } from '@/utils/navigation';
import { getAgeGroupString } from '@/utils/time/ages';
import { formatShortDateNaturalSpace } from '@/utils/time/dates';

/** Enrols a student in one category of an event. */
export function NewEventEnrolmentScreen({
  route: {
    params: { eventId },
  },
}: SceneProps<'newEventEnrolmentScreen'>) {
  const dispatch = useAppDispatch();
  const isThere = useAppSelector(state => state.event.newEventEnrolment.eventId === eventId);
  useOwnRecord(resetNewEventEnrolmentState);
  return (
    <Await title={labels.newEventEnrolment} isThere={isThere} load={() => dispatch(getEventEnrolmentDetails(eventId))}>
      <EnrolmentForm />
    </Await>
  );
}

function EnrolmentForm() {
  const dispatch = useAppDispatch();
  const isTeacher = useAppSelector(isVMXTeacher);
  const category = useAppSelector(getChosenCategory);
  const { eventName, eventDate, eventLocation, qrEnabled, subEvents, studentList, studentId, ...enrolment } =
    useAppSelector(state => state.event.newEventEnrolment);
  const { subEventId, affiliateCode, eventEnrolmentId } = enrolment;
  const change = (part: Parameters<typeof updateNewEventEnrolmentState>[0]) =>
    dispatch(updateNewEventEnrolmentState(part));

  const { run, frame } = useTask(() => {
    // The list takes the place of the event's page.
    back();
    replace('eventEnrolmentListScreen');
    // Nobody knows the enrolment whose answer was lost; the list shows whether there is one.
    if (eventEnrolmentId) open('editEventEnrolmentScreen', { eventEnrolmentId });
  });
  const enrol = () => void run(payAndEnrolEvent());

  const isChosen = category && (studentId !== '' || !isTeacher);
  const hasFee = Number(category?.price) > 0;
  const proceedLabel = hasFee ? labels.proceedToPayment : labels.proceed;
  const codes = { infoText: messages.eventAffiliateCodeInfo, validateMethod: checkAffiliateCodeValidity };
  const keepCode = (code: string) => change({ prop: 'affiliateCode', value: code });
  const addCode = () => open('addAffiliateCodeScreen', { ...codes, onAffiliateCodeApplied: keepCode });
  const askForCode = () =>
    open('addAffiliateCodeScreen', {
      ...codes,
      onAffiliateCodeApplied: code => {
        keepCode(code);
        enrol();
      },
      popAfterSuccess: true,
      showCancelButton: true,
      cancelButtonText: proceedLabel,
      onCancel: enrol,
    });
  const proceed = qrEnabled && !affiliateCode ? askForCode : enrol;

  return (
    <Screen
      {...frame}
      title={labels.newEventEnrolment}
      action={<Button title={proceedLabel} isDisabled={!isChosen} onPress={proceed} />}
    >
      <TextDisplayWithLabel label={labels.event} value={eventName} />
      <TextDisplayWithLabel label={labels.eventDate} value={formatShortDateNaturalSpace(eventDate)} />
      <TextDisplayWithLabel label={labels.eventLocation} value={eventLocation} />
      {isTeacher ? (
        <CandidatePicker
          candidates={studentList}
          value={studentId === '' ? null : studentId}
          onChange={value => change({ prop: 'studentId', value })}
          photoText={messages.uploadPhotoBeforeEnrolEvent}
        />
      ) : null}
      <PickerWithLabel
        label={labels.category}
        isRequired
        options={subEvents}
        value={subEventId === '' ? null : subEventId}
        placeholder={labels.selectCategory}
        onChange={value => change({ prop: 'subEventId', value })}
      />
      {category ? (
        <SolidItemContainer>
          <TextDisplayWithLabel
            label={labels.ageGroup}
            value={getAgeGroupString(category.ageLower, category.ageUpper, category.ageGroupName)}
          />
          <TextDisplayWithLabel label={labels.musicPeriod} value={category.musicGroupName} />
          <TextDisplayWithLabel label={labels.duration} value={fillIn(labels.upToMinutes, category.duration)} />
          <TextDisplayWithLabel
            label={labels.fee2}
            value={hasFee ? formatPrice(category.currencyCode, category.price) : labels.free}
          />
        </SolidItemContainer>
      ) : null}
      {affiliateCode ? (
        <View style={styles.code}>
          <TextDisplayWithLabel label={labels.appliedAffiliateCode} value={affiliateCode} style={styles.fill} />
          <Button kind="plain" title={labels.remove} onPress={() => keepCode('')} />
        </View>
      ) : qrEnabled ? (
        <Button kind="outline" icon="add" title={labels.addAffiliateCode} onPress={addCode} />
      ) : null}
    </Screen>
  );
}

const styles = StyleSheet.create({
  code: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  fill: { flex: 1 },
});
