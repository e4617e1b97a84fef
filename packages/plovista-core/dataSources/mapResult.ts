import { valueAt } from './values';

/** A text that is no JSON record is taken as the path itself. */
function readMapping(text: string): { items?: unknown } {
  try {
    const mapping: unknown = JSON.parse(text);
    if (typeof mapping === 'object' && mapping !== null) return mapping;
  } catch {
    // A plain path.
  }
  return { items: text };
}

/** Reduces a result to what a mapping names: {items: path}, the JSON text of one, or "root" for all of it. */
export function mapResult(mapping: unknown, result: unknown): unknown {
  if (!mapping || mapping === 'root') return result;
  const { items } = typeof mapping === 'string' ? readMapping(mapping) : (mapping as { items?: unknown });
  return items ? valueAt(result, items) : result;
}
