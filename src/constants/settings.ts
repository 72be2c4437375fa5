/**
 * What a build is set up with: hosts, keys and ids, from EXPO_PUBLIC_ variables.
 * The defaults are harmless and fit the stand-in server. docs/phones.md tells which a real build sets.
 */
const standInPort = process.env.EXPO_PUBLIC_STAND_IN_PORT;

/**
 * The stand-in server: on a port of its own beside the development server, from which phones load the app as well;
 * else where the page came from.
 */
const local =
  typeof document === 'undefined'
    ? `http://${/^https?:\/\/([^:/]+)/.exec(import.meta.url)?.[1] ?? 'localhost'}:${standInPort ?? 4180}`
    : standInPort
      ? `http://${document.location.hostname}:${standInPort}`
      : document.location.origin;

const iosGoogleClientId = process.env.EXPO_PUBLIC_GOOGLE_IOS_CLIENT_ID ?? '';

export const settings = {
  standInUrl: local,
  environment: process.env.EXPO_PUBLIC_ENVIRONMENT === 'prod' ? 'prod' : 'dev',
  vmxUrl: {
    dev: process.env.EXPO_PUBLIC_VMX_DEV_URL ?? `${local}/vmx/public/api/`,
    prodCn: process.env.EXPO_PUBLIC_VMX_CN_URL ?? `${local}/vmx-cn/public/api/`,
    prodGlobal: process.env.EXPO_PUBLIC_VMX_URL ?? `${local}/vmx/public/api/`,
  },
  lumarisUrl: {
    dev: process.env.EXPO_PUBLIC_LUMARIS_DEV_URL ?? `${local}/lumaris/api/`,
    prodCn: process.env.EXPO_PUBLIC_LUMARIS_CN_URL ?? `${local}/lumaris-cn/api/`,
    prodGlobal: process.env.EXPO_PUBLIC_LUMARIS_URL ?? `${local}/lumaris/api/`,
  },
  chatServerUrl: {
    dev: process.env.EXPO_PUBLIC_CHAT_DEV_URL ?? local,
    prodCn: process.env.EXPO_PUBLIC_CHAT_CN_URL ?? local,
    prodGlobal: process.env.EXPO_PUBLIC_CHAT_URL ?? local,
  },
  /** Where the boards of a room are shared that names no server. */
  annotationUrl: process.env.EXPO_PUBLIC_ANNOTATION_URL ?? `${local}/annotation`,
  /** The platform's web site, with its closing slash. */
  webUrl: process.env.EXPO_PUBLIC_WEB_URL ?? 'https://www.lumaris.example/',
  /** Its sites for China and for development. Links to any of the three open in the app. */
  webUrlCn: process.env.EXPO_PUBLIC_WEB_CN_URL ?? 'https://www.lumaris-cn.example/',
  webUrlDev: process.env.EXPO_PUBLIC_WEB_DEV_URL ?? `${local}/lumaris/`,
  /** An outside shop for sheet music. */
  sheetMusicShopUrl: process.env.EXPO_PUBLIC_SHEET_MUSIC_SHOP_URL ?? `${local}/lumaris/shop`,
  googleApiKey: process.env.EXPO_PUBLIC_GOOGLE_API_KEY ?? '',
  iosGoogleClientId,
  /** By which Google's sign-in comes back: its client id, back to front. */
  googleUrlScheme: (iosGoogleClientId || 'none.apps.googleusercontent.com').split('.').reverse().join('.'),
  serverGoogleClientId: process.env.EXPO_PUBLIC_GOOGLE_SERVER_CLIENT_ID ?? '',
  wechatAppId: process.env.EXPO_PUBLIC_WECHAT_APP_ID ?? 'wx0000000000000000',
  facebookAppId: process.env.EXPO_PUBLIC_FACEBOOK_APP_ID ?? '0',
  oneSignalAppId: process.env.EXPO_PUBLIC_ONESIGNAL_APP_ID ?? '',
  /** Where the scripts of the card gateway lie, with its closing slash. */
  braintreeScripts: process.env.EXPO_PUBLIC_BRAINTREE_SCRIPTS ?? `${local}/braintree/`,
  merchantName: process.env.EXPO_PUBLIC_MERCHANT_NAME ?? 'Velmora Examinations',
  supportEmail: process.env.EXPO_PUBLIC_SUPPORT_EMAIL ?? 'support@lumaris.example',
  examSupportEmail: process.env.EXPO_PUBLIC_EXAM_SUPPORT_EMAIL ?? 'support@velmora.example',
  /** Years and name of the platform's operator. */
  copyright: process.env.EXPO_PUBLIC_COPYRIGHT ?? '2017-2026 Lumaris',
} as const;
