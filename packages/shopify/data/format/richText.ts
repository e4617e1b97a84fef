import { logError } from '@plovista/core/log/developerLog';
import { escapeAttribute, escapeText } from 'entities/escape';

/** The shop's rich text: a tree whose leaves are texts. Which of the other members count depends on the type. */
export interface RichTextNode {
  type?: string;
  children?: RichTextNode[];
  className?: string;
  value?: string;
  bold?: boolean;
  italic?: boolean;
  url?: string;
  title?: string;
  level?: number;
  listType?: string;
}

const element = (name: string, content: string, attributes = ''): string =>
  `<${name}${attributes}>${content}</${name}>`;

const attribute = (name: string, value: string | undefined): string =>
  value ? ` ${name}="${escapeAttribute(String(value))}"` : '';

const text = (value: string | undefined): string => escapeText(String(value ?? ''));

/** An address that would run as code is left out. Browsers overlook blanks and control characters in a scheme. */
const linkTarget = (url: string | undefined): string =>
  /^(javascript|vbscript|data):/i.test(String(url).replace(/[^!-~]/g, '')) ? '' : attribute('href', url);

function styled({ value, bold, italic }: RichTextNode, children: string): string {
  const plain = text(value) || children;
  const weighted = bold ? element('b', plain) : plain;
  return element('span', italic ? element('i', weighted) : weighted);
}

function render(node: RichTextNode): string {
  const children = (node.children ?? []).map(renderRichText).join('');
  switch (node.type) {
    case 'root':
      return element('div', children, attribute('class', node.className));
    case 'paragraph':
      return element('p', children);
    case 'text':
      return styled(node, children);
    case 'link':
      return element('a', text(node.title) || children, linkTarget(node.url));
    case 'heading':
      return element(`h${Math.min(Math.max(Math.trunc(Number(node.level)) || 1, 1), 6)}`, children);
    case 'list':
      return element(node.listType === 'ordered' ? 'ol' : 'ul', children);
    case 'list-item':
      return element('li', children);
    default:
      return '';
  }
}

/** A node as HTML. One that cannot be written is left out, and those beside it stay. */
export function renderRichText(node: RichTextNode): string {
  try {
    return render(node);
  } catch (error) {
    logError('Error rendering rich text element:', error);
    return '';
  }
}

/** A rich text, or the JSON text of one as metafields hold it, as HTML. */
export function richToHTML(input: RichTextNode | string | null | undefined): string {
  if (!input) return '';
  try {
    return renderRichText(typeof input === 'string' ? JSON.parse(input) : input);
  } catch (error) {
    logError('Error processing rich text input:', error);
    return '';
  }
}
