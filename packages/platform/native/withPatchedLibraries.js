const { relative } = require('node:path');
const { withDangerousMod, withProjectBuildGradle } = require('expo/config-plugins');
const patchLibraries = require('./patchLibraries');

/** Installing the packages again brings the libraries' own sources back, so each build looks after them too. */
const atEachBuild = (script) => `
def patches = ["node", "${script}"].execute(null, rootDir)
if (patches.waitFor() != 0) throw new GradleException(patches.err.text)
`;

/** Android's libraries are built with the changes in `patches/`. */
module.exports = (config) => {
  const patched = withDangerousMod(config, [
    'android',
    (settings) => {
      patchLibraries(settings.modRequest.projectRoot);
      return settings;
    },
  ]);
  return withProjectBuildGradle(patched, (settings) => {
    const { modRequest, modResults } = settings;
    const script = relative(modRequest.platformProjectRoot, require.resolve('./patchLibraries'));
    const step = atEachBuild(script.replaceAll('\\', '/'));
    if (!modResults.contents.includes(step)) modResults.contents += step;
    return settings;
  });
};
