/** The API names every record by its type and its number. */
export const gid = (type: string, key: string | number) => `gid://shopify/${type}/${key}`;

/** The last part of an id, by which links and other services know the record. */
export const numberIn = (id: string): string => /([^/?]+)(?:\?.*)?$/.exec(id)?.[1] ?? '';

/** A number for a record that is known by a name: the same for the same name in every run. */
export function numberOf(name: string): number {
  let hash = 0x811c9dc5;
  for (const character of name) hash = Math.imul(hash ^ (character.codePointAt(0) ?? 0), 0x01000193) >>> 0;
  return 10_000_000_000 + hash;
}

export const handleOf = (title: string) =>
  title
    .toLowerCase()
    .normalize('NFD')
    .replace(/[\u0300-\u036f’']/g, '')
    .replace(/[^a-z0-9]+/g, '-')
    .replace(/^-|-$/g, '');

export const metaobjectId = (type: string, handle: string) =>
  gid('Metaobject', numberOf(`${type}/${handle}`));

/** Of a page of text. */
export const textPageId = (handle: string) => gid('Page', numberOf(`page ${handle}`));
