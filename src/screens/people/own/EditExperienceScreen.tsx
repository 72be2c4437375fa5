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

/** Of a number with a fraction the whole years count. Gives nothing for another text. */
const wholeYears = (typed: string) => /^(\d*)([.,]\d*)?$/.exec(typed)?.[1].replace(/^0+(?=\d)/, '');

export function EditExperienceScreen({ route: { params } }: SceneProps<'editExperienceScreen'>) {
  const before = String(params.experience || '');
  const [years, setYears] = useState(before);
  const [error, setError] = useState('');

  const save = () => {
    const fault = getExperienceError(years);
    setError(fault);
    return fault ? undefined : updateExperience({ experience: Number(years) });
  };
  return (
    <PartEditor title={labels.experienceTitle} hasChanges={years !== before} save={save}>
      <LabelledInput
        label={labels.experienceDesc}
        value={years}
        onChange={typed => {
          const whole = wholeYears(typed);
          if (whole === undefined) return;
          setYears(whole);
          setError('');
        }}
        error={error}
        suffix={labels.yr}
        inputMode="numeric"
        autoFocus
      />
    </PartEditor>
  );
}
