import type { BlockRecord, InAppPageRecord } from '@plovista/core/types';
import { type PictureName, pictureFile, type Wishes } from '../pictures';

export interface Media {
  url: string;
  meta: { width: number; height: number };
}

/** What a page is written with: it names pictures and addresses of the backend that serves it. */
export interface Desk {
  origin: string;
  /** A picture in its own size, or cut to another one. */
  picture: (name: PictureName, wishes?: Wishes & { width?: number; height?: number }) => Media;
}

export type Page = (desk: Desk) => InAppPageRecord;

export function deskAt(origin: string): Desk {
  return {
    origin,
    picture(name, wishes) {
      const { file, meta } = pictureFile(name, wishes);
      return { url: `${origin}/plovista/media/${file}`, meta };
    },
  };
}

/** Gives every block an id that stays the same from one request to the next. */
function number(blocks: BlockRecord[] | undefined, prefix: string): BlockRecord[] | undefined {
  return blocks?.map((block, index) => {
    const clientId = block.clientId ?? `${prefix}-${index + 1}`;
    return { ...block, clientId, innerBlocks: number(block.innerBlocks, clientId) };
  });
}

/** Writes a page down as the app reads it. */
export function write(id: string, page: Page, desk: Desk): InAppPageRecord {
  const { blocks, stickyHeader, stickyFooter, toolBarItems, pageVariants = {}, ...rest } = page(desk);
  const variants = Object.entries(pageVariants).map(([type, variant]) => [
    type,
    { ...variant, blocks: number(variant.blocks, `${id}-${type}`) },
  ]);
  return {
    id,
    inAppPageId: id,
    clientId: `page-${id}`,
    status: 'active',
    ...rest,
    blocks: number(blocks, id) ?? [],
    pageVariants: Object.fromEntries(variants),
    ...(stickyHeader && { stickyHeader: { blocks: number(stickyHeader.blocks, `${id}-header`) } }),
    ...(stickyFooter && { stickyFooter: { blocks: number(stickyFooter.blocks, `${id}-footer`) } }),
    ...(toolBarItems && { toolBarItems: number(toolBarItems, `${id}-toolbar`) }),
  };
}
