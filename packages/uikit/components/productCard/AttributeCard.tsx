import { actionOnPressHelper } from '@plovista/app/blocks/actionOnPress';
import { isTrueOrOne } from '@plovista/core/switches';
import { InnerBlocks } from '@plovista/core-theme/productCard/third/InnerBlocks';
import { SlotCard } from '@plovista/core-theme/productCard/third/SlotCard';
import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import { BottomRight } from './BottomRight';
import type { ProductItemProps } from './itemProps';
import { AboveTitle, BelowTitle } from './titleSlots';
import { useCardStyles } from './useCardStyles';
import { useProductHook } from './useProductHook';

/** The third design: it shows the product that its attributes tell of, with places for blocks around it. */
export function AttributeCard({ innerBlocks = [], BlockItem, ...props }: ProductItemProps) {
  const { attributes, blockData } = props;
  const { title, salePrice = '', onSale = false, thumbnail_meta } = attributes;
  const __plovistaCustomStyles = useCardStyles('slots', attributes.__plovistaCustomStyles);
  const { width, height } = thumbnail_meta ?? {};
  const { onSaved, addwish, setAddwish } = useProductHook(props);
  const { color, font } = usePvThemeState();
  const slots = { innerBlocks, BlockItem, blockData };
  return (
    <SlotCard
      attributes={{ ...attributes, __plovistaCustomStyles }}
      card={{
        ...attributes,
        imageUrl: attributes.uri,
        imageRatio: width && height ? height / width : 1,
        salePrice,
        onSale,
      }}
      inStock={isTrueOrOne(attributes.in_stock)}
      onPress={actionOnPressHelper(props)}
      aboveTitle={<AboveTitle {...slots} />}
      belowPrices={<BelowTitle {...slots} />}
      overlay={
        <>
          <InnerBlocks {...slots} />
          <BottomRight
            wishList={attributes.wishList}
            addwish={addwish}
            setAddwish={setAddwish}
            onSaved={onSaved}
            color={color}
            md={font.size.md}
            title={title}
            __plovistaCustomStyles={__plovistaCustomStyles}
          />
        </>
      }
    />
  );
}
