const { withAndroidManifest } = require('expo/config-plugins');

const storage = 'android.permission.WRITE_EXTERNAL_STORAGE';

/** A page in a web view can have the phone save a file. Only up to Android 9 that takes the right to write its storage. */
module.exports = (config) =>
  withAndroidManifest(config, (settings) => {
    for (const { $: permission } of settings.modResults.manifest['uses-permission'] ?? []) {
      if (permission['android:name'] === storage) permission['android:maxSdkVersion'] = '28';
    }
    return settings;
  });
