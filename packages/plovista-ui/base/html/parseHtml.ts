import { type ChildNode, Element, isTag } from 'domhandler';
import { parseDocument } from 'htmlparser2';
import { linkAddress } from './linkAddress';

/** Nothing of these is meant to be read. */
const unseen = new Set(['script', 'style', 'head', 'template', 'noscript', 'object', 'embed', 'title']);

const videoService = /(^|[/.])youtube(-nocookie)?\.com/i;

const size = (element: Element, name: string): number => Number.parseFloat(element.attribs[name] ?? '');

/** What is wider than the screen gets the screen's width and keeps its shape. */
function fit(element: Element, maxWidth: number): void {
  const width = size(element, 'width');
  if (!(width > maxWidth) || element.attribs.width?.endsWith('%')) return;
  const ratio = width / size(element, 'height');
  element.attribs.width = String(maxWidth);
  if (ratio) element.attribs.height = String(maxWidth / ratio);
}

/** A film takes the width of the page, whatever size the page of the web site had for it. */
function freeFrame(frame: Element): void {
  delete frame.attribs.width;
  delete frame.attribs.height;
  if (frame.parent instanceof Element && frame.parent.name === 'div') delete frame.parent.attribs.style;
}

/** A link that leads nowhere is text like any other. */
function completeLink({ attribs }: Element): void {
  const address = linkAddress(attribs.href);
  if (address) attribs.href = address;
  else delete attribs.href;
}

/** Android ends an app whose views stand much deeper in one another. */
const maxDepth = 60;

function prepare(nodes: ChildNode[], maxWidth: number, depth = 1): ChildNode[] {
  if (depth > maxDepth) return [];
  return nodes.filter((node) => {
    if (!isTag(node)) return node.type === 'text';
    if (unseen.has(node.name)) return false;
    if (node.name === 'iframe' && videoService.test(node.attribs.src ?? '')) freeFrame(node);
    else fit(node, maxWidth);
    if (node.name === 'a') completeLink(node);
    node.children = prepare(node.children, maxWidth, depth + 1);
    return true;
  });
}

/** The elements and texts of HTML from outside, fitted to a page of this width. Nothing in it runs. */
export const parseHtml = (html: string, maxWidth: number): ChildNode[] =>
  prepare(parseDocument(html).children, maxWidth);
