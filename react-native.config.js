const { existsSync } = require('node:fs');
const { join } = require('node:path');

const firebaseFiles = ['google-services.json', 'GoogleService-Info.plist'];
const hasFirebase = firebaseFiles.every((name) => existsSync(join(__dirname, name)));

/** What Xcode runs for crash reports ends the build where Firebase's file is missing. */
const withoutReports = { platforms: { ios: { scriptPhases: [] } } };

module.exports = {
  dependencies: hasFirebase ? {} : { '@react-native-firebase/crashlytics': withoutReports },
};
