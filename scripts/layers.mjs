// Holds the packages to their layers: `node scripts/layers.mjs` names each import that breaks them.
import { readdirSync, readFileSync, realpathSync } from 'node:fs';
import { join, posix } from 'node:path';
import { fileURLToPath } from 'node:url';
import { root, workspace } from './tools.mjs';

/**
 * A module imports only from its own layer and from those before it. A folder that has a line of its own is none of the
 * package's line; braces hold folders of one layer. The README's table says what each layer is for.
 */
const layers = [
  'packages/platform',
  'packages/files',
  'packages/plovista-core',
  'packages/plovista-app',
  'packages/plovista-ui',
  'packages/shopify/data',
  'packages/shopify/actions',
  'packages/shopify/hooks',
  'packages/shopify',
  'packages/shopify-core-theme',
  'packages/uikit',
  'packages/shopify/demo',
  'packages/theme-halvorn',
  'packages/{plugins,extensions}',
  'local-backend',
  'e2e',
];

/** Layers that keep away from some of those before them. */
const strangers = {
  'packages/shopify/data': ['packages/plovista-ui'],
  'packages/shopify/actions': ['packages/plovista-ui'],
  'packages/shopify/hooks': ['packages/plovista-ui'],
};

/** Only the app put together and downloaded code get whole packages: all modules of one are slow to load. */
const takeWholePackages = ['index.ts', 'packages/plovista-app/bundleModules.ts'];

function foldersOf(layer) {
  const [, parent, names] = /^(.*)\{(.*)\}$/.exec(layer) ?? [];
  return names ? names.split(',').map((name) => parent + name) : [layer];
}

const places = layers.flatMap((layer, level) => foldersOf(layer).map((folder) => ({ folder, layer, level })));

const isIn = (folder, path) => path === folder || path.startsWith(`${folder}/`);

/** Where a module stands. A package's `register` names all of it, so it stands where its highest folder does. */
function placeOf(path) {
  const [, whole] = /^(packages\/[^/]+)\/register(?:\.ts)?$/.exec(path) ?? [];
  if (whole) return places.findLast(({ folder }) => isIn(whole, folder));
  const around = places.filter(({ folder }) => isIn(folder, path));
  return around.sort((one, other) => other.folder.length - one.folder.length)[0];
}

const packages = workspace();

/** The path of an imported module of this project, as seen from its root. */
function pathOf(name, file) {
  if (name.startsWith('.')) return posix.join(posix.dirname(file), name);
  const owner = packages.find((one) => isIn(one.name, name));
  return owner && owner.folder + name.slice(owner.name.length);
}

const isTest = (file) => /\.test\.|(^|\/)testing\//.test(file);

function findFault(file, path) {
  if (/^packages\/[^/]+(\/index)?$/.test(path) && !takeWholePackages.includes(file)) {
    return 'import the module that is needed, not the whole package';
  }
  // It hands on names from anywhere, and nothing of the app imports it.
  if (/^packages\/[^/]+\/index\.ts$/.test(file)) return undefined;
  const from = placeOf(file);
  const to = placeOf(path);
  if (!from || !to || isTest(file)) return undefined;
  const mayKnow = to.level <= from.level && !strangers[from.layer]?.includes(to.layer);
  return mayKnow ? undefined : `${from.layer} may not know ${to.layer}`;
}

const imports = /\b(?:from|import|require|requireActual|mock)\s*\(?\s*(['"`])([^'"`\n]+)\1/g;

/** What is wrong with a module's imports, a line for each. */
export function checkImports(file, code) {
  return [...code.matchAll(imports)].flatMap(({ 2: name, index }) => {
    const path = pathOf(name, file);
    const fault = path && findFault(file, path);
    if (!fault) return [];
    const line = code.slice(0, index).split('\n').length;
    return `${file}:${line} ${name}: ${fault}`;
  });
}

const read = (file) => readFileSync(join(root, file), 'utf8');

function allModules() {
  const folders = ['packages', 'local-backend', 'e2e', 'scripts', 'shop'];
  const inside = folders.flatMap((folder) =>
    readdirSync(join(root, folder), { recursive: true }).map((file) => `${folder}/${file}`),
  );
  return [...readdirSync(root), ...inside]
    .filter((file) => /\.(?:[jt]sx?|mjs)$/.test(file))
    .filter((file) => !file.includes('node_modules/'));
}

/** The README's table tells of the same layers, in the same order. */
function checkReadme() {
  const rows = [...read('README.md').matchAll(/^\| `([^`]+)` +\|/gm)].map(([, name]) => name);
  const told = rows.filter((name) => layers.includes(name) || name.startsWith('packages/'));
  return told.join() === layers.join()
    ? []
    : ['README.md: the layers in its table are not those of scripts/layers.mjs'];
}

const checkPackages = () =>
  packages.filter(({ folder }) => !placeOf(folder)).map(({ folder }) => `${folder}: it has no layer`);

// Run, and not imported by its test.
if (realpathSync(process.argv[1]) === fileURLToPath(import.meta.url)) {
  const faults = allModules().flatMap((file) => checkImports(file, read(file)));
  faults.push(...checkPackages(), ...checkReadme());
  for (const fault of faults) console.error(fault);
  process.exitCode = faults.length > 0 ? 1 : 0;
}
