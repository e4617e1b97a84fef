/*
 * A white block with an optional header above a strip of a collection's first products. The header
 * appears when either the title or the button is switched on. The button sends the action from the
 * attributes to the page, while the strip takes its collection from those same attributes through
 * collectionIn, so the two are configured separately.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { isOn } from '@plovista/core/switches';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { RowHeader } from '../RowTitle';
import { stripAt } from '../strip';
import { ViewAll } from '../ViewAll';
import {
  type CollectionAttributes,
  CollectionProductsBlock,
  collectionIn,
  type ViewAllAttributes,
} from './CollectionProductsBlock';

const { color, spacing } = HvnStyleTokens;

interface ProductByCollectionAttributes extends CollectionAttributes, ViewAllAttributes {
  showTitle?: boolean;
  showViewMoreButton?: boolean;
}

/** Products of a collection under its title, with the way to all of them. */
export function ProductByCollection(props: BlockViewProps<ProductByCollectionAttributes>) {
  const { attributes, onAction } = props;
  // The title goes to the strip even when showTitle is off, so the referrer of the products still
  // carries it.
  const { title, plovistaAction } = attributes;
  const showTitle = isOn(attributes.showTitle);
  // With this switch on and showTitle off, the header holds the button alone.
  const showViewMoreButton = isOn(attributes.showViewMoreButton);
  return (
    <View style={styles.block}>
      {(showTitle || showViewMoreButton) && (
        <RowHeader title={showTitle ? title : undefined}>
          {showViewMoreButton ? (
            <ViewAll onPress={() => void (plovistaAction && onAction?.(plovistaAction))} />
          ) : null}
        </RowHeader>
      )}
      <CollectionProductsBlock
        {...props}
        collectionId={collectionIn(attributes)}
        title={title}
        name="hvn-custom-shopify-product-scroller"
        requestSurface="product-scroller"
        contentStyle={styles.strip}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { backgroundColor: color.white },
  strip: stripAt(spacing.base),
});
