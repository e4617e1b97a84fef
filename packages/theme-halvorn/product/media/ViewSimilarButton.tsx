/*
 * Looks up what the product's metafield refers to, and shows a chip when a collection is among it.
 * Until the lookup yields one, or when there is no product, nothing is drawn. A tap opens the page
 * of similar products with that collection and reports the tap to analytics.
 */
import type { OnAction } from '@plovista/app/types';
import type { ProductRecord } from '@plovista/shopify/data/catalogue/productRecord';
import { hitArea } from '@plovista/ui/touchable/hitArea';
import { StyleSheet } from 'react-native';
import { GoogleAnalytics } from '../../analytics/GoogleAnalytics';
import { useLookingForMore } from '../../queries/useLookingForMore';
import { GuardedTouchable } from '../../ui/GuardedTouchable';
import { HvnText } from '../../ui/HvnText';
import { type ColourProduct, colourName } from '../colours/colourProduct';
import type { Metafield } from '../metafields';

type SimilarProduct = ColourProduct & { custom_looking_for_more?: Metafield };

interface ViewSimilarButtonProps {
  product?: ProductRecord;
  onAction?: OnAction;
}

/** Stands on the pictures of a product that the catalogue knows similar ones to. */
export function ViewSimilarButton({ product, onAction }: ViewSimilarButtonProps) {
  // A missing product becomes an empty one, so that the hook below still runs in every render, as
  // hooks must; the early return has to stay after it.
  const { custom_looking_for_more, title }: Partial<SimilarProduct> = product ?? {};
  const fields = useLookingForMore(custom_looking_for_more?.value);
  // Picked by type, since other fields may come before it.
  const similarCollection = fields.find(({ type }) => type === 'collection_reference');
  if (!similarCollection) return null;

  const open = () => {
    // The whole field goes along, with its type and reference, not just the collection's id.
    const params = { collection: similarCollection };
    void onAction?.({ action: 'OPEN_INAPP_PAGE', pageId: 'similarProducts', params });
    void GoogleAnalytics('image_cta_click', {
      colour_name: product && colourName(product),
      cta_text: 'View Similar',
      product_name: title,
    });
  };
  return (
    <GuardedTouchable onPress={open} hitSlop={hitArea(100, 28)} style={styles.chip}>
      <HvnText size="mini" face="medium">
        VIEW SIMILAR
      </HvnText>
    </GuardedTouchable>
  );
}

const styles = StyleSheet.create({
  chip: {
    position: 'absolute',
    end: 16,
    bottom: 16,
    paddingVertical: 6,
    paddingHorizontal: 10,
    borderRadius: 6,
    backgroundColor: '#FFFFFFCC',
  },
});
