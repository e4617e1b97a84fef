const { existsSync, readFileSync, renameSync, writeFileSync } = require('node:fs');
const { dirname, join } = require('node:path');

const patches = ['http', 'storage', 'touches', 'webView'];

function change(source, [before, after], whatFor) {
  const parts = source.split(before);
  if (parts.length !== 2) throw new Error(whatFor);
  return parts.join(after);
}

/** Other projects may share a file with this one, and other builds read it just now, so it gets another one in its place. */
function write(file, text) {
  const fresh = `${file}.${process.pid}`;
  writeFileSync(fresh, text);
  renameSync(fresh, file);
}

/**
 * The library's own text, which is kept beside the file, so that a patch that was changed starts from there. Where none is kept
 * yet, the file may be patched already, also by a build that runs just now: that is taken back.
 */
function readOriginal(file, replacements) {
  const original = `${file}.original`;
  if (!existsSync(original)) {
    const source = readFileSync(file, 'utf8');
    write(
      original,
      replacements.reduceRight((text, [before, after]) => text.replace(after, () => before), source),
    );
  }
  return readFileSync(original, 'utf8');
}

/** Changes the sources of installed libraries as `patches/` says. Where that has been done, it does nothing. */
function patchLibraries(projectRoot) {
  for (const patch of patches) {
    const { library, changes } = require(`./patches/${patch}`);
    const folder = dirname(require.resolve(`${library}/package.json`, { paths: [projectRoot] }));
    for (const [name, replacements] of Object.entries(changes)) {
      const file = join(folder, name);
      const whatFor = `${file} is no longer what patches/${patch}.js changes: see there what for`;
      const patched = replacements.reduce(
        (text, replacement) => change(text, replacement, whatFor),
        readOriginal(file, replacements),
      );
      if (patched !== readFileSync(file, 'utf8')) write(file, patched);
    }
  }
}

module.exports = patchLibraries;
if (require.main === module) patchLibraries(process.cwd());
