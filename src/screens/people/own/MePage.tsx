import { StyleSheet, View } from 'react-native';
import { getUserProfileInfo } from '@/actions/account/user';
import { otherUserEndorsement } from '@/actions/people/otherProfile';
import { BasicAccountOverlay } from '@/components/account/BasicAccountOverlay';
import { PagedList } from '@/components/list/PagedList';
import { useHeldPages } from '@/components/list/useHeldPages';
import { EndorsementItem } from '@/screens/people/opinions/EndorsementItem';
import { Figure } from '@/components/people/Figure';
import { ProfileHead } from '@/components/people/ProfileHead';
import { ProfileSection } from '@/components/people/ProfileSection';
import { COLOR } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { LevelBadge } from '@/img/LevelBadge';
import { useAppDispatch, useAppSelector } from '@/store';
import { getUserId, isIncompleteProfileAccount, isVMXTeacher } from '@/store/selectors';
import { MyProfileHead } from './MyProfileHead';
import { StudentSections } from './StudentSections';
import { TeacherSections } from './TeacherSections';

type MePageProps = {
  /** Points to where a teacher uploads a certificate. */
  showsUpload?: boolean;
};

/** The own profile, where every part leads to its editor, with what others wrote about the person. */
export const MePage = (props: MePageProps) =>
  useAppSelector(isIncompleteProfileAccount) ? <BasicProfile /> : <Profile {...props} />;

function BasicProfile() {
  const { userLevel, ...user } = useAppSelector(state => state.user.user);
  const level = userLevel?.level ?? 0;
  return (
    <View style={styles.basic}>
      <View style={styles.faded}>
        <ProfileHead {...user} profileStatusId={0}>
          <Figure picture={<LevelBadge level={level} />} label={labels.level} value={level} />
        </ProfileHead>
      </View>
      <View style={styles.rest}>
        <BasicAccountOverlay />
      </View>
    </View>
  );
}

function Profile({ showsUpload }: MePageProps) {
  const dispatch = useAppDispatch();
  const uid = useAppSelector(getUserId);
  const isTeacher = useAppSelector(isVMXTeacher);
  const reviews = useHeldPages(page => {
    // The figures follow from the reviews.
    if (page === 1) void dispatch(getUserProfileInfo());
    return otherUserEndorsement({ uid, page });
  });

  return (
    <PagedList
      {...reviews}
      ListHeaderComponent={
        <>
          <MyProfileHead showsUpload={showsUpload} />
          {isTeacher ? <TeacherSections /> : <StudentSections />}
          <ProfileSection title={labels.review} />
        </>
      }
      renderItem={({ item }) => <EndorsementItem item={item} />}
      emptyText={messages.noReview}
      failedText={labels.failedToGetEndorsements}
      contentContainerStyle={styles.list}
    />
  );
}

const styles = StyleSheet.create({
  list: { backgroundColor: COLOR.WHITE },
  basic: { flex: 1, backgroundColor: COLOR.BLACK },
  faded: { opacity: 0.3, pointerEvents: 'none' },
  rest: { flex: 1 },
});
