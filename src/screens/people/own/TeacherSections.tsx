import { useRef } from 'react';
import { setPrivateAccount } from '@/actions/people/ownProfile';
import { EditButton } from '@/components/basics/EditButton';
import { Text } from '@/components/basics/Text';
import { Switch } from '@/components/form/Switch';
import { AboutCard } from '@/screens/people/AboutCard';
import { AboutEditModal } from './AboutEditModal';
import { ProfileSection } from '@/components/people/ProfileSection';
import { SubjectStrip } from '@/screens/people/SubjectStrip';
import type { Opening } from '@/components/window/useOpening';
import { labels } from '@/i18n/labels';
import { useAppDispatch, useAppSelector } from '@/store';
import { formatPrice } from '@/utils/money/money';
import { open } from '@/utils/navigation';

/** What students choose a teacher by. */
export function TeacherSections() {
  const dispatch = useAppDispatch();
  const about = useRef<Opening>(null);
  const user = useAppSelector(state => state.user.user);
  const currencyCode = useAppSelector(state => state.fund.fundSummary.currencyCode);
  const { isPrivate, referenceRate, subjects = [] } = user;
  return (
    <>
      <ProfileSection
        title={labels.makeMePrivate}
        value={
          <Switch
            label={labels.makeMePrivate}
            value={Boolean(isPrivate)}
            onChange={() => dispatch(setPrivateAccount({ isPrivate }))}
          />
        }
      />
      <ProfileSection
        title={labels.referenceRate}
        right={
          <EditButton
            title={
              referenceRate && currencyCode ? `${formatPrice(currencyCode, referenceRate)}/${labels.hour}` : undefined
            }
            onPress={() => open('editReferenceRateScreen', { referenceRate })}
          />
        }
      />
      <ProfileSection
        title={labels.subjects}
        right={
          <EditButton onPress={() => open('editMultiSelectionScreen', { editType: 'subject', selected: subjects })} />
        }
      >
        {subjects.length ? <SubjectStrip subjects={subjects} isOwn /> : <Text>{labels.na}</Text>}
      </ProfileSection>
      <AboutCard {...user} onPress={() => about.current?.open()} />
      <AboutEditModal ref={about} />
    </>
  );
}
