import { useState } from 'react';
import { updateExperience } from '@/actions/people/ownProfile';
import { LabelledInput } from '@/components/form/LabelledInput';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { getTextError } from '@/utils/form/fieldErrors';
import type { SceneProps } from '@/utils/navigation';
import { PartEditor } from './PartEditor';

const MOST_YEARS = 100;

const getExperienceError = (years: string) =>
  getTextError(years) || (Number(years) >= 1 && Number(years) <= MOST_YEARS ? '' : messages.invalidNumber);

const isNumber = (typed: string) => /^\d*([.,]\d*)?$/.test(typed);
/** Of a number with a fraction the whole years count. */
const wholeYears = (typed: string) => typed.replace(/[.,].*/, '');

export function EditExperienceScreen({ route: { params } }: SceneProps<'editExperienceScreen'>) {
  const before = String(params.experience || '');
  const [years, setYears] = useState(before);
  const [error, setError] = useState('');

  const save = () => {
    const whole = wholeYears(years);
    const fault = getExperienceError(whole);
    setError(fault);
    return fault ? undefined : updateExperience({ experience: whole });
  };
  return (
    <PartEditor title={labels.experienceTitle} hasChanges={years !== before} save={save}>
      <LabelledInput
        label={labels.experienceDesc}
        value={years}
        onChange={typed => {
          if (!isNumber(typed)) return;
          setYears(typed.replace(/^0+(?=\d)/, ''));
          setError('');
        }}
        // Not while it is being typed: without its point "1.5" would go on as 15.
        onBlur={() => setYears(wholeYears)}
        error={error}
        suffix={labels.yr}
        inputMode="numeric"
        autoFocus
      />
    </PartEditor>
  );
}
