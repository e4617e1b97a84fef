/*
 * Checks the arguments of native calls against the specifications that the app's libraries ship.
 * The dependencies in package.json yield source folders, which React Native's codegen turns into a
 * schema for one platform. From that, readSpecifications builds a map keyed by module and method,
 * and returns a checker that walks the given values along the declared types. An empty string
 * means acceptance throughout; other text says what is wrong.
 */
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { join } from 'node:path';
import { root } from '../../scripts/tools.mjs';
import type { Outside } from './native/outside';

interface Type {
  type: string;
  /** Of an alias. */
  name?: string;
  /**
   * The wrapped type, when this one is nullable.
   */
  typeAnnotation?: Type;
  elementType?: Type;
  properties?: Field[];
}

interface Field {
  name: string;
  optional: boolean;
  typeAnnotation: Type;
}

interface NativeModule {
  type: string;
  moduleName: string;
  excludedPlatforms?: string[];
  /**
   * Alias names are looked up per module, so each method carries its module's map with it.
   */
  aliasMap: Record<string, Type>;
  spec: { methods: { name: string; typeAnnotation: Type & { params?: Field[] } }[] };
}

interface Method {
  params: Field[];
  aliasMap: Record<string, Type>;
}

type ReadSpecifications = (folders: string[], platform: string) => { modules: Record<string, NativeModule> };

const readJson = (path: string) => JSON.parse(readFileSync(join(root, path), 'utf8'));

/** Where the app's libraries say what their native side takes. */
const folders = Object.keys(readJson('package.json').dependencies).flatMap((name): string[] => {
  const { codegenConfig } = readJson(`node_modules/${name}/package.json`);
  // An empty list lets flatMap drop a library that has nothing for codegen.
  if (!codegenConfig) return [];
  const { jsSrcsDir } = codegenConfig.libraries?.[0] ?? codegenConfig;
  return [join(root, 'node_modules', name, jsSrcsDir)];
});

/** By the tool that makes of it, in the builds of phones, what stands between the app and that side. */
function readModules(platform: Outside['platform']): NativeModule[] {
  // Resolves in two steps, first React Native from here, then codegen from React Native, so the
  // tool is the one that React Native itself would find, even if the app doesn't depend on it
  // directly.
  const { resolve } = createRequire(import.meta.url);
  const tool = createRequire(resolve('react-native/package.json'));
  const { combineSchemasInFileList } = tool('@react-native/codegen/lib/cli/combine/combine-js-to-schema.js');
  const { modules } = (combineSchemasInFileList as ReadSpecifications)(folders, platform);
  // The schema may hold entries of other kinds, which have no methods to check. Excluded platforms
  // are lowercased because the platform given here is written in small letters.
  return Object.values(modules).filter(
    ({ type, excludedPlatforms = [] }) =>
      type === 'NativeModule' && !excludedPlatforms.some((name) => name.toLowerCase() === platform),
  );
}

const plainTypes: Record<string, string> = {
  BooleanTypeAnnotation: 'boolean',
  DoubleTypeAnnotation: 'number',
  FloatTypeAnnotation: 'number',
  FunctionTypeAnnotation: 'function',
  Int32TypeAnnotation: 'number',
  NumberTypeAnnotation: 'number',
  StringTypeAnnotation: 'string',
};

/** Why a value is refused, if it is. */
function findFault(value: unknown, type: Type, aliases: Record<string, Type>, isOptional = false): string {
  // Unwrapped before the check for null, since the wrapper is what makes null acceptable for the
  // type inside.
  if (type.type === 'NullableTypeAnnotation' && type.typeAnnotation) {
    return findFault(value, type.typeAnnotation, aliases, true);
  }
  const alias = type.name === undefined ? undefined : aliases[type.name];
  // Passes isOptional on, so an optional field stays optional when its type is an alias.
  if (alias) return findFault(value, alias, aliases, isOptional);
  if (value === undefined || value === null) return isOptional ? '' : `is ${value}`;

  const wanted = plainTypes[type.type];
  if (wanted) return typeof value === wanted ? '' : `is no ${wanted}, but ${JSON.stringify(value)}`;
  if (type.type === 'ArrayTypeAnnotation') {
    if (!Array.isArray(value)) return 'is no list';
    const { elementType } = type;
    // Items don't inherit the list's optionality: a null among them is a fault unless the element
    // type is nullable. For a list of numbers, [1, "a"] gives: is no number, but "a".
    return (elementType && value.map((item) => findFault(item, elementType, aliases)).find(Boolean)) ?? '';
  }
  if (type.type === 'ObjectTypeAnnotation') {
    if (typeof value !== 'object') return 'is no record';
    return findFieldFault(type.properties ?? [], value as Record<string, unknown>, aliases);
  }
  // A kind of type that isn't handled above is accepted.
  return '';
}

function findFieldFault(
  fields: Field[],
  values: Record<string, unknown>,
  aliases: Record<string, Type>,
): string {
  for (const { name, optional, typeAnnotation } of fields) {
    const fault = findFault(values[name], typeAnnotation, aliases, optional);
    // Names pile up in front as nested records return, so a wrong title within options reads:
    // options title is no string, but 5.
    if (fault) return `${name} ${fault}`;
  }
  return '';
}

/** What a phone's native side would say to a call of the app's; nothing, when it takes it. */
export function readSpecifications(platform: Outside['platform']) {
  const methods = new Map(
    readModules(platform).flatMap(({ moduleName, spec, aliasMap }) =>
      spec.methods.map(({ name, typeAnnotation: { params = [] } }): [string, Method] => [
        `${moduleName}.${name}`,
        { params, aliasMap },
      ]),
    ),
  );
  return (call: string, given: unknown[]): string => {
    const method = methods.get(call);
    if (!method) return '';
    // Arguments are matched to parameters by position. With parameters a and b and only [1] given,
    // b becomes undefined and is refused unless it is optional; surplus arguments are ignored.
    const values = Object.fromEntries(method.params.map(({ name }, index) => [name, given[index]]));
    return findFieldFault(method.params, values, method.aliasMap);
  };
}
