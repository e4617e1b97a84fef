import { tileOf } from './customTile';

/** How a list lays out its products. */
export interface CollectionLayoutConfig {
  id?: string;
  numColumns?: number;
  /** Each item at a multiple of this has a row to itself. */
  spanEvery?: number;
  /** Counts the items from 0, so that the first one is wide. So does a layout that does not say. */
  spanFirstItem?: boolean;
}

interface ListPlace {
  item: unknown;
  index: number;
  layoutConfig: CollectionLayoutConfig;
}

/** Over how many columns an item of a list reaches. */
export function getSpanFromLayoutConfig({ item, index, layoutConfig }: ListPlace): number | undefined {
  const { numColumns, spanEvery, spanFirstItem = true } = layoutConfig;
  if (tileOf(item)?.isWide) return numColumns;
  const position = spanFirstItem ? index : index + 1;
  return spanEvery && position % spanEvery === 0 ? numColumns : 1;
}
