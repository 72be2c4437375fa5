import { useState } from 'react';
import { getReferenceRateRange, updateReferenceRate } from '@/actions/people/ownProfile';
import { Text } from '@/components/basics/Text';
import { LabelledInput } from '@/components/form/LabelledInput';
import { useCorrection } from '@/components/form/useCorrection';
import { Await } from '@/components/screen/Await';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import { useAppSelector } from '@/store';
import { getTextError } from '@/utils/form/fieldErrors';
import { getCurrencySignByCurrencyCode } from '@/utils/money/money';
import { finishedPrice, readPrice } from '@/utils/money/priceEntry';
import type { SceneProps } from '@/utils/navigation';
import { PartEditor } from './PartEditor';

type Range = { rateMin: number; rateMax: number };

/** What a teacher takes by the hour, about. */
export function EditReferenceRateScreen({ route: { params } }: SceneProps<'editReferenceRateScreen'>) {
  const [range, setRange] = useState<Range | null>(null);
  return (
    <Await title={labels.referenceRate} isThere={range !== null} load={() => getReferenceRateRange().then(setRange)}>
      {range ? <RateEditor {...range} rate={params.referenceRate} /> : null}
    </Await>
  );
}

function RateEditor({ rateMin: min, rateMax: max, rate }: Range & { rate?: number }) {
  const currencyCode = useAppSelector(state => state.fund.fundSummary.currencyCode);
  // What the app has filled in itself is no change.
  const [untouched, setUntouched] = useState(String(rate ?? 0));
  const [text, setText] = useState(untouched);
  const correct = useCorrection(text, corrected => {
    if (text === untouched) setUntouched(corrected);
    setText(corrected);
  });
  const price = readPrice(text);
  const rule = fillIn(messages.priceRange, min, max);
  const error =
    getTextError(text) || (Number.isNaN(price) ? messages.invalidNumber : price < min || price > max ? rule : '');

  return (
    <PartEditor
      title={labels.referenceRate}
      hasChanges={text !== untouched}
      canSave={!error}
      save={() => updateReferenceRate({ referenceRate: price.toFixed(2) })}
    >
      <Text>{labels.referenceRateDesc}</Text>
      <LabelledInput
        label={labels.referenceRate}
        value={text}
        onChange={setText}
        onBlur={() => {
          // What was typed and is no number stays to be mended. Who has no rate yet is offered the lowest one.
          if (text === untouched ? !error : text && Number.isNaN(price)) return;
          correct(finishedPrice(price, { min, max }));
        }}
        hint={rule}
        error={text === untouched ? '' : error}
        prefix={currencyCode && getCurrencySignByCurrencyCode(currencyCode)}
        suffix={`/${labels.hour}`}
        keyboardType="decimal-pad"
        maxLength={8}
        autoFocus
        selectTextOnFocus={!rate}
      />
    </PartEditor>
  );
}
