import type { BlockViewProps } from '@plovista/app/types';
import type { GridLook, Referrer } from '../../productCard/cardRules';
import { BannerPicture } from '../../ui/BannerPicture';
import { type GridItem, type GridPlace, isBannerTile } from './gridItems';
import { MultipleProductsGridItem } from './MultipleProductsGridItem';

interface GridCellProps
  extends Pick<BlockViewProps, 'BlockItemRender' | 'BlocksView' | 'onAction'>,
    GridPlace {
  item: GridItem;
  look: GridLook;
  referrer: Referrer;
}

/** An item of the grid: a product's card, only its pictures, or a banner between products. */
export function GridCell({ item, look, referrer, productIndex, columnIndex, ...props }: GridCellProps) {
  const { BlockItemRender, BlocksView, onAction } = props;
  if (isBannerTile(item)) return <BannerPicture banner={item} aspectRatio={1.2} onAction={onAction} />;
  // What a plug-in puts among the products has no pictures of its own.
  if (look.showMultipleProducts && item.node) {
    return (
      <MultipleProductsGridItem
        blockData={item}
        attributes={{ referrer }}
        blocksViewItemIndex={productIndex}
        onAction={onAction}
      />
    );
  }
  // Scrolling draws the list anew again and again; a card is drawn again only for another block.
  const block = {
    name: 'plovista/product-grid-item',
    attributes: {
      // What the catalogue says is no template.
      __experimentalDisableListItemParser: true,
      gridViewListing: true,
      numColumns: 1,
      dynamicColumn: true,
      isCollection: true,
      productIndex,
      referrer,
    },
  };
  return (
    <BlockItemRender
      block={block}
      blockData={item}
      blocksViewItemIndex={columnIndex}
      BlocksView={BlocksView}
      onAction={onAction}
    />
  );
}
