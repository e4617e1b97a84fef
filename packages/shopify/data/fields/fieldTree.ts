import { EnumType, jsonToGraphQLQuery, VariableType } from 'json-to-graphql-query';
import { availableFragments, type FragmentDefinitions } from './fragments';

/**
 * A value that travels as a query variable: everything that comes from parameters, pages or answers does. The
 * operation declares it under its argument's name.
 */
export class Variable {
  constructor(
    /** As the API's schema names it, such as `[CartLineInput!]!`. */
    readonly type: string,
    readonly value: unknown,
  ) {}
}

export const variable = (type: string, value: unknown) => new Variable(type, value);

export type Argument =
  | string
  | number
  | boolean
  | null
  | undefined
  | Variable
  | EnumType
  | Argument[]
  | { [name: string]: Argument };

export type Arguments = Record<string, Argument>;

/**
 * A selection of fields, in a form that plug-ins can extend: `true` selects a field, a record selects what is below
 * it. Members that begin with two underscores describe the field that the record stands for.
 */
export interface FieldTree {
  __args?: Arguments;
  /** The field's real name, when its key is an alias. */
  __aliasFor?: string;
  /** What to select on some types only; each entry names its type. */
  __on?: FieldTree | FieldTree[];
  __typeName?: string;
  /** Names of fragments to spread. */
  __all_on?: string[];
  [field: string]: boolean | string | string[] | FieldTree | FieldTree[] | Arguments | undefined;
}

/** The record at a path of field names, for plug-ins that add to it. */
export function subTree(tree: FieldTree, ...path: string[]): FieldTree | undefined {
  let found: unknown = tree;
  for (const name of path) found = (found as FieldTree | undefined)?.[name];
  return typeof found === 'object' && found !== null ? (found as FieldTree) : undefined;
}

interface Context {
  /** The fragments that the document can carry; the API refuses one that spreads any other. */
  fragments: FragmentDefinitions;
  /** Gives the name under which a variable is declared; nothing when its argument is to be left out. */
  declare(variable: Variable, argument: string): string | undefined;
}

/** Names go into the text as they are, so nothing else passes for one. */
const isName = (text: unknown): text is string =>
  typeof text === 'string' && /^[_A-Za-z][_0-9A-Za-z]*$/.test(text);

const isNothing = (value: unknown) => value === undefined || value === null;

/** The text builder writes a member without a value as the word `undefined`, so such members are taken out. */
function prepareValue(value: Argument, name: string, context: Context): unknown {
  if (value instanceof Variable) {
    const declared = context.declare(value, name);
    return declared && new VariableType(declared);
  }
  if (Array.isArray(value)) {
    return value.map((item) => prepareValue(item, name, context)).filter((item) => !isNothing(item));
  }
  const isRecord = typeof value === 'object' && value !== null && !(value instanceof EnumType);
  return isRecord ? prepareArguments(value, context) : value;
}

function prepareArguments(values: Arguments, context: Context): Record<string, unknown> {
  return Object.fromEntries(
    Object.entries(values)
      .filter(([name]) => isName(name))
      .map(([name, value]) => [name, prepareValue(value, name, context)])
      .filter(([, value]) => !isNothing(value)),
  );
}

function prepare(tree: FieldTree, context: Context): Record<string, unknown> {
  const { __args, __aliasFor, __on, __typeName, __all_on, ...fields } = tree;
  const prepared: Record<string, unknown> = {};
  if (__args) prepared.__args = prepareArguments(__args, context);
  if (isName(__aliasFor)) prepared.__aliasFor = __aliasFor;
  if (isName(__typeName)) prepared.__typeName = __typeName;
  if (__all_on) prepared.__all_on = __all_on.filter((name) => context.fragments.has(name));
  if (__on) {
    const types = [__on].flat().filter((type) => isName(type.__typeName));
    prepared.__on = types.map((type) => prepare(type, context));
  }
  for (const [name, field] of Object.entries(fields)) {
    if (!field || !isName(name)) continue;
    prepared[name] = typeof field === 'object' ? prepare(field as FieldTree, context) : true;
  }
  return prepared;
}

/** The text between the braces of a selection. */
export function writeSelection(tree: FieldTree, context: Context): string {
  const text = jsonToGraphQLQuery({ selection: prepare(tree, context) });
  return text.slice(text.indexOf('{') + 1, -1).trim();
}

/** A selection as text, for documents written by hand. It declares nothing, so it holds no variables. */
export const selectionText = (tree: FieldTree): string =>
  writeSelection(tree, { fragments: availableFragments(), declare: () => undefined });
