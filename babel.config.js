/**
 * Babel and not Metro turns imports and exports into calls: Metro makes a getter of each export, which takes longer, both
 * to make at the start and to read.
 */
const modules = { disableImportExportTransform: false };

/** In a browser animations run beside everything else: the texts for a phone's second engine would only add weight. */
const worklets = ['react-native-worklets/plugin', { omitNativeOnlyData: true }];

module.exports = (api) => {
  const isWeb = api.caller((caller) => caller?.platform === 'web');
  if (!isWeb) return { presets: [['babel-preset-expo', modules]] };
  return { presets: [{ plugins: [worklets] }, ['babel-preset-expo', { ...modules, reanimated: false }]] };
};
