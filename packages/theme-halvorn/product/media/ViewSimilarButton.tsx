import type { OnAction } from '@plovista/app/types';
import { logError } from '@plovista/core/log/developerLog';
import type { ProductRecord } from '@plovista/shopify/data/catalogue/productRecord';
import { hitArea } from '@plovista/ui/touchable/hitArea';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { GoogleAnalytics } from '../../analytics/GoogleAnalytics';
import { coloursOf } from '../../analytics/items';
import { loadLookingForMore, type MetaobjectField } from '../../customiser/loadLookingForMore';
import { GuardedTouchable } from '../../ui/GuardedTouchable';
import { HvnText } from '../../ui/HvnText';

type Metafield = { value?: string } | null;
type SimilarProduct = ProductRecord & { custom_looking_for_more?: Metafield; custom_colour?: Metafield };

/** The collection that the catalogue names for whoever wants to see more like a product. */
function useSimilarCollection(recordId: string | undefined): MetaobjectField | undefined {
  const [found, setFound] = useState<{ recordId: string; collection?: MetaobjectField }>();
  useEffect(() => {
    if (!recordId) return;
    let isCurrent = true;
    loadLookingForMore(recordId)
      .then((fields) => {
        const collection = fields?.find(({ type }) => type === 'collection_reference');
        if (isCurrent) setFound({ recordId, collection });
      })
      .catch((error) => logError('The collection of similar products could not be loaded', error));
    return () => {
      isCurrent = false;
    };
  }, [recordId]);
  return found && found.recordId === recordId ? found.collection : undefined;
}

interface ViewSimilarButtonProps {
  product?: ProductRecord;
  onAction?: OnAction;
}

/** Stands on the pictures of a product that the catalogue knows similar ones to. */
export function ViewSimilarButton({ product, onAction }: ViewSimilarButtonProps) {
  const { custom_looking_for_more, custom_colour, title }: Partial<SimilarProduct> = product ?? {};
  const similarCollection = useSimilarCollection(custom_looking_for_more?.value);
  if (!similarCollection) return null;

  const open = () => {
    const params = { collection: similarCollection };
    void onAction?.({ action: 'OPEN_INAPP_PAGE', pageId: 'similarProducts', params });
    const colours = coloursOf({ custom_colour });
    void GoogleAnalytics('image_cta_click', {
      colour_name: (Array.isArray(colours) && colours[0]) || '',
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
