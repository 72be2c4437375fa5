import { useEffect } from 'react';
import { View } from 'react-native';
import type { Achievement, Endorsement, Review } from '@/api/profile';
import type { TeachingSubject } from '@/api/user';
import { AchievementItem } from '@/components/people/AchievementItem';
import { AnswerStrip } from '@/components/people/AnswerStrip';
import { AboutCard } from '@/screens/people/AboutCard';
import { EditButton } from '@/components/basics/EditButton';
import { EndorsementItem } from '@/screens/people/opinions/EndorsementItem';
import { Figure } from '@/components/people/Figure';
import { IntroVideoButton, MyIntroVideoButton } from '@/screens/people/IntroVideoButton';
import { LevelFigure } from '@/screens/people/level/LevelFigure';
import { LevelRow } from '@/screens/people/level/LevelRow';
import { Figures, ProfileHead } from '@/components/people/ProfileHead';
import { ProfileSection } from '@/components/people/ProfileSection';
import { HeaderButton } from '@/components/screen/Header';
import { ReviewItem } from '@/screens/people/opinions/ReviewItem';
import { Screen } from '@/components/screen/Screen';
import { SolidItemContainer } from '@/components/list/SolidItemContainer';
import { SubjectStrip } from '@/screens/people/SubjectStrip';
import { COLOR } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { user } from '@/reducers/user';
import { useAppDispatch } from '@/store';
import { startNavigation } from '@/utils/navigation';
import { picture } from './picture';

startNavigation(() => true);

const person = { avatarUrl: picture('portrait-female-Mia'), firstName: 'Mia', lastName: 'Chen' };
const introVideo = { video_url: 'a.mp4', thumbnail: picture('wide-a') };
const review = (more: Partial<Review>): Review => ({
  id: 1,
  rating: 3.5,
  review_text: messages.topUpSuggestionNotice.repeat(3),
  updated_at: '2026-11-03 10:00:00',
  anonymous: false,
  avatarUrl: person.avatarUrl,
  first_name: 'Mia',
  last_name: 'Chen',
  learn_profile_id: 1,
  teach_profile_id: null,
  ...more,
});
const endorsement = (more: Partial<Endorsement>): Endorsement => ({
  id: 1,
  rating: 5,
  comment: messages.topUpSuggestionNotice.repeat(3),
  updatedAt: '2026-11-03 10:00:00',
  anonymous: false,
  from_user_id: 1,
  to_user_id: 2,
  from_user: person,
  to_user: { avatarUrl: null, firstName: 'Maximiliana', lastName: 'Konstantinopolou-Featherstonehaugh' },
  ...more,
});
const subjects: TeachingSubject[] = ['Piano', '小提琴', 'Music Theory and Composition', 'Voice', 'Cello', 'Harp'].map(
  (name, opid) => ({
    opid,
    name,
    imgUrl: opid === 3 ? null : picture(name),
    subjectProfileId: opid,
    region: [],
    level: [],
  }),
);
const achievements: Achievement[] = [1, 2, 3, 4].map(id => ({
  id,
  video_id: id % 2 ? id : null,
  thumbnail: id === 4 ? 'http://localhost:1/none' : picture(`wide-${id}`),
  publish_date: '',
}));

export function Profiles() {
  const dispatch = useAppDispatch();
  useEffect(() => {
    dispatch(
      user.actions.setUserProfile({
        id: 2,
        email: '',
        firstName: 'Mia',
        lastName: 'Chen',
        vmxRole: ['Teacher'],
        introVideo,
      }),
    );
  }, [dispatch]);
  return (
    <Screen title={labels.myProfile}>
      <View>
        <ProfileHead
          {...person}
          firstName="Maximiliana"
          lastName="Konstantinopolou-Featherstonehaugh"
          profileStatusId={1}
          note="English | 普通话 | Deutsch"
          onEdit={() => undefined}
          right={
            <HeaderButton icon="favorite" title={labels.favourite} color={COLOR.WHITE} onPress={() => undefined} />
          }
        >
          <MyIntroVideoButton />
          <Figures>
            <LevelFigure level={5} isOwn />
            <Figure
              picture="bookmark-border"
              label={labels.experience}
              value={`7 ${labels.yr}`}
              onPress={() => undefined}
            />
            <Figure picture="star-border" label={labels.rating} value={0} />
          </Figures>
        </ProfileHead>
        <ProfileSection title={labels.subjects} right={<EditButton onPress={() => undefined} />}>
          <SubjectStrip subjects={subjects} />
        </ProfileSection>
        <AboutCard
          focus={messages.topUpSuggestionNotice}
          qualification={null}
          description={messages.topUpSuggestionNotice}
          onPress={() => undefined}
        />
      </View>
      <View>
        <ProfileHead firstName="小雨" lastName="王" avatarUrl={null}>
          <IntroVideoButton introVideo={introVideo} />
          <Figures>
            <LevelFigure level={0} />
            <Figure picture="assignment-ind" label={labels.age} value={12} />
          </Figures>
        </ProfileHead>
        <ProfileHead />
      </View>
      <LevelRow level={12} />
      <SolidItemContainer>
        <SubjectStrip subjects={subjects} />
        <AnswerStrip
          answers={[
            { answer: 'English' },
            { answer: labels.theComprehensiveOnlineTeachingTool },
            { name: 'Piano', avatarUrl: picture('x') },
            { avatarUrl: picture('y') },
          ]}
        />
      </SolidItemContainer>
      <View style={{ flexDirection: 'row', flexWrap: 'wrap' }}>
        {achievements.map((item, index) => (
          <View key={item.id} style={{ width: '33.33%' }}>
            <AchievementItem item={item} index={index} />
          </View>
        ))}
      </View>
      <SolidItemContainer style={{ padding: 0 }}>
        <ReviewItem item={review({})} />
        <ReviewItem item={review({ anonymous: true, review_text: 'OK' })} />
        <EndorsementItem item={endorsement({})} />
        <EndorsementItem item={endorsement({ anonymous: true, comment: null })} />
        <EndorsementItem item={endorsement({ anonymous: true })} isOwn />
      </SolidItemContainer>
    </Screen>
  );
}
