import { decodeXML } from 'entities/decode';
import type { ReactNode } from 'react';

type Translate = (text: string) => string;

function prepareOne(text: string, translate: Translate): string {
  try {
    const decoded = decodeXML(text);
    // A label with its value, or an address: no translation knows it.
    return text.includes(':') ? decoded : translate(decoded);
  } catch (error) {
    console.log(error, 'Error');
    return text;
  }
}

/** What a text of the kits shows: in the shopper's language, and without the character codes of web pages. */
export function prepareText(content: ReactNode, translate: Translate): ReactNode {
  if (typeof content === 'string') return prepareOne(content, translate);
  if (!Array.isArray(content)) return content;
  return content.map((part) => (typeof part === 'string' ? `${translate(part.trim())} ` : part));
}
