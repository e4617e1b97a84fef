const { readFileSync, renameSync, writeFileSync } = require('node:fs');
const { dirname, join } = require('node:path');

const patches = ['http', 'storage', 'webView'];

function change(source, [before, after], whatFor) {
  if (source.includes(after)) return source;
  const parts = source.split(before);
  if (parts.length !== 2) throw new Error(whatFor);
  return parts.join(after);
}

/** Changes the sources of installed libraries as `patches/` says. Where that has been done, it does nothing. */
function patchLibraries(projectRoot) {
  for (const patch of patches) {
    const { library, changes } = require(`./patches/${patch}`);
    const folder = dirname(require.resolve(`${library}/package.json`, { paths: [projectRoot] }));
    for (const [name, replacements] of Object.entries(changes)) {
      const file = join(folder, name);
      const source = readFileSync(file, 'utf8');
      const whatFor = `${file} is no longer what patches/${patch}.js changes: see there what for`;
      const patched = replacements.reduce((text, replacement) => change(text, replacement, whatFor), source);
      if (patched === source) continue;
      // Other projects may share the file with this one, so it gets another one in its place.
      writeFileSync(`${file}.new`, patched);
      renameSync(`${file}.new`, file);
    }
  }
}

module.exports = patchLibraries;
if (require.main === module) patchLibraries(process.cwd());
