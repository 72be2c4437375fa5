import { useEffect, useState, type Ref } from 'react';
import { createNewPrivateLessonSlot, getPrivateLessonOptions } from '@/actions/lesson/privateLessons';
import type { LessonOptions } from '@/api/lesson';
import { Button } from '@/components/basics/Button';
import { TextDisplayWithLabel } from '@/components/basics/TextDisplayWithLabel';
import { DateTimePickerWithLabel } from '@/components/form/DateTimePickerWithLabel';
import { ClashPanel } from '@/components/lesson/ClashPanel';
import { DurationField } from '@/components/lesson/DurationField';
import { FeeFields } from '@/components/lesson/FeeFields';
import { useClash } from '@/components/lesson/useClash';
import { useLessonForm } from '@/components/lesson/useLessonForm';
import { Await } from '@/components/screen/Await';
import { AwaitWallet } from '@/components/wallet/AwaitWallet';
import { Modal } from '@/components/window/Modal';
import { WindowForm } from '@/components/window/WindowForm';
import type { Opening } from '@/components/window/useOpening';
import { space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { useAppSelector } from '@/store';
import { confirm } from '@/utils/confirm';
import { earliestOn, endOf, type Plan } from '@/utils/lesson/lessonPlan';
import { termsOfLesson, type LessonOffer, type LessonTerms } from '@/utils/lesson/lessonTerms';
import { formatDateTime } from '@/utils/time/dates';
import { getNextQuarterHour } from '@/utils/time/slotTimes';
import { useNow } from '@/utils/useNow';

type PrivateLessonCreateModalProps = {
  ref: Ref<Opening>;
  roomId: string;
  /** The lesson is there, and the student has still to hear of it. */
  onCreated: (lessonId: number) => void;
};

/** A teacher offers a lesson to the student of a chat. What was filled in is there again until it has been sent. */
export function PrivateLessonCreateModal({ ref, roomId, onCreated }: PrivateLessonCreateModalProps) {
  const [options, setOptions] = useState<LessonOptions>();
  const [draft, setDraft] = useState<LessonOffer>();
  return (
    <Modal
      ref={ref}
      title={labels.createPrivateLesson}
      canScroll={false}
      // The form has its own margins, what stands there until it has loaded hasn't.
      style={options ? undefined : { paddingHorizontal: space.l }}
    >
      {close => (
        <AwaitWallet>
          <Await
            isThere={options !== undefined}
            mayBeOld
            load={() => getPrivateLessonOptions({ roomId }).then(setOptions)}
          >
            {options ? (
              <PrivateLessonForm
                options={options}
                draft={draft}
                keep={setDraft}
                roomId={roomId}
                onCreated={lessonId => {
                  setDraft(undefined);
                  onCreated(lessonId);
                }}
                close={close}
              />
            ) : null}
          </Await>
        </AwaitWallet>
      )}
    </Modal>
  );
}

type PrivateLessonFormProps = Pick<PrivateLessonCreateModalProps, 'roomId' | 'onCreated'> & {
  options: LessonOptions;
  draft?: LessonOffer;
  keep: (draft: LessonOffer) => void;
  close: () => void;
};

function PrivateLessonForm({ options, draft, keep, roomId, onCreated, close }: PrivateLessonFormProps) {
  const terms = termsOfLesson(
    options,
    useAppSelector(state => state.fund.fundSummary.currencyCode),
  );
  const now = useNow();
  const [proposed] = useState(() => getNextQuarterHour(now)!);
  const earliest = proposed > now ? proposed : earliestOn(now, now);
  const [first] = useState(() => firstOffer(terms, earliest, draft));
  const form = useLessonForm({
    terms,
    first,
    send: ({ plan, fee, minutes }) => {
      close();
      return createNewPrivateLessonSlot({
        plan,
        fee,
        perMinutes: terms.perMinutes ?? minutes,
        currencyCode: terms.currencyCode,
        fixedTeacherPrice: options.fixedTeacherPrice,
        roomId,
        studentId: options.forUser?.id,
        onCreated,
      });
    },
    onDone: close,
  });
  const { plan } = form.offer;
  const end = endOf(plan);
  const clash = useClash({ of: 'lesson', start: plan.start, end });
  useEffect(() => keep(form.offer), [keep, form.offer]);

  const submit = () => {
    if (clash.clash)
      confirm(labels.createPrivateLesson, messages.overlapBookingExistCreateLessonConfirmation, form.submit);
    else form.submit();
  };

  return (
    <WindowForm
      buttons={
        <>
          <Button title={labels.createLesson} onPress={submit} />
          <Button kind="plain" title={labels.cancel} onPress={close} canRepeat />
        </>
      }
    >
      <FeeFields {...form} />
      <DateTimePickerWithLabel
        label={labels.slotStart}
        value={plan.start}
        minimum={earliest}
        minuteInterval={5}
        onChange={start => form.change({ plan: { ...plan, start, isProposed: false } })}
        error={form.faults.start}
      />
      <DurationField {...form} />
      <TextDisplayWithLabel label={labels.slotEnd} value={formatDateTime(end)} />
      <ClashPanel {...clash} close={close} />
    </WindowForm>
  );
}

/** What was filled in before, or half an hour where the terms allow it. */
function firstOffer(terms: LessonTerms, earliest: Date, draft?: LessonOffer): LessonOffer {
  const { durations, hasFixedMinutes, defaultMinutes } = terms;
  const minutes = !hasFixedMinutes && durations.includes(30) ? 30 : defaultMinutes;
  const plan: Plan = { start: earliest, minutes, repeat: 0, until: null, isProposed: true };
  if (!draft) return { plan, fee: terms.defaultFee, minutes };
  return draft.plan.start < earliest ? { ...draft, plan: { ...draft.plan, start: earliest, isProposed: true } } : draft;
}
