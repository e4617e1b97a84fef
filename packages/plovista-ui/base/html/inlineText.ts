import { type ChildNode, isTag, isText } from 'domhandler';
import type { TextStyle } from 'react-native';
import { cssText } from './cssText';
import type { TagStyles } from './tagStyles';

/** A stretch of text in one look. */
export interface Segment {
  text: string;
  style: TextStyle;
  /** The address that a press on it leads to. */
  href?: string;
}

type Look = Omit<Segment, 'text'>;

function collect(nodes: ChildNode[], look: Look, tagStyles: TagStyles): Segment[] {
  return nodes.flatMap((node) => {
    if (isText(node)) return { ...look, text: node.data.replace(/[ \t\r\n\f]+/g, ' ') };
    if (!isTag(node)) return [];
    if (node.name === 'br') return { ...look, text: '\n' };
    const style = { ...look.style, ...tagStyles[node.name], ...cssText(node.attribs.style) };
    const href = node.name === 'a' ? node.attribs.href : look.href;
    return collect(node.children, { style, href }, tagStyles);
  });
}

/** The text of elements that stand in one line, with blanks only where a browser shows them. */
export function inlineText(nodes: ChildNode[], tagStyles: TagStyles, href?: string): Segment[] {
  let afterBlank = true;
  const segments = collect(nodes, { style: {}, href }, tagStyles).flatMap((segment) => {
    const text = afterBlank ? segment.text.replace(/^ /, '') : segment.text;
    if (text) afterBlank = /[ \n]$/.test(text);
    return text ? { ...segment, text } : [];
  });
  const last = segments.at(-1);
  if (last) last.text = last.text.trimEnd();
  return segments.filter(({ text }) => text);
}
