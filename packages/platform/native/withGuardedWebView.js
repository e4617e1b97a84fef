const { relative } = require('node:path');
const { withDangerousMod, withProjectBuildGradle } = require('expo/config-plugins');
const patchWebView = require('./patchWebView');

/** Installing the packages again brings the library's own source back, so each build looks after it too. */
const atEachBuild = (script) => `
def webView = ["node", "${script}"].execute(null, rootDir)
if (webView.waitFor() != 0) throw new GradleException(webView.err.text)
`;

/** Only pages that may have them get the camera, the microphone and the shopper's place from Android's web view. */
module.exports = (config) => {
  const patched = withDangerousMod(config, [
    'android',
    (settings) => {
      patchWebView(settings.modRequest.projectRoot);
      return settings;
    },
  ]);
  return withProjectBuildGradle(patched, (settings) => {
    const { modRequest, modResults } = settings;
    const script = relative(modRequest.platformProjectRoot, require.resolve('./patchWebView'));
    const step = atEachBuild(script.replaceAll('\\', '/'));
    if (!modResults.contents.includes(step)) modResults.contents += step;
    return settings;
  });
};
