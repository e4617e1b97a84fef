import { applyFilters } from '@plovista/core/hooks/bus';

export interface Fragment {
  name: string;
  /** The text of its definition, which may bring further fragments along. */
  fragment: string;
}

/** Texts of fragment definitions by the names that they define. */
export type FragmentDefinitions = ReadonlyMap<string, string>;

const registered = new Map<string, Fragment>();

/** Fragments that field trees may spread by name. A document carries those that it spreads. */
export const FragmentRegistry = {
  registerFragment: (name: string, fragment: string): void => void registered.set(name, { name, fragment }),
  getFragment: (name: string): Fragment | undefined => registered.get(name),
};

/** Takes texts apart into single definitions. Of two with the same name the first counts. */
export function readDefinitions(texts: string[]): FragmentDefinitions {
  const definitions = new Map<string, string>();
  for (const text of texts.flatMap((several) => several.split(/(?=\bfragment\s+\w+\s+on\s)/))) {
    const name = /^fragment\s+(\w+)/.exec(text)?.[1];
    if (name && !definitions.has(name)) definitions.set(name, text.trim());
  }
  return definitions;
}

/** The definitions that a document may carry: its own, and the registered ones. */
export const availableFragments = (own: string[] = []): FragmentDefinitions =>
  readDefinitions([...own, ...[...registered.values()].map(({ fragment }) => fragment)]);

/**
 * The definitions that a text spreads, directly or through one another, each once. The API refuses a document that
 * carries any other, or lacks one.
 */
export function spreadFragments(text: string, definitions: FragmentDefinitions): string[] {
  const carried = new Set<string>();
  const follow = (source: string) => {
    const withoutTexts = source.replace(/"(?:[^"\\]|\\.)*"/g, '""');
    for (const [, name = ''] of withoutTexts.matchAll(/\.\.\.\s*(?!on\b)(\w+)/g)) {
      const definition = definitions.get(name);
      if (!definition || carried.has(definition)) continue;
      carried.add(definition);
      follow(definition);
    }
  };
  follow(text);
  return [...carried];
}

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'shopify-gql-product-fragments': (names: string[]) => string[];
  }
}

/**
 * The fragments that plug-ins have named for products, for a document written by hand around
 * `getSingleProductFields`. Documents built from field trees carry theirs by themselves.
 */
export function getFragmentsFor(_type: 'product'): string {
  const names = new Set(applyFilters('shopify-gql-product-fragments', []));
  return [...names]
    .map((name) => (registered.has(name) ? ` ${registered.get(name)?.fragment}` : ''))
    .join('');
}
