const { copyFileSync, mkdirSync } = require('node:fs');
const { join } = require('node:path');
const {
  AndroidConfig,
  withAndroidColors,
  withAndroidManifest,
  withDangerousMod,
} = require('expo/config-plugins');

const name = 'notification_icon';

/** Android draws what a push message's icon covers in one colour. Of the app's own icon that is a plain square. */
module.exports = (config, { icon, color }) => {
  const withShape = withDangerousMod(config, [
    'android',
    (settings) => {
      const { platformProjectRoot, projectRoot } = settings.modRequest;
      const folder = join(platformProjectRoot, 'app/src/main/res/drawable');
      mkdirSync(folder, { recursive: true });
      copyFileSync(join(projectRoot, icon), join(folder, `${name}.xml`));
      return settings;
    },
  ]);
  const withColor = withAndroidColors(withShape, (settings) => {
    AndroidConfig.Colors.assignColorValue(settings.modResults, { name, value: color });
    return settings;
  });
  return withAndroidManifest(withColor, (settings) => {
    const manifest = AndroidConfig.Manifest.ensureToolsAvailable(settings.modResults);
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(manifest);
    const point = (what, resource) =>
      AndroidConfig.Manifest.addMetaDataItemToMainApplication(
        application,
        `com.google.firebase.messaging.default_notification_${what}`,
        resource,
        'resource',
      );
    point('icon', `@drawable/${name}`);
    point('color', `@color/${name}`);
    // The module for push messages brings a colour of its own.
    const tint = application['meta-data'].find(({ $ }) => $['android:resource'] === `@color/${name}`);
    tint.$['tools:replace'] = 'android:resource';
    return settings;
  });
};
