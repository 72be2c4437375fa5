import { useEffect, useRef } from 'react';
import { Figure } from '@/components/people/Figure';
import { MyIntroVideoButton } from '@/screens/people/IntroVideoButton';
import { LevelFigure } from '@/screens/people/level/LevelFigure';
import { Figures, ProfileHead } from '@/components/people/ProfileHead';
import { HeaderButton } from '@/components/screen/Header';
import { Popover } from '@/components/window/Popover';
import type { Opening } from '@/components/window/useOpening';
import { COLOR } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { useAppSelector } from '@/store';
import { isVMXTeacher } from '@/store/selectors';
import { open } from '@/utils/navigation';
import { calculateAge } from '@/utils/time/ages';
import { inLine } from '@/utils/punctuation';
import { useNow } from '@/utils/useNow';

export function MyProfileHead({ showsUpload = false }: { showsUpload?: boolean }) {
  const user = useAppSelector(state => state.user.user);
  const isTeacher = useAppSelector(isVMXTeacher);
  const { id: userId, experience, dob } = user;
  const now = useNow();
  const edit = () => open(isTeacher ? 'teacherProfileScreen' : 'candidateProfileScreen');

  const hint = useRef<Opening>(null);
  useEffect(() => {
    if (!showsUpload) return;
    const timer = setTimeout(() => hint.current?.open(), 1000);
    return () => clearTimeout(timer);
  }, [showsUpload]);

  return (
    <ProfileHead
      {...user}
      onEdit={edit}
      right={
        <>
          <HeaderButton
            icon="photo-library"
            title={labels.achievement}
            color={COLOR.WHITE}
            onPress={() => open('achievementScreen')}
          />
          <HeaderButton
            icon="rate-review"
            title={labels.myReview}
            color={COLOR.WHITE}
            onPress={() => open('endorsementScreen')}
          />
        </>
      }
    >
      <MyIntroVideoButton />
      <Figures>
        <Popover
          ref={hint}
          hasShade={false}
          trigger={<LevelFigure level={user.userLevel?.level} isOwn />}
          options={[{ key: 'upload', label: messages.tapHereToUploadCert }]}
          onSelect={() => open('uploadCertificateScreen')}
        />
        {isTeacher ? (
          <Figure
            picture="bookmark-border"
            label={labels.experience}
            value={inLine(experience || '-', labels.yr)}
            onPress={() => open('editExperienceScreen', { experience })}
            sign="edit"
          />
        ) : (
          <Figure
            picture="assignment-ind"
            label={labels.age}
            value={dob ? calculateAge(dob, now) : null}
            onPress={edit}
            sign="edit"
          />
        )}
        <Figure
          picture="star-border"
          label={labels.rating}
          value={Number(user.averageRating)}
          onPress={isTeacher ? () => open('viewReviewScreen', { userId }) : undefined}
        />
      </Figures>
    </ProfileHead>
  );
}
