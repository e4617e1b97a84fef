import type { BlockViewProps } from '@plovista/app/types';
import { usePageState } from '@plovista/core/state/pageState';
import { useEffect } from 'react';
import { collectionTemplate } from '../collectionTemplate';
import { collectionOf } from '../pageCollection';
import { CategoryPickerSheet } from './CategoryPickerSheet';
import { CollectionPickerSheet } from './CollectionPickerSheet';

/**
 * Makes a collection's headings known to its page. Where they are a promotion, it brings the two sheets to choose from;
 * the page opens them with `showCategoryModal` and `showCollectionModal`.
 */
export function PromotionHeader({ blockData, onAction }: BlockViewProps) {
  const setPageStateVar = usePageState((state) => state.setPageStateVar);
  const headers = collectionOf(blockData).items?.references?.nodes;
  useEffect(() => {
    if (headers) setPageStateVar('headerList', headers);
  }, [headers, setPageStateVar]);

  if (collectionTemplate(blockData) !== 'promo-banner') return null;
  return (
    <>
      <CategoryPickerSheet onAction={onAction} />
      <CollectionPickerSheet />
    </>
  );
}
