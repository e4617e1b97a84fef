const { existsSync } = require('node:fs');
const shop = require('./shop.json');

/** What a Firebase project gives for its apps. A build without them goes without push, crash reports and traces. */
const firebase = { android: './google-services.json', ios: './GoogleService-Info.plist' };
const hasFirebase = Object.values(firebase).every((file) => existsSync(file));

/** Push messages on an iPhone. Xcode puts the service for shops in the place of the one for development. */
const iosPush = {
  entitlements: { 'aps-environment': 'development' },
  infoPlist: { UIBackgroundModes: ['remote-notification'] },
};

/** An iPhone says why a page in the app wants these, and ends an app that doesn't. */
const iosPurposes = {
  NSCameraUsageDescription: 'In a video call, our stylists see what you show them.',
  NSMicrophoneUsageDescription: 'In a video call, our stylists hear you.',
  NSPhotoLibraryAddUsageDescription: 'You can keep pictures that you see on our pages.',
  // Nothing asks for it. But libraries could, and the shop for apps refuses one that then has no text.
  NSPhotoLibraryUsageDescription: 'You can send us pictures of yours.',
  NSSpeechRecognitionUsageDescription: 'You can say what you are looking for.',
};

/**
 * How an iPhone's project is put together. Firebase's modules, linked statically, are reported not to compile with the
 * ready-made core of React Native 0.84 and later. Where that happens, `buildReactNativeFromSource: true` is the way out.
 */
const iosBuild = {
  // iOS 27 ends an app that is built for it without them.
  enableSceneSupport: true,
  useFrameworks: 'static',
  // Beside static frameworks, Firebase's modules don't find each other as frameworks of their own.
  forceStaticLinking: [
    'RNFBApp',
    'RNFBAnalytics',
    'RNFBAuth',
    'RNFBCrashlytics',
    'RNFBInstallations',
    'RNFBMessaging',
    'RNFBPerf',
    'RNFBRemoteConfig',
  ],
  // `react-native-fbsdk-next` takes later ones too, which are reported to break it.
  extraPods: [{ name: 'FBSDKCoreKit', version: '18.0.1' }],
};

/** Links to the shop's web site open in the app. */
const webDomains = [shop.webDomain, `www.${shop.webDomain}`];

const fontFile = (family, face) =>
  `./node_modules/@expo-google-fonts/${family.toLowerCase()}/${face}/${family}_${face}.ttf`;
const font = (fontFamily, path) => ({ fontFamily, fontDefinitions: [{ path, weight: 400 }] });

/** Android lacks the typefaces that the settings name; these have the same measures. */
const usualFonts = [
  font('Helvetica', fontFile('Arimo', '400Regular')),
  font('Helvetica-Bold', fontFile('Arimo', '700Bold')),
];

/** The themes' own typefaces. An iPhone knows their faces by the names in their files, which are the same. */
const themeFonts = {
  'Arimo-Regular': fontFile('Arimo', '400Regular'),
  'Arimo-Medium': fontFile('Arimo', '500Medium'),
  'Arimo-SemiBold': fontFile('Arimo', '600SemiBold'),
  'Arimo-Bold': fontFile('Arimo', '700Bold'),
  'Lora-Regular': fontFile('Lora', '400Regular'),
  'Lora-Medium': fontFile('Lora', '500Medium'),
  'Lora-Bold': fontFile('Lora', '700Bold'),
};

/** @type {import('expo/config').ExpoConfig} */
module.exports = {
  name: 'Halvorn Company',
  slug: 'halvorn',
  version: '1.7.1387',
  scheme: shop.linkScheme,
  orientation: 'portrait',
  userInterfaceStyle: 'automatic',
  icon: './assets/icon.png',
  ios: {
    bundleIdentifier: 'com.halvorn.shop',
    buildNumber: '1387',
    // It encrypts only what it sends by HTTPS and keeps in the keychain.
    config: { usesNonExemptEncryption: false },
    supportsTablet: false,
    // `expo-file-system` looks whether there is room for a file. Its ready-made build leaves out the list that says so.
    privacyManifests: {
      NSPrivacyAccessedAPITypes: [
        {
          NSPrivacyAccessedAPIType: 'NSPrivacyAccessedAPICategoryDiskSpace',
          NSPrivacyAccessedAPITypeReasons: ['E174.1'],
        },
      ],
    },
    associatedDomains: webDomains.map((domain) => `applinks:${domain}`),
    infoPlist: { ...iosPurposes, ...(hasFirebase && iosPush.infoPlist) },
    ...(hasFirebase && { googleServicesFile: firebase.ios, entitlements: iosPush.entitlements }),
  },
  android: {
    package: 'com.halvorn.shop',
    versionCode: 1387,
    intentFilters: [
      {
        action: 'VIEW',
        autoVerify: true,
        category: ['BROWSABLE', 'DEFAULT'],
        data: webDomains.map((host) => ({ scheme: 'https', host })),
      },
    ],
    permissions: ['CAMERA', 'RECORD_AUDIO', 'MODIFY_AUDIO_SETTINGS'].map(
      (name) => `android.permission.${name}`,
    ),
    // The template asks for these.
    blockedPermissions: ['SYSTEM_ALERT_WINDOW', 'READ_EXTERNAL_STORAGE'].map(
      (name) => `android.permission.${name}`,
    ),
    ...(hasFirebase && { googleServicesFile: firebase.android }),
    adaptiveIcon: { backgroundColor: '#000000', foregroundImage: './assets/icon.png' },
  },
  web: { bundler: 'metro', output: 'single', favicon: './assets/icon.png' },
  plugins: [
    ...(hasFirebase
      ? [
          '@react-native-firebase/app',
          '@react-native-firebase/auth',
          '@react-native-firebase/perf',
          '@react-native-firebase/crashlytics',
          '@react-native-google-signin/google-signin',
          './packages/platform/native/withGoogleLogin',
        ]
      : []),
    ...(shop.facebook?.appId
      ? [
          [
            'react-native-fbsdk-next',
            {
              appID: shop.facebook.appId,
              clientToken: shop.facebook.clientToken,
              displayName: 'Halvorn Company',
              scheme: `fb${shop.facebook.appId}`,
              // It follows nobody before the shopper has agreed.
              isAutoInitEnabled: false,
              autoLogAppEventsEnabled: false,
              advertiserIDCollectionEnabled: false,
            },
          ],
        ]
      : []),
    [
      'expo-tracking-transparency',
      {
        userTrackingPermission:
          'This identifier will be used to collect Crash Data and in-app activity in order to improve functionalities and user engagement',
      },
    ],
    ['expo-build-properties', { ios: iosBuild }],
    './packages/platform/native/withKlaviyo',
    './packages/platform/native/withDownloads',
    './packages/platform/native/withPaymentApps',
    './packages/platform/native/withPatchedLibraries',
    './packages/platform/native/withLaunchIntent',
    [
      './packages/platform/native/withNotificationIcon',
      { icon: './assets/notification.xml', color: '#14161c' },
    ],
    ['expo-splash-screen', { image: './assets/splash.png', backgroundColor: '#ffffff' }],
    ['expo-secure-store', { faceIDPermission: false }],
    'expo-localization',
    [
      'expo-location',
      {
        locationWhenInUsePermission: 'Pages such as our store finder show what is near you.',
        locationAlwaysPermission: false,
        locationAlwaysAndWhenInUsePermission: false,
        // Nothing asks for this. But the library could, and the shop for apps refuses one that then has no text.
        motionUsagePermission: 'The app does not follow how you move.',
      },
    ],
    'expo-web-browser',
    'expo-video',
    [
      'expo-font',
      {
        android: {
          fonts: [...usualFonts, ...Object.entries(themeFonts).map(([name, path]) => font(name, path))],
        },
        ios: { fonts: Object.values(themeFonts) },
      },
    ],
  ],
  experiments: { reactCompiler: true },
};
