const { withAndroidManifest, withInfoPlist } = require('expo/config-plugins');

const schemes = Object.keys(require('../paymentApps.json'));

const viewing = (scheme) => ({
  action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
  data: [{ $: { 'android:scheme': scheme } }],
});

/** The checkout sheet opens a payment app when the phone says that there is one, and a phone says so only of these. */
module.exports = (config) => {
  const forAndroid = withAndroidManifest(config, (settings) => {
    const { manifest } = settings.modResults;
    manifest.queries ??= [{}];
    const [queries] = manifest.queries;
    const isOurs = ({ data = [] }) => data.some(({ $ }) => schemes.includes($['android:scheme']));
    const others = (queries.intent ?? []).filter((intent) => !isOurs(intent));
    queries.intent = [...others, ...schemes.map(viewing)];
    return settings;
  });
  return withInfoPlist(forAndroid, (settings) => {
    const { modResults } = settings;
    const others = modResults.LSApplicationQueriesSchemes ?? [];
    modResults.LSApplicationQueriesSchemes = [...new Set([...others, ...schemes])];
    return settings;
  });
};
