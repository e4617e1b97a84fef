/*
 * Turns parsed HTML into native views by walking down the tree. Neighbouring nodes are first
 * sorted into runs of text and single blocks; a run becomes one paragraph, and a block draws its
 * own box and sorts its children in the same way. A look travels down with the walk and gathers
 * text styles, so that inner elements inherit from outer ones. Pictures and frames end the walk,
 * and a pressed link ends in the caller's `onLinkPress`.
 */
import { type ChildNode, type Element, isTag } from 'domhandler';
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { cssText } from './cssText';
import { HtmlFrame, HtmlImage, useHtmlWidth } from './HtmlMedia';
import { inlineText } from './inlineText';
import { parseHtml } from './parseHtml';
import { type TagStyles, tagStylesWith } from './tagStyles';

export interface HtmlViewProps {
  html: string;
  /** The app's typefaces. */
  faces: { regular: string; bold: string };
  /** Takes the place of the standard looks, tag by tag. */
  tagStyles?: TagStyles;
  onLinkPress: (url: string) => void;
  testID?: string;
}

/** Shows HTML from outside with views of the app, so nothing in it runs. */
export function HtmlView({ html, faces, tagStyles, onLinkPress, testID }: HtmlViewProps) {
  // The parser needs the width to fit sizes written in the HTML to the page.
  const width = useHtmlWidth();
  const look: Look = {
    text: { fontFamily: faces.regular, fontSize: 14, color: '#000000' },
    tagStyles: tagStylesWith(faces.bold, tagStyles),
    onLinkPress,
  };
  return (
    <View testID={testID} style={styles.html}>
      <Blocks nodes={parseHtml(html || ' ', width)} look={look} />
    </View>
  );
}

/**
 * Copied and extended at each level, never changed in place, so siblings don't see each other's
 * styles.
 */
interface Look {
  /** What the elements around have set. */
  text: TextStyle;
  tagStyles: TagStyles;
  onLinkPress: (url: string) => void;
  /** Set inside a link that holds more than text. */
  href?: string;
}

interface ElementProps {
  element: Element;
  look: Look;
}

/**
 * Tags that are missing here, such as `img`, make a block of themselves and of the inline elements
 * around them.
 */
const inlineTags = new Set(
  'a abbr b bdi bdo big br cite code del em font i ins kbd label mark q s samp small span strike strong sub sup time u var'.split(
    ' ',
  ),
);

/** Elements that stand in a line of text; a link or a span around a picture does not. */
const isInline = (node: ChildNode): boolean =>
  !isTag(node) || (inlineTags.has(node.name) && node.children.every(isInline));

/** Room for the largest letters, and as much more as the looks ask for. */
const lineHeightOf = ({ text }: Look, largest = text.fontSize ?? 14): number =>
  Math.max(Math.round(largest * 1.45), text.lineHeight ?? 0);

/** Text that stands together is one paragraph; everything else stands below one another. */
function Blocks({ nodes, look }: { nodes: ChildNode[]; look: Look }) {
  // For "Soft <b>wool</b><img>dry" the groups are [Soft, b], img and [dry]. A block ends the run
  // before it, because the next text finds an element, not an array, in last place.
  const groups: (ChildNode[] | Element)[] = [];
  for (const node of nodes) {
    const last = groups.at(-1);
    if (isTag(node) && !isInline(node)) groups.push(node);
    else if (Array.isArray(last)) last.push(node);
    else groups.push([node]);
  }
  return groups.map((group, index) =>
    Array.isArray(group) ? (
      <Paragraph key={index} nodes={group} look={look} />
    ) : (
      <Block key={index} element={group} look={look} />
    ),
  );
}

function Paragraph({ nodes, look }: { nodes: ChildNode[]; look: Look }) {
  const segments = inlineText(nodes, look.tagStyles, look.href);
  // Without this, a run that yields no text would still take up the height of a line.
  if (segments.length === 0) return null;
  // One height serves the whole paragraph, so the largest letters decide: 14 beside 28 gives 28 ×
  // 1.45, rounded to 41. A smaller height would cut the large letters.
  const largest = Math.max(...segments.map(({ style }) => style.fontSize ?? look.text.fontSize ?? 14));
  const lineHeight = lineHeightOf(look, largest);
  // A text in one look can stand beside its place. Within a line, phones move nothing.
  const [only] = segments.length === 1 ? segments : [];
  // Both are undefined when there are several segments. The spans below leave out `left` and `top`
  // in either case.
  const place = { left: only?.style.left, top: only?.style.top };
  return (
    <Text style={[look.text, { lineHeight }, place]}>
      {segments.map(({ text, style: { left, top, ...style }, href }, index) => (
        <Text
          key={index}
          style={style}
          onPress={href ? () => look.onLinkPress(href) : undefined}
          accessibilityRole={href ? 'link' : undefined}
        >
          {text}
        </Text>
      ))}
    </Text>
  );
}

/**
 * Applies an element's own look and then picks the view for its tag.
 */
function Block({ element, look: outer }: ElementProps): ReactNode {
  const { name, attribs, children } = element;
  // The element's `style` attribute comes last and so wins over the look of its tag, property by
  // property.
  const own = { ...outer.tagStyles[name], ...cssText(attribs.style) };
  // The background belongs to this box alone; left in the text style, it would be inherited by the
  // texts inside.
  const { backgroundColor, ...text } = own;
  const look = { ...outer, text: { ...outer.text, ...text } };
  if (name === 'img') return <HtmlImage element={element} />;
  if (name === 'iframe') return <HtmlFrame element={element} />;
  if (name === 'hr') return <View style={styles.rule} />;
  if (name === 'ul' || name === 'ol') return <List element={element} look={look} />;
  // An anchor without an address goes on to the plain view and can't be pressed.
  if (name === 'a' && attribs.href) return <BlockLink element={element} look={look} />;
  return (
    <View
      style={[boxes[name], backgroundColor ? { backgroundColor } : null]}
      accessibilityRole={/^h\d$/.test(name) ? 'header' : undefined}
    >
      <Blocks nodes={children} look={look} />
    </View>
  );
}

/** A link around a picture, say. */
function BlockLink({ element, look }: ElementProps) {
  const { href = '' } = element.attribs;
  // The address also goes down in the look, so that text inside the link is given it as well.
  return (
    <Pressable accessibilityRole="link" onPress={() => look.onLinkPress(href)}>
      <Blocks nodes={element.children} look={{ ...look, href }} />
    </Pressable>
  );
}

function List({ element, look: around }: ElementProps) {
  // Items are drawn here without passing through `Block`, so the look of `li` has to be added at
  // this point.
  const look = { ...around, text: { ...around.text, ...around.tagStyles.li } };
  // Drops the text nodes between items, such as line breaks, which would otherwise get markers and
  // shift the numbers.
  const items = element.children.filter(isTag);
  // A `start` of "3" numbers the items 3, 4 and so on; a missing or unreadable one counts from 1.
  const first = Number(element.attribs.start ?? 1) || 1;
  return (
    <View style={styles.list}>
      {items.map((item, index) => (
        <View key={index} style={styles.item}>
          <Text style={[look.text, styles.marker, { lineHeight: lineHeightOf(look) }]}>
            {element.name === 'ol' ? `${first + index}.` : '•'}
          </Text>
          <View style={styles.itemBody}>
            <Blocks nodes={item.children} look={look} />
          </View>
        </View>
      ))}
    </View>
  );
}

/**
 * `itemBody` takes the width beside the marker, so long items wrap there and not beneath it.
 */
const styles = StyleSheet.create({
  html: { width: '100%' },
  list: { marginBottom: 10 },
  item: { flexDirection: 'row', marginBottom: 4 },
  marker: { minWidth: 20, paddingEnd: 6 },
  itemBody: { flex: 1 },
  rule: { height: 1, marginVertical: 12, backgroundColor: '#E9EDF1' },
});

const headingBox: ViewStyle = { marginTop: 6, marginBottom: 8 };
/**
 * With `flex: 1` the cells of a row share its width equally, whatever they hold: three cells get a
 * third each.
 */
const cell: ViewStyle = {
  flex: 1,
  padding: 6,
  borderWidth: StyleSheet.hairlineWidth,
  borderColor: '#CBD5E1',
};

/**
 * Boxes are looked up by tag and, unlike text styles, are not inherited. A tag without an entry,
 * such as `div`, gets a view with no spacing.
 */
const boxes: Record<string, ViewStyle> = {
  p: { marginBottom: 10 },
  h1: headingBox,
  h2: headingBox,
  h3: headingBox,
  h4: headingBox,
  h5: headingBox,
  h6: headingBox,
  blockquote: { marginBottom: 10, paddingStart: 12, borderStartWidth: 3, borderColor: '#CBD5E1' },
  table: { marginBottom: 10 },
  tr: { flexDirection: 'row' },
  td: cell,
  th: cell,
};
