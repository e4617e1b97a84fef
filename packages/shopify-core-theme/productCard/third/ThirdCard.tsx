import { useProductVariations } from '@plovista/shopify/hooks/options/useProductVariations';
import { useProductListItem } from '@plovista/shopify/hooks/products/useProductListItem';
import { useProductWishList } from '@plovista/shopify/hooks/products/useProductWishList';
import { StyleSheet, View } from 'react-native';
import type { ProductCardProps } from '../cardProps';
import { ProductGridCtaButton } from '../ProductGridCtaButton';
import { BottomRight } from './BottomRight';
import { InnerBlocks } from './InnerBlocks';
import { SlotCard } from './SlotCard';

/** A card with places for blocks in the upper corners of its picture. */
export function ThirdCard({ innerBlocks = [], BlockItem, ...props }: ProductCardProps) {
  const { attributes, addCartButton, onAction, blockData } = props;
  const { __plovistaCustomStyles: customStyles = {} } = attributes;
  const card = useProductListItem(props);
  const { variant } = useProductVariations(props);
  const { isSaved, toggleWishList } = useProductWishList(props);
  const inStock = !card.outOfStock;

  return (
    <SlotCard
      attributes={attributes}
      card={card}
      inStock={inStock}
      onPress={() => void card.openProduct()}
      overlay={
        <>
          <InnerBlocks
            innerBlocks={innerBlocks}
            BlockItem={BlockItem}
            blockData={blockData}
            onAction={onAction}
          />
          <BottomRight
            blockData={blockData}
            onAction={onAction}
            wishList={attributes.wishList}
            md={16}
            __plovistaCustomStyles={customStyles}
          />
        </>
      }
    >
      {!card.isDisablePurchase && (
        <View style={styles.cta}>
          <ProductGridCtaButton
            {...card}
            addCartButtonType={addCartButton}
            showVariations={false}
            inStock={inStock}
            variant={variant}
            isSaved={isSaved}
            toggleWishList={toggleWishList}
            customStyles={customStyles.stepper}
            buttonStyle={{ borderRadius: 0 }}
          />
        </View>
      )}
    </SlotCard>
  );
}

const styles = StyleSheet.create({
  // Side by side, whatever stands above them.
  cta: { marginTop: 'auto', paddingTop: 8 },
});
