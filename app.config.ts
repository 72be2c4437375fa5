import type { ExpoConfig } from 'expo/config';
import { settings } from './src/constants/settings.ts';
import { permissionReasons } from './src/i18n/permissionReasons.ts';

const { camera, microphone, photos, savePhotos, calendar, tracking } = permissionReasons.en;
const appId = 'com.farnlow.tovanixmobile';
const isForStores = settings.environment === 'prod';
const webHosts = [settings.webUrl, settings.webUrlCn].map(url => new URL(url).host);

const hostsOf = ({ prodGlobal, prodCn }: { prodGlobal: string; prodCn: string }) =>
  [prodGlobal, prodCn].map(url => new URL(url).hostname);
const chatHosts = hostsOf(settings.chatServerUrl);
/** The servers that a build for the stores reaches over https only. The chat may have none, also on a port of theirs. */
const safeHosts = [settings.vmxUrl, settings.lumarisUrl].flatMap(hostsOf).filter(host => !chatHosts.includes(host));

/** The web links that open in the app, as docs/phones.md lists them for the web sites. Other pages stay in the browser. */
const linkPaths = [
  '/start',
  '/video/',
  '/t/',
  '/yt/',
  '/s/',
  '/ys/',
  '/school/',
  '/r/',
  '/exr/',
  '/invite/',
  '/password/reset/',
];

/** Vendors' packages bring these along; the app needs none of them. */
const unwantedPermissions = [
  'ACCESS_ADSERVICES_AD_ID',
  'ACCESS_ADSERVICES_ATTRIBUTION',
  'ACCESS_ADSERVICES_CUSTOM_AUDIENCE',
  'ACCESS_ADSERVICES_TOPICS',
  'ACCESS_BACKGROUND_LOCATION',
  'ACCESS_COARSE_LOCATION',
  'ACCESS_FINE_LOCATION',
  'GET_TASKS',
  'QUERY_ALL_PACKAGES',
  'READ_MEDIA_AUDIO',
  'READ_MEDIA_IMAGES',
  'READ_MEDIA_VIDEO',
  'READ_MEDIA_VISUAL_USER_SELECTED',
  'READ_PHONE_STATE',
  'SCHEDULE_EXACT_ALARM',
  'SYSTEM_ALERT_WINDOW',
].map(name => `android.permission.${name}`);

const config: ExpoConfig = {
  name: 'LUMARIS',
  slug: 'tovanixmobile',
  version: process.env.APP_VERSION,
  platforms: ['ios', 'android', 'web'],
  // Phones are held upright by the app itself: "portrait" here would forbid them the sideways views for good.
  orientation: 'default',
  icon: './src/img/icon.png',
  scheme: ['lumarisapp', `${appId}.payments`, `${appId}.alipay`],
  locales: Object.fromEntries(
    Object.entries(permissionReasons).map(([language, reasons]) => [
      language,
      {
        ios: {
          NSCameraUsageDescription: reasons.camera,
          NSMicrophoneUsageDescription: reasons.microphone,
          NSPhotoLibraryUsageDescription: reasons.photos,
          NSPhotoLibraryAddUsageDescription: reasons.savePhotos,
          NSCalendarsUsageDescription: reasons.calendar,
          NSCalendarsFullAccessUsageDescription: reasons.calendar,
          NSUserTrackingUsageDescription: reasons.tracking,
        },
      },
    ]),
  ),
  ios: {
    bundleIdentifier: appId,
    buildNumber: process.env.BUILD_NUMBER ?? '1',
    appleTeamId: process.env.APPLE_TEAM_ID,
    supportsTablet: true,
    userInterfaceStyle: 'light',
    usesAppleSignIn: true,
    scheme: settings.wechatAppId,
    associatedDomains: webHosts.map(host => `applinks:${host}`),
    entitlements: { 'aps-environment': isForStores ? 'production' : 'development' },
    config: { usesNonExemptEncryption: false },
    infoPlist: {
      LSApplicationQueriesSchemes: [
        'weixin',
        'weixinULAPI',
        'weixinURLParamsAPI',
        'alipay',
        'fbapi',
        'fb-messenger-share-api',
        'mailto',
      ],
      // On iPhones a call goes on while the person looks at another app, or the phone is locked.
      UIBackgroundModes: ['remote-notification', 'audio'],
      // News, pictures, films of others and the chat may have no https. The app's own servers do, but for those of development.
      NSAppTransportSecurity: {
        NSAllowsArbitraryLoads: true,
        NSExceptionDomains: Object.fromEntries(
          isForStores ? safeHosts.map(host => [host, { NSExceptionAllowsInsecureHTTPLoads: false }]) : [],
        ),
      },
    },
  },
  android: {
    package: appId,
    versionCode: Number(process.env.BUILD_NUMBER ?? 1),
    adaptiveIcon: { foregroundImage: './src/img/adaptive-icon.png', backgroundColor: '#C3262F' },
    intentFilters: [
      {
        action: 'VIEW',
        autoVerify: true,
        category: ['BROWSABLE', 'DEFAULT'],
        data: webHosts.flatMap(host => linkPaths.map(pathPrefix => ({ scheme: 'https', host, pathPrefix }))),
      },
    ],
    permissions: ['android.permission.MODIFY_AUDIO_SETTINGS'],
    blockedPermissions: [...unwantedPermissions, 'com.google.android.gms.permission.AD_ID'],
  },
  web: { bundler: 'metro', output: 'single', favicon: './src/img/favicon.png' },
  // Granular: what only later screens share doesn't load before the first one.
  experiments: { reactCompiler: true, chunking: { mode: 'granular' } },
  plugins: [
    'expo-apple-authentication',
    'expo-localization',
    ['expo-secure-store', { faceIDPermission: false }],
    ['expo-audio', { microphonePermission: microphone, enableBackgroundPlayback: false }],
    ['expo-calendar', { calendarPermission: calendar, remindersPermission: false }],
    ['expo-image-picker', { photosPermission: photos, cameraPermission: camera, microphonePermission: microphone }],
    ['expo-camera', { cameraPermission: camera, microphonePermission: microphone, recordAudioAndroid: true }],
    ['expo-media-library', { photosPermission: photos, savePhotosPermission: savePhotos, granularPermissions: [] }],
    ['expo-screen-orientation', { initialOrientation: 'PORTRAIT_UP' }],
    [
      'react-native-fbsdk-next',
      {
        appID: settings.facebookAppId,
        clientToken: process.env.FACEBOOK_CLIENT_TOKEN ?? 'none',
        displayName: 'LUMARIS',
        scheme: `fb${settings.facebookAppId}`,
        isAutoInitEnabled: true,
        iosUserTrackingPermission: tracking,
      },
    ],
    ['@react-native-google-signin/google-signin', { iosUrlScheme: settings.googleUrlScheme }],
    ['expo-splash-screen', { image: './src/img/splash-icon.png', imageWidth: 200, backgroundColor: '#FFFFFF' }],
    ['./plugins/lightTheme', '#C3262F'],
    './plugins/noLocation',
    './plugins/launchLink',
    './plugins/simulator',
    ['./plugins/notificationIcon', 'src/img/notification-icon.png'],
    [
      './plugins/getui',
      { appId: process.env.GETUI_APP_ID, appKey: process.env.GETUI_APP_KEY, appSecret: process.env.GETUI_APP_SECRET },
    ],
    [
      'expo-build-properties',
      {
        android: {
          // As on iPhones.
          usesCleartextTraffic: true,
          // Release builds would throw away what these call by name.
          extraProguardRules: ['com.tencent', 'com.alipay', 'com.igexin', 'com.getui']
            .map(name => `-keep class ${name}.** { *; }\n-dontwarn ${name}.**`)
            .join('\n'),
          manifestQueries: {
            package: ['com.eg.android.AlipayGphone'],
            intent: [{ action: 'SENDTO', data: { scheme: 'mailto' } }],
          },
        },
      },
    ],
  ],
};

export default config;
