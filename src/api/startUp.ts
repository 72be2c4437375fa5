import { examBoard, platform, returns, returnsWith } from './endpoint';
import type { UserRecord } from './user';

/** The phone, as sign-in, sign-out and start-up report it; empty until it has been read. */
export type DeviceInfo = {
  deviceBrand: string | null;
  /** The model with its hardware name in brackets. */
  deviceId: string | null;
  deviceType: string | null;
  timeZone: string | null;
  os: string | null;
  osVersion: string | null;
  appVersion: string | null;
};

/** Switches that the server sets; one it leaves out is off. */
export type AppSettings = { isForceMobileSetup?: boolean; shouldShowQCSection?: boolean };

export type InitData = {
  /** Where exam videos go. */
  uploadVideoUrl: string;
  /** Shown on the home screens of the exam portal. */
  message: string;
  vmxVideoRegex: string;
  validVideoRegex: string;
  shareAppLink: string;
  lumarisUrl: string;
  chatServerUrl: string;
  /** Only sign-in tells it. */
  isFirstLogin?: boolean;
};

export type VersionData = {
  isOutdated: boolean;
  forceUpdate: boolean;
  androidDownloadPageLink: string;
  appStoreLink: string;
};

/** Where the server sees the phone; without a code when it can't tell. */
export type Location = { country_code?: string | null };

/** The app also starts without what may lack. */
export type AuthenticatedInitData = {
  initData?: InitData | null;
  location?: Location | null;
  versionData?: VersionData | null;
  user: UserRecord;
  appSettings?: AppSettings | null;
};
export type UnauthenticatedInitData = Pick<AuthenticatedInitData, 'location' | 'versionData' | 'appSettings'> & {
  initData?: Pick<InitData, 'lumarisUrl' | 'chatServerUrl'> | null;
};

/** `id` is the country's code, such as "AU"; `country` its name in the user's language. */
export type Country = { id: string; country: string; country_en: string };
export type Instrument = { id: number; instrumentName: string };
export type Grade = { id: number; gradeName: string };
/** A kind of place where a teacher teaches; the key "Others" asks for a text. */
export type TeachLocation = { key: string; label: string };

export type AffiliateValidationResult = { isValid: boolean; discount: number };

/** A group of questions with their answers. */
export type Faq = { section: string; data: { title: string; content: string }[] };

/** `aspectRatio` is the width divided by the height. */
export type Banner = { url: string; aspectRatio: number };
export type Banners = { referralBanner: Banner | null; homeAdminBanner: Banner | null };

export const getAuthenticatedInitData = examBoard.post(
  'v2/init/auth?version={version}&platform={platform}',
  ({ deviceInfo }: { deviceInfo: DeviceInfo }) => ({ deviceInfo }),
  returns<AuthenticatedInitData>,
);
export const getUnauthenticatedInitData = examBoard.get(
  'v3/init?version={version}&platform={platform}',
  returns<UnauthenticatedInitData>,
  { token: false },
);

export const getCountries = examBoard.get('countries', returns<{ countries: Country[] }>);
export const getInstruments = examBoard.get('instruments', returns<{ instruments: Instrument[] }>);
export const getGrades = examBoard.get('grades', returns<{ grades: Grade[] }>);
/** The grades that a student may enter on an instrument; without a student, those of the signed-in user. */
export const getGradesAbove = examBoard.get(
  'grades?instrumentid={instrumentId}&studentid={studentId?}',
  returns<{ grades: Grade[] }>,
);

export const validateAffiliationCode = examBoard.get(
  'affiliate/code/{affiliationCode}',
  returns<{ affiliateValidationResult: AffiliateValidationResult }>,
);
/** Also tells the type of the coupon. */
export const validateAffiliationCodeV2 = examBoard.get(
  'v2/affiliate/code/{affiliationCode}',
  returnsWith<{ affiliateValidationResult: AffiliateValidationResult & { type: number } }>({
    affiliateValidationResult: { discount: 0, type: 0 },
  }),
);

export const getFaq = platform.get('faqs', returns<{ faq: Faq[] }>);
/** `deviceType` is 1 for a tablet, 2 for a phone. */
export const getBanners = platform.get('banners?deviceType={deviceType}', returns<{ banners: Banners }>);
