/** In a browser animations run beside everything else: the texts for a phone's second engine would only add weight. */
const worklets = ['react-native-worklets/plugin', { omitNativeOnlyData: true }];

module.exports = (api) => {
  const isWeb = api.caller((caller) => caller?.platform === 'web');
  if (!isWeb) return { presets: ['babel-preset-expo'] };
  return { presets: [{ plugins: [worklets] }, ['babel-preset-expo', { reanimated: false }]] };
};
