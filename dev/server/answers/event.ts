import * as api from '@/api';
import type { MusicEvent } from '@/api/event';
import { answer, refuse, type Request } from '../answer';
import {
  anyPeriod,
  eventOf,
  events,
  isAffiliationCode,
  performingGroups,
  priceIn,
  resourcesOf,
  type Enrolment,
  type HeldEvent,
} from '../world/events';
import { newestFirst } from '../world/notices';
import { inLang, type Lang, type Texts } from '../world/texts';
import { daysAgo, timestamp, zoned } from '../world/times';
import { isGoodCard } from '../world/wallets';
import { candidatesOf } from './user';

const dateOf = ({ days }: HeldEvent) => daysAgo(-days).slice(0, 10);

const eventFor = (event: HeldEvent, lang: Lang): MusicEvent => ({
  id: event.id,
  eventName: inLang(lang, event.name),
  eventDescription: inLang(lang, event.text),
  eventDate: dateOf(event),
  eventStatus: event.status,
  eventCategory: event.kind === 'competition' ? 1 : 2,
});
const resourcesFor = (event: HeldEvent, lang: Lang) => resourcesOf(event, texts => inLang(lang, texts));
const list = (lang: Lang, isListed: (event: HeldEvent) => boolean) => ({
  events: events.filter(isListed).map(event => eventFor(event, lang)),
});
const isPast = ({ status }: HeldEvent) => status === 'c';
const isCurrent = (event: HeldEvent) => !isPast(event);

answer(api.getHomeEventList, ({ lang }) => list(lang, ({ status }) => status === 'a'));
answer(api.getAllEventList, ({ lang }) => ({
  currentEvents: list(lang, isCurrent).events,
  pastEvents: list(lang, isPast).events,
}));
answer(api.getCurrentEventList, ({ lang }) => list(lang, isCurrent));
answer(api.getPastEventList, ({ lang }) => list(lang, isPast));

for (const [kind, plain, withResources] of [
  ['competition', api.getCompetitionList, api.getCompetitionListWithResources],
  ['audition', api.getAuditionList, api.getAuditionListWithResources],
] as const) {
  answer(plain as typeof api.getAuditionList, ({ lang }) => list(lang, event => event.kind === kind));
  answer(withResources as typeof api.getAuditionListWithResources, ({ lang }) => ({
    events: events
      .filter(event => event.kind === kind)
      .map(event => ({ ...eventFor(event, lang), resources: resourcesFor(event, lang) })),
  }));
}

const eventBy = (id: string) => events.find(event => event.id === Number(id)) ?? refuse(404);
answer(api.getEventResources, ({ args, lang }) => ({ resources: resourcesFor(eventBy(args.eventId), lang) }));

const ageGroup = ([ageLower, ageUpper, name]: [number | null, number | null, Texts], lang: Lang) => ({
  ageLower,
  ageUpper,
  ageGroupName: inLang(lang, name),
});

answer(api.getEventDetailsForEnrolment, request => {
  const { world, args, lang } = request;
  const event = eventBy(args.eventId);
  return {
    event: {
      id: event.id,
      eventName: inLang(lang, event.name),
      eventDate: dateOf(event),
      eventLocation: inLang(lang, event.place),
      qrEnabled: Number(event.takesCodes),
      subEvents: event.categories.map(category => ({
        key: category.id,
        label: inLang(lang, category.name),
        ...ageGroup(category.ages, lang),
        musicGroupName: inLang(lang, anyPeriod),
        duration: category.minutes,
        ...priceIn(world, category, args.country),
      })),
      studentList: candidatesOf(request),
    },
  };
});

answer(api.checkAffiliateCodeValidity, ({ body }) => ({ valid: isAffiliationCode(body.afCode) }));

type NewEnrolment = { subEventId: number | string; afCode: string; paymentMethodNonce?: string; country: string };

/** Nobody has two places in a category, and a place that costs something is paid for. */
function enrol(
  { world, user }: Pick<Request, 'world' | 'user'>,
  { subEventId, afCode, paymentMethodNonce = '', country }: NewEnrolment,
  studentId: number,
) {
  const { event, category } = eventOf(Number(subEventId)) ?? refuse(404);
  if (event.status !== 'a' || (afCode && !isAffiliationCode(afCode))) refuse(422);
  if (world.enrolments.some(one => one.categoryId === category.id && one.studentId === studentId)) refuse(409);
  const { price, currencyCode } = priceIn(world, category, country);
  if (price && !isGoodCard(paymentMethodNonce)) refuse(402);
  const enrolment: Enrolment = {
    id: world.newId(),
    byId: user.record.id,
    studentId,
    categoryId: category.id,
    date: timestamp(),
    isSubmitted: false,
    payment: price ? { id: world.newId(), currency: currencyCode, amount: price } : undefined,
    genreId: null,
    musicTitle: '',
    videoLink: '',
    photoIdUrl: '',
  };
  world.enrolments.push(enrolment);
  return { eventEnrolmentId: enrolment.id };
}
answer(api.enrolEventForStudent, request => enrol(request, request.body, request.user.record.id));
answer(api.enrolEventForTeacher, request => {
  const { key } = candidatesOf(request).find(one => one.key === Number(request.body.studentId)) ?? refuse(403);
  return enrol(request, request.body, key);
});

/** What the list and the form both show. */
function enrolmentFor({ world, lang }: Pick<Request, 'world' | 'lang'>, enrolment: Enrolment) {
  const { event, category } = eventOf(enrolment.categoryId)!;
  const { firstName, lastName } = world.personById(enrolment.studentId)!.record;
  return {
    id: enrolment.id,
    eventName: inLang(lang, event.name),
    subEventName: inLang(lang, category.name),
    musicGroupName: inLang(lang, anyPeriod),
    ...ageGroup(category.ages, lang),
    enrolmentStatus: enrolment.isSubmitted ? ('SC' as const) : ('SI' as const),
    firstName,
    lastName,
  };
}

answer(api.getEventEnrolmentList, request => ({
  eventEnrolmentList: newestFirst(request.world.enrolments.filter(({ byId }) => byId === request.user.record.id)).map(
    enrolment => ({ ...enrolmentFor(request, enrolment), enrolmentDateTime: zoned(enrolment.date) }),
  ),
}));

const ownEnrolment = ({ world, user, args }: Pick<Request<{ eventEnrolmentId: string }>, 'world' | 'user' | 'args'>) =>
  world.enrolments.find(({ id, byId }) => id === Number(args.eventEnrolmentId) && byId === user.record.id) ??
  refuse(404);

answer(api.getEventEnrolmentDetailsForEdit, request => {
  const enrolment = ownEnrolment(request);
  const { event, category } = eventOf(enrolment.categoryId)!;
  const { studentId, genreId, musicTitle, videoLink, photoIdUrl } = enrolment;
  return {
    eventEnrolment: {
      ...enrolmentFor(request, enrolment),
      eventId: event.id,
      eventLocation: inLang(request.lang, event.place),
      eventDate: dateOf(event),
      subEventId: category.id,
      ageGroupId: category.id,
      musicGroupId: 1,
      duration: category.minutes,
      genres: performingGroups.map((name, place) => ({ key: place + 1, label: inLang(request.lang, name) })),
      studentId,
      genreId,
      musicTitle,
      videoLink,
      photoIdUrl,
    },
  };
});

for (const row of [api.updateEventEnrolmentDetails, api.submitEventEnrolmentDetails] as const)
  answer(row as typeof api.updateEventEnrolmentDetails, request => {
    const enrolment = ownEnrolment(request);
    if (enrolment.isSubmitted) refuse(409);
    const { videoLink, genreId, musicTitle } = request.fields;
    const { photoId } = request.files;
    const photoIdUrl = photoId ? request.world.keepFile(photoId) : enrolment.photoIdUrl;
    const isSubmitted = row === api.submitEventEnrolmentDetails;
    if (isSubmitted && !(videoLink && genreId && musicTitle.trim() && photoIdUrl)) refuse(422);
    Object.assign(enrolment, { videoLink, genreId: Number(genreId) || null, musicTitle, photoIdUrl });
    if (isSubmitted) enrolment.isSubmitted = true;
    return {};
  });

answer(api.uploadEventEnrolmentVideo, request => {
  const enrolment = ownEnrolment(request);
  enrolment.videoLink = request.origin + request.world.keepFile(request.files.video_file ?? refuse(422));
  return { playbackUrl: enrolment.videoLink };
});
