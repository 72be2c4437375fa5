import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { getAuditionsAndResources, getCompetitionsAndResources, sortResources } from '@/actions/event/events';
import type { MusicEvent } from '@/api/event';
import { Carousel } from '@/components/list/Carousel';
import { Await } from '@/components/screen/Await';
import { Notice } from '@/components/screen/Notice';
import { Screen } from '@/components/screen/Screen';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { event } from '@/reducers/event';
import { useAppDispatch, useAppSelector } from '@/store';
import type { SceneProps } from '@/utils/navigation';
import { EventPage } from './EventPage';

const { updateEventStates } = event.actions;

const kinds = {
  competition: { title: 'competitions', list: 'competitionList', load: getCompetitionsAndResources },
  audition: { title: 'auditions', list: 'auditionList', load: getAuditionsAndResources },
} as const;

/** The competitions or the auditions, one beside the other. */
export function EventDetailSwiperScreen({ route: { params } }: SceneProps<'eventDetailSwiperScreen'>) {
  const dispatch = useAppDispatch();
  const { title, list, load } = kinds[params.eventType];
  const events = useAppSelector(state => state.event[list]);
  const [isLoaded, setLoaded] = useState(false);
  useEffect(
    () => () => {
      dispatch(updateEventStates({ prop: list, value: [] }));
    },
    [dispatch, list],
  );

  return (
    <Screen title={labels[title]} canScroll={false}>
      <Await isThere={isLoaded} load={async () => setLoaded(await dispatch(load()))}>
        {events.length ? (
          <Carousel
            data={events}
            keyExtractor={({ id }) => String(id)}
            renderItem={event => <Page event={event} />}
            style={styles.fill}
          />
        ) : (
          <Notice icon="event" text={messages.thereIsNoEventsCurrently} />
        )}
      </Await>
    </Screen>
  );
}

function Page({ event }: { event: MusicEvent }) {
  const { backgroundUri, eventLinks } = sortResources(event.resources);
  return <EventPage event={event} backgroundUri={backgroundUri} links={eventLinks} />;
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
