const {
  AndroidConfig,
  withAndroidManifest,
  withGradleProperties,
  withPodfile,
} = require('expo/config-plugins');

/** The messages that Klaviyo's service would take come to the app by Firebase's, and only one service gets them. */
const withoutPushService = (config) =>
  withAndroidManifest(config, (settings) => {
    const manifest = AndroidConfig.Manifest.ensureToolsAvailable(settings.modResults);
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(manifest);
    const service = { 'android:name': 'com.klaviyo.pushFcm.KlaviyoPushService', 'tools:node': 'remove' };
    const others =
      application.service?.filter(({ $ }) => $['android:name'] !== service['android:name']) ?? [];
    application.service = [...others, { $: service }];
    return settings;
  });

/** Its module for places asks for the shopper's place at all times. */
const withoutLocation = (config) => {
  const forAndroid = withGradleProperties(config, (settings) => {
    const key = 'klaviyoIncludeLocation';
    const others = settings.modResults.filter((entry) => entry.type !== 'property' || entry.key !== key);
    settings.modResults = [...others, { type: 'property', key, value: 'false' }];
    return settings;
  });
  return withPodfile(forAndroid, (settings) => {
    const line = "ENV['KLAVIYO_INCLUDE_LOCATION'] = 'false'\n";
    const { modResults } = settings;
    if (!modResults.contents.includes(line)) modResults.contents = line + modResults.contents;
    return settings;
  });
};

/** The app sends Klaviyo profiles and events alone, so the rest of its SDK stays out of the phones' projects. */
module.exports = (config) => withoutPushService(withoutLocation(config));
