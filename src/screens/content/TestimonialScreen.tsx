import { useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { getTestimonials } from '@/actions/content/articles';
import type { Testimonial } from '@/api/profile';
import { Avatar } from '@/components/people/Avatar';
import { Header } from '@/components/screen/Header';
import { PagedList } from '@/components/list/PagedList';
import { Screen } from '@/components/screen/Screen';
import { useToEdges } from '@/components/screen/useToEdges';
import { SolidItemContainer } from '@/components/list/SolidItemContainer';
import { Text } from '@/components/basics/Text';
import { COLOR, pictureSize, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { Logo } from '@/img/Logo';
import { bracketed } from '@/utils/punctuation';
import { getFullname } from '@/utils/people/names';

/** How far the list scrolls until the title has moved from the page into the header. */
const WAY = 60;

/** What people say about the platform. */
export function TestimonialScreen() {
  const [testimonials, setTestimonials] = useState<Testimonial[]>([]);
  const [scrolled] = useState(() => new Animated.Value(0));
  const toEdges = useToEdges();
  const title = (opacity: [number, number]) => (
    <Animated.View
      style={{ opacity: scrolled.interpolate({ inputRange: [0, WAY], outputRange: opacity, extrapolate: 'clamp' }) }}
    >
      <Text kind="subtitle" style={styles.title}>
        {labels.peopleSay}
      </Text>
    </Animated.View>
  );

  return (
    <Screen canScroll={false} header={<Header color={COLOR.WHITE} title={title([0, 1])} style={styles.header} />}>
      <PagedList
        data={testimonials}
        load={async () => setTestimonials(await getTestimonials())}
        emptyText={messages.nothingYet}
        // Nothing in it can be reached by keyboard, so it can.
        tabIndex={0}
        onScroll={({ nativeEvent }) => scrolled.setValue(nativeEvent.contentOffset.y)}
        scrollEventThrottle={16}
        ListHeaderComponent={
          <View style={[styles.band, toEdges, testimonials.length > 0 && styles.behind]}>{title([1, 0])}</View>
        }
        renderItem={({ item }) => <TestimonialCard item={item} />}
      />
    </Screen>
  );
}

function TestimonialCard({ item }: { item: Testimonial }) {
  const { user_id, avatarUrl, firstName, lastName, country, userDescription, testimonial } = item;
  const name = getFullname(firstName, lastName);
  return (
    <SolidItemContainer style={styles.card}>
      <View style={styles.writer}>
        {user_id ? <Avatar uri={avatarUrl} name={name} /> : <Logo size={pictureSize.m} />}
        <View style={styles.name}>
          <Text kind="strong">{user_id ? (country ? bracketed(name, country) : name) : userDescription}</Text>
        </View>
      </View>
      <Text>{testimonial}</Text>
    </SolidItemContainer>
  );
}

const styles = StyleSheet.create({
  header: { backgroundColor: COLOR.DARK_GREEN, borderBottomWidth: 0 },
  title: { color: COLOR.WHITE, textAlign: 'center' },
  band: { height: 100, padding: space.s, backgroundColor: COLOR.DARK_GREEN },
  // The first card lies over its end.
  behind: { marginBottom: WAY - 100 },
  card: { marginHorizontal: space.m, marginBottom: space.m },
  writer: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  name: { flex: 1 },
});
