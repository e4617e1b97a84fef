/**
 * The ids of a list's items, or `fallback` and the place of an item without one. An id that comes twice, as a
 * product does when the shop changes between two pages, counts once.
 */
export function itemKeys<T>(items: T[], idOf: (item: T) => unknown, fallback = ''): string[] {
  const taken = new Set<unknown>();
  return items.map((item, index) => {
    const id = idOf(item);
    if (!id || taken.has(id)) return `${fallback}${index}`;
    taken.add(id);
    return String(id);
  });
}
