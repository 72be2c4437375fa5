import { ScrollView, StyleSheet, View } from 'react-native';
import { openEventEnrolment } from '@/actions/event/openEventEnrolment';
import type { EventResource, MusicEvent } from '@/api/event';
import { Button } from '@/components/basics/Button';
import { Text } from '@/components/basics/Text';
import { Picture } from '@/components/media/Picture';
import { COLOR, MAX_CONTENT_WIDTH, radius, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { useAppDispatch } from '@/store';
import { open } from '@/utils/navigation';
import { openURL } from '@/utils/platform/links';

type EventPageProps = {
  event: Pick<MusicEvent, 'id' | 'eventName' | 'eventDescription' | 'eventStatus' | 'eventCategory'>;
  backgroundUri: string;
  links: EventResource[];
};

/** What one competition or audition is about, with the ways to enrol and to read more. */
export function EventPage({ event, backgroundUri, links }: EventPageProps) {
  const dispatch = useAppDispatch();
  const { eventName, eventDescription, eventStatus } = event;
  const enrolLabel = { 1: labels.enroll, 2: labels.audition }[Number(event.eventCategory)];
  const [link] = links;

  return (
    <View style={styles.page}>
      {backgroundUri ? <Picture uri={backgroundUri} fallback={null} style={styles.behind} /> : null}
      <View style={styles.strip}>
        <Text kind="title" role="heading" aria-level={2} style={styles.title}>
          {eventName}
        </Text>
      </View>
      <View style={styles.content}>
        <ScrollView style={styles.box} contentContainerStyle={styles.description}>
          <Text style={styles.text}>{eventDescription}</Text>
        </ScrollView>
        <View style={styles.buttons}>
          {eventStatus === 's' ? <Button title={labels.comingSoonEllipsized} isDisabled style={styles.button} /> : null}
          {eventStatus === 'a' && enrolLabel ? (
            <Button title={enrolLabel} onPress={() => dispatch(openEventEnrolment(event))} style={styles.button} />
          ) : null}
          {links.length ? (
            <Button
              kind="outline"
              title={links.length > 1 ? labels.eventLinks : link.resourceName}
              onPress={() =>
                links.length > 1
                  ? open('eventSecondaryLinksScreen', { headerText: eventName, links, backgroundUri })
                  : openURL(link.link)
              }
              style={styles.button}
            />
          ) : null}
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'black' },
  behind: { ...StyleSheet.absoluteFill, backgroundColor: 'transparent' },
  strip: { padding: space.m, backgroundColor: COLOR.SHADE },
  title: { color: COLOR.WHITE, textAlign: 'center' },
  content: {
    flex: 1,
    width: '100%',
    maxWidth: MAX_CONTENT_WIDTH,
    alignSelf: 'center',
    justifyContent: 'space-between',
    gap: space.m,
    padding: space.m,
    // Leaves room for the dots below the pages.
    paddingBottom: space.xl,
  },
  box: { flexGrow: 0, flexShrink: 1, borderRadius: radius.m, backgroundColor: 'rgba(0, 0, 0, 0.65)' },
  // Keeps the text free of the arrows that turn the pages.
  description: { padding: space.m, paddingHorizontal: space.l },
  text: { color: COLOR.WHITE },
  buttons: { flexDirection: 'row', gap: space.s },
  button: { flex: 1 },
});
