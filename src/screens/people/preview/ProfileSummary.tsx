import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { tellRelation, toggleFavourite, type ShownProfile } from '@/actions/people/otherProfile';
import type { OtherProfile } from '@/api/profile';
import { Text } from '@/components/basics/Text';
import { ViewMoreText } from '@/components/basics/ViewMoreText';
import { AboutCard } from '@/screens/people/AboutCard';
import { AboutModal } from './AboutModal';
import { AnswerStrip } from '@/components/people/AnswerStrip';
import { Avatar } from '@/components/people/Avatar';
import { FavouriteButton } from '@/screens/people/FavouriteButton';
import { Figure } from '@/components/people/Figure';
import { IntroVideoButton } from '@/screens/people/IntroVideoButton';
import { LevelFigure } from '@/screens/people/level/LevelFigure';
import { Figures, ProfileHead } from '@/components/people/ProfileHead';
import { ProfileSection } from '@/components/people/ProfileSection';
import { SubjectStrip } from '@/screens/people/SubjectStrip';
import { HeaderButton } from '@/components/screen/Header';
import { useCurrency } from '@/components/wallet/useCurrency';
import type { Opening } from '@/components/window/useOpening';
import { COLOR, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { useAppDispatch, useAppSelector } from '@/store';
import { isVMXStudent, isVMXTeacher } from '@/store/selectors';
import { getFeeIndication } from '@/utils/money/money';
import { wayTo, type SceneProps } from '@/utils/navigation';
import { capitalizeFirstLetter } from '@/utils/text';
import { calculateAge } from '@/utils/time/ages';
import { inLine } from '@/utils/punctuation';
import { useNow } from '@/utils/useNow';

const LANGUAGES = 1;
const SUBJECTS_WANTED = 4;

type Known = NonNullable<SceneProps<'profilePreviewScreen'>['route']['params']['known']>;

const knownOf = ({ user, lumarisRoleProfile, answers }: OtherProfile): Known => ({
  ...user,
  profileStatusId: lumarisRoleProfile.profile_status_id,
  averageRating: lumarisRoleProfile.average_rating,
  languages: answers.find(({ id }) => id === LANGUAGES)?.answer.map(({ answer }) => answer),
});

type ProfileSummaryProps = {
  known?: Known;
  /** Missing while it loads; until then `known` shows. */
  shown?: ShownProfile;
  isTeacher: boolean;
  /** Somebody recommends the teacher. Fee and subjects aren't told then. */
  isRecommended: boolean;
  isOwn: boolean;
  /** The signed-in user has written a review. */
  onReviewed: () => void;
};

/** All that a public profile tells, above the reviews. */
export function ProfileSummary({ known, shown, isTeacher, isRecommended, isOwn, onReviewed }: ProfileSummaryProps) {
  const profile = shown?.profile;
  const { level, averageRating, languages, ...head } = profile ? knownOf(profile) : { ...known };
  const { experience } = profile?.lumarisRoleProfile ?? {};
  const { id: userId, dob, introVideo } = profile?.user ?? {};
  const missing = profile ? null : '…';
  const now = useNow();
  return (
    <>
      <ProfileHead
        {...head}
        note={languages?.join(' | ')}
        left={shown ? <RelationMark shown={shown} /> : null}
        right={shown ? <Controls shown={shown} isOwn={isOwn} onReviewed={onReviewed} /> : null}
      >
        <IntroVideoButton introVideo={introVideo} />
        <Figures>
          <LevelFigure level={level} />
          {isTeacher ? (
            <Figure
              picture="bookmark-border"
              label={labels.experience}
              value={experience ? inLine(experience, labels.yr) : missing}
            />
          ) : (
            <Figure picture="assignment-ind" label={labels.age} value={dob ? calculateAge(dob, now) : missing} />
          )}
          <Figure
            picture="star-border"
            label={labels.rating}
            value={Number(averageRating) || missing}
            onPress={isTeacher && userId ? wayTo('viewReviewScreen', { userId }) : undefined}
          />
        </Figures>
      </ProfileHead>
      {profile ? <Sections profile={profile} isRecommended={isRecommended} /> : null}
    </>
  );
}

function RelationMark({ shown }: { shown: ShownProfile }) {
  const dispatch = useAppDispatch();
  const { role, shouldShowAddTeacherStudentButton, isAddedTeacherStudent } = shown.profile;
  if (!shouldShowAddTeacherStudentButton || !isAddedTeacherStudent) return null;
  return (
    <HeaderButton
      icon="how-to-reg"
      title={role === 'teacher' ? labels.myTeachers : labels.myStudents}
      color={COLOR.TEAL_BLUE}
      onPress={() => dispatch(tellRelation(shown))}
      canRepeat
    />
  );
}

function Controls({ shown, isOwn, onReviewed }: { shown: ShownProfile; isOwn: boolean; onReviewed: () => void }) {
  const dispatch = useAppDispatch();
  const { role, favourite, user, lumarisRoleProfile } = shown.profile;
  // The staff have no favourites.
  const canKeep = useAppSelector(state => isVMXStudent(state) || isVMXTeacher(state));
  const seeAchievements = wayTo('achievementPreviewScreen', { uid: user.id });
  const review = isOwn
    ? undefined
    : wayTo('writeEndorsementReviewScreen', {
        toUid: lumarisRoleProfile.user_id,
        editable: true,
        onSubmitted: onReviewed,
      });
  return (
    <>
      {role === 'teacher' && canKeep && !isOwn ? (
        <FavouriteButton
          isFavourite={Boolean(favourite)}
          color={COLOR.WHITE}
          onPress={() => dispatch(toggleFavourite(shown))}
        />
      ) : null}
      {seeAchievements ? (
        <HeaderButton icon="photo-library" title={labels.achievement} color={COLOR.WHITE} onPress={seeAchievements} />
      ) : null}
      {review ? <HeaderButton icon="rate-review" title={labels.endorse} color={COLOR.WHITE} onPress={review} /> : null}
    </>
  );
}

function Sections({ profile, isRecommended }: { profile: OtherProfile; isRecommended: boolean }) {
  const about = useRef<Opening>(null);
  const { role, user, lumarisRoleProfile, answers, subjects, organisation } = profile;
  const { price, focus, description } = lumarisRoleProfile;
  const isTeacher = role === 'teacher';
  const showsOffer = isTeacher && !isRecommended;
  return (
    <>
      {answers
        .filter(({ id, answer }) => id === SUBJECTS_WANTED && answer.length)
        .map(({ id, teach_question, answer }) => (
          <ProfileSection key={id} title={teach_question}>
            <AnswerStrip answers={answer} />
          </ProfileSection>
        ))}
      {showsOffer ? <Fee perHour={price?.profileDisplayAmountPerHour ?? 0} /> : null}
      {showsOffer && subjects?.length ? (
        <ProfileSection title={labels.subjects}>
          <SubjectStrip subjects={subjects} />
        </ProfileSection>
      ) : null}
      {isTeacher ? (
        <>
          <AboutCard
            focus={focus}
            qualification={user.qualification}
            description={description}
            onPress={() => about.current?.open()}
          />
          <AboutModal ref={about} fullProfile={profile} />
        </>
      ) : (
        <ProfileSection title={labels.about}>
          <ViewMoreText text={description || labels.na} />
        </ProfileSection>
      )}
      {organisation ? (
        <ProfileSection title={capitalizeFirstLetter(labels.organisation)}>
          <View style={styles.school}>
            <Avatar of="school" uri={organisation.avatarUrl} />
            <Text kind="strong" style={styles.name}>
              {organisation.name}
            </Text>
          </View>
          {organisation.description ? <ViewMoreText text={organisation.description} /> : null}
        </ProfileSection>
      ) : null}
      <ProfileSection title={labels.review} />
    </>
  );
}

/** In the currency of the viewer's wallet. */
function Fee({ perHour }: { perHour: number }) {
  const fee = getFeeIndication(perHour, useCurrency());
  return <ProfileSection title={labels.feeIndication} value={<Text kind="strong">{fee}</Text>} />;
}

const styles = StyleSheet.create({
  school: { flexDirection: 'row', alignItems: 'center', gap: space.m, paddingBottom: space.s },
  name: { flex: 1 },
});
