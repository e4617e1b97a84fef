import { valueAt } from '@plovista/core/dataSources/values';
import { isRecord } from '@plovista/platform/isRecord';

interface Field {
  value?: string | null;
}

/** A collection to which a heading leads. */
export interface ListedCollection {
  id?: string;
  title?: string;
}

/** A heading above a collection, with the collections that it gathers. */
export interface HeaderEntry {
  title?: Field | null;
  collection?: { reference?: { id?: string; title?: string; handle?: string } | null } | null;
  collection_list?: { references?: { nodes?: ListedCollection[] } | null } | null;
}

/** The collection that a page shows, with the fields that its headers and its grid read. */
export interface PageCollection {
  id?: string;
  handle?: string;
  title?: string;
  /** HTML. */
  description?: string;
  /** The id of a film. */
  collection_video?: Field | null;
  /** The place of the store finder among the banners, counted from one. */
  store_section_position?: Field | null;
  /** A list of ids, as JSON. The shop spells the key so. */
  iamge_with_text?: Field | null;
  items?: { references?: { nodes?: HeaderEntry[] } | null } | null;
}

/** A page that shows none always has the same one without any field. */
const none: PageCollection = {};

export function collectionOf(blockData: unknown): PageCollection {
  const collection = valueAt(blockData, 'collection');
  return isRecord(collection) ? collection : none;
}

/** The headings that can be read, each with the collections that can. */
export function soundHeadings(headings: unknown): HeaderEntry[] {
  if (!Array.isArray(headings)) return [];
  return headings.filter(isRecord).map((heading) => {
    const listed = valueAt(heading, 'collection_list.references.nodes');
    const nodes = Array.isArray(listed) ? listed.filter(isRecord) : [];
    return { ...heading, collection_list: { references: { nodes } } };
  });
}
