import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { applyFilters } from '@plovista/core/hooks/bus';
import { createBuiltIns } from '@plovista/core/template/builtIns';
import { compileTemplate, hasTag } from '@plovista/core/template/compileTemplate';
import { standardNames } from '@plovista/core/template/standardNames';
import { useStateVars } from '@plovista/core/template/useStateVars';
import { registerTemplateFunctions } from '@plovista/shopify/data/format/templateFunctions';
import { renderHook } from '@testing-library/react-native';
import { type AnyNode, parse } from 'acorn';
import { transform } from 'esbuild';

/** What the templates of single settings see, each by the plug-in or view that reads it. */
const namesOfSettings = [
  'addValue',
  'amount',
  'currentCart',
  'difference',
  'optionKey',
  'optionValue',
  'order',
  'percentageValue',
  'product',
  'sku',
  'totalDifference',
  'totalValueLimit',
];

/** Fields that no code names: the shop's records, plug-ins or whoever opens a page may bring them. */
const openFields = [
  'bestseller_tag',
  'custom_pair_with',
  'hasPage',
  'new_tag',
  'otpCount',
  'sellingPlanAllocation',
];

/** It shows what becomes of templates that fail. */
const failsOnPurpose = 'local-backend/plovista/pages/showcase/templates.ts';

const root = join(__dirname, '..');

const modules = ['local-backend', 'packages', 'shop']
  .flatMap((folder) =>
    readdirSync(join(root, folder), { recursive: true }).map((file) => `${folder}/${file}`),
  )
  .filter((file) => /\.tsx?$/.test(file) && !/\.test\.|\/testing\//.test(file) && file !== failsOnPurpose);

/** Stands in a template for what only the running app puts there. */
const placeholder = '$_';

/** A path into the data of a page, which is put into templates elsewhere. */
const isPath = (text: string) =>
  /^[(!]*(?:block(?:Data|Item)|currentAction|pageState|plugins)\??[.[]/.test(text);

const isNode = (value: unknown): value is AnyNode => typeof value === 'object' && value !== null;

/** The templates of a module, and its code without them. */
async function readModule(file: string) {
  const source = readFileSync(join(root, file), 'utf8');
  // Most braces in pairs are those of a view's properties.
  if (!/(?<!=)\{\{|<%/.test(source)) return { file, templates: [], code: source };

  let { code } = await transform(source, { loader: 'tsx' });
  const constants = new Map<string, AnyNode>();
  const literals: AnyNode[] = [];
  const visit = (node: AnyNode) => {
    if (node.type === 'Literal' || node.type === 'TemplateLiteral') literals.push(node);
    if (node.type === 'VariableDeclarator' && node.id.type === 'Identifier' && node.init)
      constants.set(node.id.name, node.init);
    Object.values(node).flat().filter(isNode).forEach(visit);
  };
  visit(parse(code, { ecmaVersion: 'latest', sourceType: 'module' }));

  const textOf = (node?: AnyNode): string => {
    if (node?.type === 'Literal' && typeof node.value === 'string') return node.value;
    if (node?.type === 'Identifier' && constants.has(node.name)) return textOf(constants.get(node.name));
    if (node?.type !== 'TemplateLiteral') return placeholder;
    const values = node.expressions.map(textOf);
    return node.quasis.map(({ value }, index) => value.cooked + (values[index] ?? '')).join('');
  };
  const templates = literals.flatMap((node) => {
    const text = textOf(node);
    if (!hasTag(text) && !isPath(text)) return [];
    code = code.slice(0, node.start) + ' '.repeat(node.end - node.start) + code.slice(node.end);
    return hasTag(text) ? text : `{{${text}}}`;
  });
  return { file, templates, code };
}

/** What is wrong with a template. It is not run, so a name counts wherever it stands. */
function faultsOf(template: string, names: Set<string>, fields: Set<string>): string[] {
  const used = [...template.matchAll(/\.\s*([a-z_]\w*)/gi)].map(([, field = '']) => field);
  const faults = used.filter((field) => !fields.has(field)).map((field) => `nothing else names "${field}"`);
  try {
    compileTemplate(template, (name) => {
      if (!names.has(name)) faults.push(`there is no "${name}"`);
      return () => undefined;
    });
  } catch (error) {
    faults.push(String(error));
  }
  return faults;
}

test('every template in the app’s own pages can be read, and names only what there is', async () => {
  registerTemplateFunctions();
  const { result: ofBlocks } = renderHook(() => useStateVars({ currentAction: undefined }));
  const offered = { ...ofBlocks.current, ...createBuiltIns('ios'), ...standardNames };
  const names = new Set([
    ...Object.keys(applyFilters('parse-helper-functions', offered)),
    ...namesOfSettings,
    placeholder,
  ]);

  const read = await Promise.all(modules.map(readModule));
  const words = read.flatMap(({ code }) => code.match(/\w+/g) ?? []);
  const fields = new Set([...words, ...openFields]);
  const faults = read.flatMap(({ file, templates }) =>
    templates.flatMap((text) => faultsOf(text, names, fields).map((fault) => `${file}: ${fault}\n${text}`)),
  );
  expect(faults).toEqual([]);
});
