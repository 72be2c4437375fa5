import { useState } from 'react';
import { result } from '@/actions/results';
import { applyNewOrganisation } from '@/actions/school/founding';
import { Text } from '@/components/basics/Text';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import { useAppSelector } from '@/store';
import { open } from '@/utils/navigation';
import { SchoolForm } from './SchoolForm';
import { schoolColors } from './schoolColors';

export function CreateSchoolScreen() {
  const [joined] = useAppSelector(state => state.organisation.joinedOrgMemberships);
  const [color] = useState(() => schoolColors[Math.floor(Math.random() * schoolColors.length)]);
  const notice =
    joined &&
    result('alert', labels.registerMySchoolOrg, fillIn(messages.joinOneSchoolAtATime, joined.organisation_name), {
      other: { title: labels.viewSchool, onPress: () => open('schoolProfilePreviewScreen', { orgId: joined.oid }) },
    });
  return (
    <SchoolForm
      title={labels.registerMySchoolOrg}
      actionTitle={labels.registerMySchoolOrg}
      send={applyNewOrganisation}
      firstNotice={notice}
      color={color}
      maxDescription={2000}
      head={<Text kind="note">{messages.makeSureAllSchoolInfoCorrect}</Text>}
    />
  );
}
