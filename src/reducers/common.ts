import type { AppSettings, Banner, Country, DeviceInfo, Faq, Grade, Instrument, TeachLocation } from '@/api/startUp';
import { settings } from '@/constants/settings';
import { labels } from '@/i18n/labels';
import { slice } from './slice';

/** A record of the server as the pickers show it. */
export type Listed<Entry extends { id: number | string }> = Entry & { key: Entry['id']; label: string };

/** What an opened notification names. */
export type NotificationRecord = {
  notification_type_id: number | null;
  video_id?: number | null;
  booking_id?: number | null;
  booking_slot_id?: number | null;
  fund_txn_id?: number | null;
  organisation_id?: number | null;
  lesson_request_id?: number | null;
  chat_room?: string | null;
  booking_slot_change_request_id?: number | null;
  meet_id?: number | null;
  meet_schedule_id?: number | null;
  meet_change_request_id?: number | null;
  id?: number | null;
};

const states = [
  'New South Wales',
  'Queensland',
  'Victoria',
  'Tasmania',
  'Western Australia',
  'South Australia',
  'Northern Territories',
  'Australian Capital Territory',
];

const initialState = {
  countries: [] as Listed<Country>[],
  countryStates: states.map(state => ({ key: state, label: state })),
  recurringDaysInWeek: [
    { key: 0, label: labels.once },
    { key: null, label: labels.daily },
    ...[
      labels.sunday,
      labels.monday,
      labels.tuesday,
      labels.wednesday,
      labels.thursday,
      labels.friday,
      labels.saturday,
    ].map((label, day) => ({ key: day + 1, label })),
  ],
  institutionTypes: [] as TeachLocation[],
  drawerOpened: false,
  /** One busy flag for the whole app. */
  loading: false,
  loadingText: '',
  /** How far a file has come, of 100; null unless one is on its way. */
  loadingPercent: null as string | null,
  instruments: [] as Listed<Instrument>[],
  gradesAbove: [] as Listed<Grade>[],
  grades: [] as Listed<Grade>[],
  uploadVideoUrl: '',
  homeMessage: '',
  vmxVideoRegex: '',
  validVideoRegex: '',
  shareAppLink: `${settings.webUrl}start`,
  /** Address of the platform's API as the server gave it; its web site's address follows from it. */
  lumarisUrl: '',
  chatServerUrl: '',
  physicalCountryCode: '',
  isRefreshCountryFail: false,
  /** A link that waits until a screen can open it. */
  unExecutedDeepLink: '',
  isLoggedInScreen: false,
  currentScene: '',
  oneSignalPlayerId: '',
  getuiId: '',
  /** An opened notification that waits until a screen can open it. */
  unexecutedNotificationLaunch: { notification_type_id: null } as NotificationRecord,
  faqs: [] as Faq[],
  deviceInfo: {
    deviceBrand: null,
    deviceId: null,
    deviceType: null,
    timeZone: null,
    os: null,
    osVersion: null,
    appVersion: null,
  } as DeviceInfo,
  banners: { referralBanner: null as Banner | null, homeAdminBanner: null as Banner | null },
  isFirstLogin: false,
  isShowNetworkErrorModal: false,
  isWXInstalled: false,
  appSettings: { isForceMobileSetup: true, shouldShowQCSection: true } as AppSettings,
  /** How often all that was loaded has been given up since something of it couldn't be shown. */
  freshStarts: 0,
};

export const common = slice(
  initialState,
  ({ on, set, setIn, reset }) => ({
    openDrawer: on(state => {
      state.drawerOpened = true;
    }),
    closeDrawer: on(state => {
      state.drawerOpened = false;
    }),
    appStartsLoading: on(state => {
      state.loading = true;
    }),
    appDoneLoading: on(state => {
      state.loading = false;
      state.loadingText = '';
    }),
    updateCommonStates: set(),
    loadAnew: on(state => {
      state.freshStarts++;
    }),
    logoutUserSuccess: on(state => {
      state.banners = initialState.banners;
      state.isFirstLogin = false;
      state.loadingText = '';
      state.loadingPercent = null;
    }),
  }),
  { survivesLogout: true },
);
