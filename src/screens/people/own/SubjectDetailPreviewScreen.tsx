import { Text } from '@/components/basics/Text';
import { Screen } from '@/components/screen/Screen';
import { labels } from '@/i18n/labels';
import type { SceneProps } from '@/utils/navigation';
import { SubjectParts } from './SubjectParts';

/** What another teacher's profile tells of a subject. */
export const SubjectDetailPreviewScreen = ({
  route: {
    params: { subject },
  },
}: SceneProps<'subjectDetailPreviewScreen'>) => (
  <Screen title={labels.subjects} action={null}>
    <SubjectParts subject={subject} regionTitle={labels.country}>
      <Text>{subject.areaOfFocus || labels.na}</Text>
    </SubjectParts>
  </Screen>
);
