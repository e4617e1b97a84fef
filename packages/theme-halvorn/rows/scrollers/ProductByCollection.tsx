import type { BlockViewProps } from '@plovista/app/types';
import { isOn } from '@plovista/core/switches';
import { hitArea } from '@plovista/ui/touchable/hitArea';
import { StyleSheet, View } from 'react-native';
import { CrossArrowSvg } from '../../icons/CrossArrowSvg';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { GuardedTouchable } from '../../ui/GuardedTouchable';
import { HvnText } from '../../ui/HvnText';
import { RowHeader } from '../RowTitle';
import { stripAt } from '../strip';
import {
  type CollectionAttributes,
  CollectionProducts,
  collectionIn,
  type ViewAllAttributes,
} from './CollectionProducts';

const { color, spacing } = HvnStyleTokens;

interface ProductByCollectionAttributes extends CollectionAttributes, ViewAllAttributes {
  showTitle?: boolean;
  showViewMoreButton?: boolean;
}

/** Products of a collection under its title, with the way to all of them. */
export function ProductByCollection(props: BlockViewProps<ProductByCollectionAttributes>) {
  const { attributes, onAction } = props;
  const { title, plovistaAction } = attributes;
  const showTitle = isOn(attributes.showTitle);
  const showViewMoreButton = isOn(attributes.showViewMoreButton);
  return (
    <View style={styles.block}>
      {(showTitle || showViewMoreButton) && (
        <RowHeader title={showTitle ? title : undefined}>
          {showViewMoreButton ? (
            <GuardedTouchable
              activeOpacity={0.6}
              onPress={() => void (plovistaAction && onAction?.(plovistaAction))}
              hitSlop={hitArea(lineHeight)}
              style={styles.viewAll}
            >
              <HvnText face="medium" size="small" color="primary">
                VIEW ALL
              </HvnText>
              <CrossArrowSvg color={color.primary} />
            </GuardedTouchable>
          ) : null}
        </RowHeader>
      )}
      <View style={styles.products}>
        <CollectionProducts
          {...props}
          collectionId={collectionIn(attributes)}
          title={title}
          name="hvn-custom-shopify-product-scroller"
          requestSurface="product-scroller"
          contentStyle={styles.strip}
        />
      </View>
    </View>
  );
}

const lineHeight = 20;

const styles = StyleSheet.create({
  block: { backgroundColor: color.white },
  viewAll: { height: lineHeight, flexDirection: 'row', alignItems: 'center', gap: spacing.nano },
  products: { backgroundColor: color.bgLight },
  strip: stripAt(spacing.base),
});
