import { getCertPurchaseDetailsForExam, proceedToPurchaseCertificate } from '@/actions/exam/results';
import { Button } from '@/components/basics/Button';
import { TextDisplayWithLabel } from '@/components/basics/TextDisplayWithLabel';
import { useTask } from '@/components/form/useTask';
import { Await } from '@/components/screen/Await';
import { Screen } from '@/components/screen/Screen';
import { useOwnRecord } from '@/components/screen/useOwnRecord';
import { labels } from '@/i18n/labels';
import { exam } from '@/reducers/exam';
import { useAppDispatch, useAppSelector } from '@/store';
import { back, type SceneProps } from '@/utils/navigation';

/** The exam board calls it so in every language. */
const DESCRIPTION = 'High quality certificate with embossed detailing inc. worldwide shipping';

/** Orders the printed certificate of an exam. */
export function PurchaseCertificateScreen({
  route: {
    params: { examId },
  },
}: SceneProps<'candidatePurchaseCertificateScreen' | 'teacherPurchaseCertificateScreen'>) {
  const dispatch = useAppDispatch();
  const details = useAppSelector(state => state.exam.certPurchaseDetails);
  const { run, frame } = useTask(back);
  useOwnRecord(exam.actions.resetCertPurchaseDetailsForExam);

  return (
    <Await
      title={labels.purchaseCertificate}
      isThere={Boolean(details.instrumentName)}
      load={() => dispatch(getCertPurchaseDetailsForExam(examId))}
    >
      <Screen
        {...frame}
        title={labels.purchaseCertificate}
        action={
          <Button title={labels.proceedToPayment} onPress={() => run(proceedToPurchaseCertificate(examId))} canRepeat />
        }
      >
        <TextDisplayWithLabel label={labels.certificate} value={DESCRIPTION} />
        <TextDisplayWithLabel label={labels.instrument} value={details.instrumentName} />
        <TextDisplayWithLabel label={labels.grade} value={details.gradeName} />
        <TextDisplayWithLabel
          label={labels.address}
          value={[details.address, details.address2].filter(Boolean).join('\n')}
        />
        <TextDisplayWithLabel label={labels.suburb} value={details.suburb} />
        <TextDisplayWithLabel label={labels.postcode} value={details.postcode} />
        <TextDisplayWithLabel label={labels.country} value={details.country} />
      </Screen>
    </Await>
  );
}
