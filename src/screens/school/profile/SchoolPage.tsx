import { useEffect, useRef } from 'react';
import { useIsFocused } from '@react-navigation/native';
import { collections } from '@/actions/people/achievements';
import { getManagingSchools } from '@/actions/school/managedSchools';
import { getSchoolPage } from '@/actions/school/profile';
import type { SchoolProfile } from '@/api/organisation';
import { ViewMoreText } from '@/components/basics/ViewMoreText';
import { Button } from '@/components/basics/Button';
import { AnswerStrip } from '@/components/people/AnswerStrip';
import { CollectionGrid } from '@/components/people/CollectionGrid';
import { Figure } from '@/components/people/Figure';
import { Figures, ProfileHead } from '@/components/people/ProfileHead';
import { ProfileSection } from '@/components/people/ProfileSection';
import { OptionSheet } from '@/components/window/OptionSheet';
import type { Opening } from '@/components/window/useOpening';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { useAppDispatch, useAppSelector } from '@/store';
import { isVMXTeacher } from '@/store/selectors';
import { open } from '@/utils/navigation';

type SchoolPageProps = {
  orgId: number;
  /** Missing until it has loaded. */
  school?: SchoolProfile;
  /** For the school's administrator, who can change it. */
  isAdmin?: boolean;
};

/** A school's profile and its collection. */
export function SchoolPage(props: SchoolPageProps) {
  const dispatch = useAppDispatch();
  const isTeacher = useAppSelector(isVMXTeacher);
  useEffect(
    () => () => {
      if (isTeacher) void dispatch(getManagingSchools());
    },
    [dispatch, isTeacher],
  );
  // The store holds one school. Where another was opened from here, this one loads again when it is back in front.
  const isHeld = useAppSelector(state => state.organisation.shownSchoolId === props.orgId);
  return useIsFocused() || isHeld ? <Content {...props} /> : null;
}

const additions = [
  { key: 'photo', label: labels.uploadPhoto },
  { key: 'video', label: labels.uploadVideo },
] as const;

function Content({ orgId, school, isAdmin = false }: SchoolPageProps) {
  const dispatch = useAppDispatch();
  const { achievementList, page, maxPage } = useAppSelector(collections.schoolAchievement.of);
  const menu = useRef<Opening>(null);
  const add = () => menu.current?.open();
  return (
    <>
      <CollectionGrid
        achievementList={school ? achievementList : []}
        page={page}
        maxPage={maxPage}
        load={page => dispatch(getSchoolPage({ orgId, admin: isAdmin, page }))}
        failedText={school ? undefined : messages.getSchoolProfileFailed}
        wayToItem={index => () =>
          open('viewAchievementScreen', { index, source: 'schoolAchievement', editable: isAdmin })
        }
        ListHeaderComponent={
          <>
            <SchoolHead school={school} isAdmin={isAdmin} />
            {school ? (
              <ProfileSection
                title={isAdmin ? labels.collection : labels.achievement}
                right={isAdmin ? <Button kind="plain" icon="add" title={labels.add} onPress={add} canRepeat /> : null}
              />
            ) : null}
          </>
        }
      />
      <OptionSheet
        ref={menu}
        options={additions}
        onSelect={({ key }) =>
          key === 'video'
            ? open('uploadVideoScreen', { achievementTypeId: 3, organisationId: orgId })
            : open('uploadCertificateScreen', { achievementTypeId: 4, isPhoto: true, organisationId: orgId })
        }
      />
    </>
  );
}

function SchoolHead({ school, isAdmin }: Omit<SchoolPageProps, 'orgId'>) {
  const isTeacher = useAppSelector(isVMXTeacher);
  if (!school) return <ProfileHead of="school" />;
  const { id: organisationId, schoolName, avatarUrl, profileStatusId, rating, description, profileAnswers } = school;
  const joinedSchool = !isTeacher && school.organisation_memberships?.at(0)?.membership_status_id === 1;
  return (
    <>
      <ProfileHead
        of="school"
        firstName={schoolName}
        avatarUrl={avatarUrl}
        profileStatusId={profileStatusId}
        onEdit={isAdmin ? () => open('editSchoolProfileScreen', { schoolProfile: school }) : undefined}
      >
        <Figures>
          <Figure
            picture="co-present"
            label={labels.numOfTeacher}
            value={String(school.active_teach_profiles_count)}
            onPress={() =>
              open('schoolTeacherListScreen', {
                organisationId,
                ...(isAdmin ? { admin: true } : { joinedSchool }),
              })
            }
          />
          <Figure
            picture="people"
            label={labels.students}
            value={String(school.active_learn_profiles_count)}
            onPress={() => open('schoolStudentListScreen', { organisationId, admin: isAdmin || undefined })}
          />
          <Figure picture="star-border" label={labels.rating} value={rating} />
        </Figures>
      </ProfileHead>
      <ProfileSection title={labels.about}>
        <ViewMoreText text={description || labels.na} />
      </ProfileSection>
      {profileAnswers.map(({ teach_question, answer }) => (
        <ProfileSection key={teach_question} title={teach_question}>
          <AnswerStrip answers={answer} />
        </ProfileSection>
      ))}
    </>
  );
}
