/*
 * Gives the client what it needs on starting and signing in, along with reference lists such as
 * countries, instruments, grades and banners. Most answers only read the world or fixed lists in
 * the user's language; starting with an account also renews the token, and the first login is
 * noted on the user.
 */
import * as api from '@/api';
import { answer, refuse, type Request } from '../answer';
import { couponOf } from '../world/discounts';
import { gradesFor } from '../world/exams';
import { recordOf } from '../world/people';
import { countries } from '../world/places';
import { banners, faq, grades, initData, instruments } from '../world/reference';

const appSettings = { isForceMobileSetup: true, shouldShowQCSection: true };

/**
 * Shared by both kinds of start, with or without an account. The login answer sends only
 * `appSettings` of this.
 */
const common = ({ world, origin }: Request) => ({
  location: { country_code: world.settings.country },
  versionData: {
    isOutdated: world.settings.isOutdated,
    forceUpdate: true,
    androidDownloadPageLink: `${origin}/lumaris/start`,
    appStoreLink: `${origin}/lumaris/start`,
  },
  appSettings,
});

answer(api.getUnauthenticatedInitData, request => ({
  ...common(request),
  initData: initData(request.lang, request.origin),
}));

/** Each start renews the token. */
answer(api.getAuthenticatedInitData, request => {
  const { world, user, token, lang, origin } = request;
  // The renewed token travels by way of the request, not in the answer's body.
  request.renewToken(world.renew(token));
  return { ...common(request), initData: initData(lang, origin), user: recordOf(user, lang) };
});

answer(api.getLoginInitData, ({ user, lang, origin }) => {
  // Read before the flag is set on the next line; the other way round no login would count as the
  // first.
  const isFirstLogin = !user.hasSignedIn;
  user.hasSignedIn = true;
  return { initData: { ...initData(lang, origin), isFirstLogin }, appSettings, user: recordOf(user, lang) };
});

/** Registration asks for a country, too. */
answer(api.getCountries, ({ lang }) => ({ countries: countries(lang) }), { needsUser: false });
answer(api.getInstruments, ({ lang }) => ({
  instruments: instruments(lang).map(({ id, name }) => ({ id, instrumentName: name })),
}));
answer(api.getGrades, ({ lang }) => ({ grades: grades(lang) }));
// A missing, zero or unreadable `studentid` falls back to the user's own id.
answer(api.getGradesAbove, ({ world, user, args, lang }) => ({
  grades: gradesFor(world, Number(args.studentid) || user.record.id, Number(args.instrumentid), lang),
}));

// Both versions get the same answer; the cast lets one handler serve the two rows.
for (const row of [api.validateAffiliationCode, api.validateAffiliationCodeV2] as const)
  answer(row as typeof api.validateAffiliationCodeV2, ({ args }) => {
    const coupon = couponOf(args.affiliationCode);
    // The coupon is spread last, so its values replace the zeros. Without a coupon the spread adds
    // nothing, leaving `isValid` false and `discount` 0.
    return { affiliateValidationResult: { isValid: Boolean(coupon), discount: 0, type: 0, ...coupon } };
  });

answer(api.getFaq, ({ lang }) => ({ faq: faq(lang) }));
// The device type arrives as text, so it is compared with '1' and '2' as strings; anything else
// gives 422.
answer(api.getBanners, ({ args, lang }) =>
  ['1', '2'].includes(args.deviceType) ? { banners: banners(lang) } : refuse(422),
);
