import type { UnknownRecord } from '@plovista/core/types';
import { type FieldTree, type Variable, writeSelection } from '../fields/fieldTree';
import { availableFragments, spreadFragments } from '../fields/fragments';

/** What a request to the API carries. */
export interface GraphQLBody {
  query: string;
  variables?: UnknownRecord;
}

export interface Operation {
  name?: string;
  fields: FieldTree;
  /** Puts prices, availability and currency into the terms of this country. Mutations never carry it. */
  country?: string;
  /** Texts of fragments that the fields spread besides the registered ones. */
  fragments?: string[];
}

function write(
  kind: 'query' | 'mutation',
  { name = '', fields, country, fragments }: Operation,
): GraphQLBody {
  const declared = new Map<string, string>();
  const names = new Map<Variable, string>();
  const variables: UnknownRecord = {};
  if (country) {
    declared.set('country', 'CountryCode');
    variables.country = country;
  }

  /** A variable without a value is never sent. Its argument is left out too, unless the API must ask for it. */
  const declare = (variable: Variable, argument: string): string | undefined => {
    const hasValue = variable.value !== undefined && variable.value !== null;
    if (!hasValue && !variable.type.endsWith('!')) return undefined;
    const known = names.get(variable);
    if (known) return known;
    let free = argument;
    for (let count = 1; declared.has(free); count++) free = `${argument}_${count}`;
    names.set(variable, free);
    declared.set(free, variable.type);
    if (hasValue) variables[free] = variable.value;
    return free;
  };

  const definitions = availableFragments(fragments);
  const selection = writeSelection(fields, { fragments: definitions, declare });
  const declarations = [...declared].map(([variable, type]) => `$${variable}: ${type}`).join(', ');
  const head = [
    kind,
    name + (declarations && `(${declarations})`),
    country ? '@inContext(country: $country)' : '',
  ];
  const text = `${head.filter(Boolean).join(' ')} { ${selection} }`;
  return { query: [text, ...spreadFragments(text, definitions)].join('\n'), variables };
}

/**
 * Build what `gqlQuery` sends from a field tree. Values stand in the tree as `variable(type, value)` beside the
 * argument that takes them, so none of them can change the query.
 */
export const query = (operation: Operation): GraphQLBody => write('query', operation);
export const mutation = (operation: Omit<Operation, 'country'>): GraphQLBody => write('mutation', operation);
