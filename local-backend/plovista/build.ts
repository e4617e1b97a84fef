import type { ActionRecord, BlockRecord, DataSourceRecord, UnknownRecord } from '@plovista/core/types';
import { palette } from '../pictures/palette';
import type { Media } from './page';

/** Makes the body of a page fill the screen, so that it scrolls and its footer stays at the bottom. */
export const screen = {
  backgroundColor: palette.paper,
  rootContainerStyle: { flex: 1 },
  contentContainerStyle: { flex: 1 },
};

export const openPage = (pageId: string, title?: string): ActionRecord => ({
  action: 'OPEN_INAPP_PAGE',
  pageId,
  title,
});

export const openCollection = (collectionId: string, title: string): ActionRecord => ({
  action: 'OPEN_COLLECTION',
  collectionId,
  title,
});

/** The data of a page that is about one product. */
export const productData = (productHandle: string): DataSourceRecord => ({
  source: 'shopify',
  attributes: { methodName: 'product', params: { productHandle }, mapping: { items: 'data.data' } },
});

export function block(name: string, attributes: UnknownRecord, innerBlocks: BlockRecord[] = []): BlockRecord {
  // The app evaluates templates in attributes, which turns lists into records. Actions need their lists.
  const asTheyAre = attributes.plovistaAction ? { ___excludeParsing: ['plovistaAction'] } : {};
  return {
    name: `plovista/${name}`,
    isValid: true,
    attributes: { ...asTheyAre, ...attributes },
    innerBlocks,
  };
}

/** A block whose type belongs to the shop. */
export const shopBlock = (name: string, attributes: UnknownRecord = {}): BlockRecord => ({
  name: `shopify/${name}`,
  isValid: true,
  attributes,
});

/** A block of the retailer's theme. */
export function halvornBlock(
  name: string,
  attributes: UnknownRecord,
  innerBlocks?: BlockRecord[],
): BlockRecord {
  return { ...block(name, attributes, innerBlocks), name: `halvorn/${name}` };
}

/** A block of `packages/demo`. */
export const demoBlock = (name: string, attributes: UnknownRecord = {}): BlockRecord => ({
  name: `demo/${name}`,
  isValid: true,
  attributes,
});

/** Where the theme's own texts begin, too. */
const edge = 16;

/** The room around a block's content. */
const padding = (top: number, sides: number, bottom: number) => ({
  paddingTop: top,
  paddingBottom: bottom,
  paddingLeft: sides,
  paddingRight: sides,
});

type TextAttributes = UnknownRecord & { color?: string };

const text =
  (usual: UnknownRecord) =>
  (content: string, attributes: TextAttributes = {}): BlockRecord =>
    block('heading', {
      bgColor: 'transparent',
      color: palette.ink,
      alignment: 'auto',
      ...usual,
      text: content,
      ...attributes,
    });

/** A few words above a title that say what kind of thing follows. */
export const overline = text({ fontSize: 12, bold: true, color: palette.clay, ...padding(0, edge, 6) });
export const title = text({ fontSize: 28, bold: true, ...padding(0, edge, 10) });
export const subtitle = text({ fontSize: 19, bold: true, ...padding(20, edge, 6) });
export const paragraph = text({ fontSize: 16, color: '#3D4355', ...padding(0, edge, 14) });
export const note = text({ fontSize: 13, color: palette.slate, ...padding(0, edge, 10) });

/** A line of text that leads somewhere. */
export const link = (content: string, plovistaAction: ActionRecord, attributes: TextAttributes = {}) =>
  text({ fontSize: 16, bold: true, underline: true, ...padding(12, edge, 14) })(content, {
    plovistaAction,
    ...attributes,
  });

const rounded = (radius: number) => ({
  borderTopLeftRadius: radius,
  borderTopRightRadius: radius,
  borderBottomLeftRadius: radius,
  borderBottomRightRadius: radius,
});

/** Looks like those of the retailer's theme. */
export const button = (content: string, plovistaAction: ActionRecord, attributes: TextAttributes = {}) =>
  text({
    fontSize: 15,
    alignment: 'center',
    color: '#FFFFFF',
    bgColor: '#151515',
    marginLeft: edge,
    marginRight: edge,
    ...padding(14, edge, 14),
    ...rounded(16),
  })(content, { plovistaAction, ...attributes });

export const space = (height: number): BlockRecord => block('spacer', { height });

/** Blocks one below the other in a box of their own. */
export const panel = (attributes: UnknownRecord, ...innerBlocks: BlockRecord[]) =>
  block(
    'row',
    {
      direction: 'column',
      alignment: 'stretch',
      justify: 'flex-start',
      bgColor: 'transparent',
      ...attributes,
    },
    innerBlocks,
  );

export const row = (attributes: UnknownRecord, ...innerBlocks: BlockRecord[]) =>
  block('row', { bgColor: 'transparent', ...attributes }, innerBlocks);

/** A picture over the full width. `label` is what a screen reader says. */
export const banner = (picture: Media, label: string, plovistaAction?: ActionRecord) =>
  block('banner', {
    image: { url: picture.url },
    thumbnail_meta: picture.meta,
    __plovista_analytics: { blockLabel: label },
    plovistaAction: plovistaAction && { ...plovistaAction, title: plovistaAction.title ?? label },
  });

/** A tile of a grid, of a strip or of a slider, whichever holds it. */
export const tile = (
  picture: Media,
  label: string,
  plovistaAction?: ActionRecord,
  more: UnknownRecord = {},
) =>
  block('grid-item', {
    image: { url: picture.url },
    thumbnail_meta: picture.meta,
    imageContainerStyle: picture.meta,
    __plovista_analytics: { blockLabel: label },
    plovistaAction,
    ...more,
  });
