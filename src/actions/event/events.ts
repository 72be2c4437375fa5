import * as api from '@/api/event';
import type { EventResource, MusicEvent } from '@/api/event';
import { STRING } from '@/constants/values';
import { event } from '@/reducers/event';
import { loader } from '@/actions/request';

const { IMG_BACKGROUND, LINK_EVENT } = STRING.EVENT_RES_TYPE;
const { updateEventStates, updateEventDetailsState } = event.actions;

type List = 'homeEventList' | 'currentEventList' | 'pastEventList' | 'auditionList' | 'competitionList';
type Flag = `is${Capitalize<List>}Loading`;

/** Loads one of the store's lists; `flag` says that it is on its way. */
const into = (list: List, ask: () => Promise<{ events: MusicEvent[] }>, flag?: Flag) => {
  const bring = loader(flag && (isLoading => updateEventStates({ prop: flag, value: isLoading })));
  return () => bring(ask, ({ events }, dispatch) => void dispatch(updateEventStates({ prop: list, value: events })));
};

/** For the pages that are swiped through. */
export const getAuditionsAndResources = into('auditionList', api.getAuditionListWithResources);
export const getCompetitionsAndResources = into('competitionList', api.getCompetitionListWithResources);

/** The picture behind an event, and the pages about it. */
export const sortResources = (resources: EventResource[] = []) => ({
  backgroundUri: resources.find(({ resourceType }) => resourceType === IMG_BACKGROUND)?.link ?? '',
  eventLinks: resources.filter(({ resourceType }) => resourceType === LINK_EVENT),
});

const resources = loader();
export const getResourcesForEvent = ({ eventId }: { eventId: number }) =>
  resources(
    () => api.getEventResources({ eventId }),
    (answer, dispatch) => {
      const { backgroundUri, eventLinks } = sortResources(answer.resources);
      dispatch(updateEventDetailsState({ prop: 'backgroundUri', value: backgroundUri }));
      dispatch(updateEventDetailsState({ prop: 'eventLinks', value: eventLinks }));
    },
  );

// No screen shows the lists below: the pages of events ask for theirs with the resources.

export const getHomeEvents = into('homeEventList', api.getHomeEventList, 'isHomeEventListLoading');
export const getCurrentEvents = into('currentEventList', api.getCurrentEventList, 'isCurrentEventListLoading');
export const getPastEvents = into('pastEventList', api.getPastEventList, 'isPastEventListLoading');
export const getAllAuditions = into('auditionList', api.getAuditionList, 'isAuditionListLoading');
export const getAllCompetitions = into('competitionList', api.getCompetitionList, 'isCompetitionListLoading');

const all = loader(value => updateEventStates({ prop: 'isCurrentEventListLoading', value }));
/** What goes on and what is over, in one request. */
export const getAllEvents = () =>
  all(api.getAllEventList, ({ currentEvents, pastEvents }, dispatch) => {
    dispatch(updateEventStates({ prop: 'currentEventList', value: currentEvents }));
    dispatch(updateEventStates({ prop: 'pastEventList', value: pastEvents }));
  });
