import type { Dependencies, InAppPageRecord, UnknownRecord } from '../types';

type Source = 'pageState' | 'appStorageState';

/** The path to a state value, such as `pageState.variant.id`, also when it is spread (`...pageState.filter`). */
const statePath = /(?:^|[^\w.]|\.\.\.)(pageState|appStorageState)\??\.(\w+)/g;

/** Finds the state keys that the texts of an attribute record name, at any depth. */
export function getDependenciesForBlock(attributes: UnknownRecord = {}): Dependencies {
  const found: Dependencies = {};
  try {
    collect(attributes, found);
  } catch {
    // What was found so far still saves the block from missing a change.
  }
  return found;
}

function collect(value: unknown, found: Dependencies): void {
  if (typeof value === 'string') {
    // Most texts name no state, and this runs while blocks are drawn.
    if (!value.includes('State')) return;
    for (const [, source, key] of value.matchAll(statePath)) add(found, source as Source, key as string);
  } else if (typeof value === 'object' && value !== null) {
    for (const inner of Object.values(value)) collect(inner, found);
  }
}

function add(found: Dependencies, source: Source, key: string): void {
  found[source] ??= [];
  if (!found[source].includes(key)) found[source].push(key);
}

/** Gives each top-level block the dependencies that its own attributes name. Changes the page and returns it. */
export function generateDependencies<T extends InAppPageRecord>(page: T): T {
  for (const block of page.blocks ?? []) {
    if (block.attributes) block.dependencies = getDependenciesForBlock(block.attributes);
  }
  return page;
}
