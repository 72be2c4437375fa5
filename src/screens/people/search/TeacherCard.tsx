import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { keepFavourite } from '@/actions/people/findTeacherByCriteria';
import type { TeacherMatch } from '@/api/findTeacher';
import { Stars } from '@/components/basics/Stars';
import { Text } from '@/components/basics/Text';
import { TouchableOpacityDebounce } from '@/components/basics/TouchableOpacityDebounce';
import { Picture } from '@/components/media/Picture';
import { Avatar } from '@/components/people/Avatar';
import { FavouriteButton } from '@/screens/people/FavouriteButton';
import { useCurrency } from '@/components/wallet/useCurrency';
import { pictureSize, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { fillIn } from '@/i18n/table';
import { useAppDispatch } from '@/store';
import { getFeeIndication } from '@/utils/money/money';
import { open } from '@/utils/navigation';
import { getFullname } from '@/utils/people/names';
import { utcDay } from '@/utils/time/day';
import { formatLastOnlineTime } from '@/utils/time/relativeTimes';
import { labelled } from '@/utils/punctuation';
import { useNow } from '@/utils/useNow';

/** What opens the teacher's profile. */
export const profileOf = ({
  teachProfileId: teachId,
  firstName,
  lastName,
  avatarUrl,
  rating: averageRating,
}: TeacherMatch) => ({
  teachId,
  known: { firstName, lastName, avatarUrl, averageRating },
  fromCarousel: true,
});

/** In a lower window a large picture leaves no room for what stands below it. */
const LOW = 650;

/** A teacher whom the search has found. */
export function TeacherCard({ teacher }: { teacher: TeacherMatch }) {
  const dispatch = useAppDispatch();
  const currencyCode = useCurrency();
  const { firstName, lastName, avatarUrl, qualification, rating, lastLoginAtUtc } = teacher;
  const { subjects, price, favourited } = teacher;
  const name = getFullname(firstName, lastName);
  const { height } = useWindowDimensions();
  const now = useNow();

  return (
    <>
      <TouchableOpacityDebounce onPress={() => open('profilePreviewScreen', profileOf(teacher))} style={styles.card}>
        <View style={styles.person}>
          <Picture uri={avatarUrl} blurRadius={12} fallback={null} style={styles.background} />
          <View style={styles.who}>
            <Avatar uri={avatarUrl} name={name} size={height < LOW ? 'l' : 'profile'} />
            <Text kind="title" style={styles.text}>
              {name}
            </Text>
            {qualification ? (
              <Text kind="note" numberOfLines={2} style={styles.text}>
                {qualification}
              </Text>
            ) : null}
            <Stars rating={rating} size={24} />
          </View>
          {lastLoginAtUtc ? (
            <Text kind="caption" style={styles.online}>
              {fillIn(labels.lastOnlineTime, formatLastOnlineTime(utcDay(lastLoginAtUtc), now))}
            </Text>
          ) : null}
        </View>
        <View style={styles.offer}>
          <View style={styles.subjects}>
            {subjects.length ? (
              subjects.map((uri, place) => <Picture key={place} uri={uri} style={styles.subject} />)
            ) : (
              <Text kind="note" numberOfLines={1}>
                {labels.noSubject}
              </Text>
            )}
          </View>
          <Text kind="strong" style={styles.fee}>
            {labelled(labels.feeIndication, getFeeIndication(price.profileDisplayAmountPerHour, currencyCode))}
          </Text>
        </View>
      </TouchableOpacityDebounce>
      <FavouriteButton isFavourite={favourited} onPress={() => dispatch(keepFavourite(teacher))} style={styles.heart} />
    </>
  );
}

const styles = StyleSheet.create({
  card: { flex: 1 },
  person: { flex: 1, paddingHorizontal: space.m, paddingVertical: space.s },
  who: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space.s },
  background: { ...StyleSheet.absoluteFill, opacity: 0.25 },
  text: { textAlign: 'center' },
  online: { textAlign: 'right' },
  offer: { gap: space.s, padding: space.m },
  subjects: { flexDirection: 'row', gap: space.s, height: pictureSize.s, overflow: 'hidden' },
  subject: { width: pictureSize.s, height: pictureSize.s, borderRadius: pictureSize.s / 2 },
  fee: { textAlign: 'right' },
  heart: { position: 'absolute', top: space.s, right: space.s },
});
