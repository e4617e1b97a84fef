import { type Fragment, readDefinitions, spreadFragments } from './fragments';

interface MetaObjectQuery {
  /** The selection text of one metaobject. */
  itemQuery: string;
  fragments: Fragment[];
}

const registered = new Map<string, MetaObjectQuery>();

/** Says what is read of the metaobjects of a type. */
export function registerMetaObjectQuery(type: string, itemQuery: string, fragments: Fragment[] = []): void {
  registered.set(type, { itemQuery, fragments });
}

export const getMetaObjectQueryFromStore = (type: string): MetaObjectQuery | undefined =>
  registered.get(type);

export interface MetaObjectQueryOptions {
  type: string;
  itemQuery?: string;
  fragments?: Fragment[];
}

export function getMetaObjectQuery({ type, itemQuery, fragments = [] }: MetaObjectQueryOptions): string {
  const known = getMetaObjectQueryFromStore(type);
  const item = itemQuery || known?.itemQuery;
  if (!item) {
    throw new Error(`MetaObject query not found for type: ${type} or itemQuery not provided`);
  }
  const texts = [...fragments, ...(known?.fragments ?? [])].map(({ fragment }) => fragment);
  const operation = `query MetaObjects($type: String!, $perPage: Int!, $after: String) {
  metaobjects(type: $type, first: $perPage, after: $after) {
    pageInfo { endCursor hasNextPage }
    nodes { ${item} }
  }
}`;
  return [...spreadFragments(item, readDefinitions(texts)), operation].join('\n');
}
