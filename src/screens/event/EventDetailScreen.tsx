import { useEffect } from 'react';
import { getResourcesForEvent } from '@/actions/event/events';
import { Screen } from '@/components/screen/Screen';
import { labels } from '@/i18n/labels';
import { event } from '@/reducers/event';
import { useAppDispatch, useAppSelector } from '@/store';
import { EventPage } from './EventPage';

const { resetEventDetailsState } = event.actions;

/** The event that the store holds in `eventDetails`. */
export function EventDetailScreen() {
  const dispatch = useAppDispatch();
  const { eventId, eventStatus, backgroundUri, eventLinks, ...event } = useAppSelector(
    state => state.event.eventDetails,
  );
  useEffect(() => {
    if (eventId) void dispatch(getResourcesForEvent({ eventId }));
  }, [dispatch, eventId]);
  useEffect(
    () => () => {
      dispatch(resetEventDetailsState());
    },
    [dispatch],
  );

  return (
    <Screen
      title={eventStatus === 'c' ? labels.pastEvent : eventStatus === 's' ? labels.upcomingEvent : labels.currentEvent}
      canScroll={false}
    >
      {eventId && eventStatus ? (
        <EventPage event={{ ...event, id: eventId, eventStatus }} backgroundUri={backgroundUri} links={eventLinks} />
      ) : null}
    </Screen>
  );
}
