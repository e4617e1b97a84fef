const { readFileSync } = require('node:fs');
const { resolve } = require('node:path');
const { withInfoPlist } = require('expo/config-plugins');

/**
 * The login by Google comes back to the app by an address that Firebase's file names. Where it does not, an iPhone ends the
 * app at a tap on Google's button, and the shop can switch that button on in apps that are long on their phones.
 */
module.exports = (config) =>
  withInfoPlist(config, (settings) => {
    const file = resolve(settings.modRequest.projectRoot, settings.ios.googleServicesFile);
    if (readFileSync(file, 'utf8').includes('<key>REVERSED_CLIENT_ID</key>')) return settings;
    throw new Error(
      `${file} has no REVERSED_CLIENT_ID: switch on the sign-in by Google in the Firebase project, and take the file from there again`,
    );
  });
