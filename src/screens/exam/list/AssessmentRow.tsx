import type { ReactNode } from 'react';
import { ListRow } from '@/components/list/ListRow';
import { labels } from '@/i18n/labels';
import { useAppSelector } from '@/store';
import { isVMXTeacher } from '@/store/selectors';
import { formatName } from '@/utils/people/names';
import { formatShortDate } from '@/utils/time/dates';
import { labelled } from '@/utils/words';

type AssessmentRowProps = {
  title: string;
  candidate: { studentFirstName?: string | null; studentLastName?: string | null };
  dates: readonly [label: string, date?: string | null][];
  value?: ReactNode;
  onPress?: () => void;
};

/** The row of an exam or a performance evaluation; teachers see whose it is. */
export function AssessmentRow({ title, candidate, dates, value, onPress }: AssessmentRowProps) {
  const isTeacher = useAppSelector(isVMXTeacher);
  const name = isTeacher && formatName(candidate.studentFirstName, candidate.studentLastName);
  return (
    <ListRow
      title={title}
      notes={[
        name && labelled(labels.candidateName, name),
        ...dates.map(([label, date]) => date && labelled(label, formatShortDate(date))),
      ]}
      value={value}
      onPress={onPress}
    />
  );
}
