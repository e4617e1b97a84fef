/** Markup, as opposed to text that comes from somewhere and must not become any. */
export class Markup {
  constructor(readonly text: string) {}
}

const escapes: Record<string, string> = {
  '&': '&amp;',
  '<': '&lt;',
  '>': '&gt;',
  '"': '&quot;',
  "'": '&#39;',
};

const written = (value: unknown): string => {
  if (value instanceof Markup) return value.text;
  if (Array.isArray(value)) return value.map(written).join('');
  return value == null || value === false
    ? ''
    : String(value).replace(/[&<>"']/g, (character) => escapes[character] ?? '');
};

/** A template whose values are written as text, except for markup made the same way. */
export const html = (texts: TemplateStringsArray, ...values: readonly unknown[]) =>
  new Markup(texts.map((text, index) => text + written(values[index])).join(''));
