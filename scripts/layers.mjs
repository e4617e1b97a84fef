// Holds the packages to their layers: `node scripts/layers.mjs` names each import that breaks them.
import { readdirSync, readFileSync, realpathSync } from 'node:fs';
import { join, posix } from 'node:path';
import { fileURLToPath } from 'node:url';
import { root, workspace } from './tools.mjs';

/**
 * A package is a layer: a module imports only from its own and from those before it. Only the shop has layers within,
 * and what stands in none of its folders here is above them. The README's table says what each layer is for.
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
  'packages/theme-halvorn',
  'packages/plugins',
  'packages/extensions',
  'packages/uikit',
  'packages/demo',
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

const isIn = (folder, path) => path === folder || path.startsWith(`${folder}/`);

/** The first that fits: the shop's inner folders stand before the shop. */
const layerOf = (path) => layers.find((layer) => isIn(layer, path));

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
  const from = layerOf(file);
  const to = layerOf(path);
  if (!from || !to || isTest(file)) return undefined;
  const mayKnow = layers.indexOf(to) <= layers.indexOf(from) && !strangers[from]?.includes(to);
  return mayKnow ? undefined : `${from} may not know ${to}`;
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
  packages.filter(({ folder }) => !layerOf(folder)).map(({ folder }) => `${folder}: it has no layer`);

// Run, and not imported by its test.
if (realpathSync(process.argv[1]) === fileURLToPath(import.meta.url)) {
  const faults = allModules().flatMap((file) => checkImports(file, read(file)));
  faults.push(...checkPackages(), ...checkReadme());
  for (const fault of faults) console.error(fault);
  process.exitCode = faults.length > 0 ? 1 : 0;
}
