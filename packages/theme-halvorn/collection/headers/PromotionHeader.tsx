import type { BlockViewProps } from '@plovista/app/types';
import { usePageState } from '@plovista/core/state/pageState';
import { useEffect } from 'react';
import { collectionTemplate } from '../collectionTemplate';
import { collectionOf, type HeaderEntry, type ListedCollection, soundHeadings } from '../pageCollection';
import { CategoryPickerSheet } from './CategoryPickerSheet';
import { CollectionPickerSheet } from './CollectionPickerSheet';

declare module '@plovista/core/state/pageState' {
  interface PageState {
    headerList?: HeaderEntry[];
    /** The place of the heading that was chosen. */
    selectedHeader?: number;
    /** The collections below it. */
    collectionList?: ListedCollection[];
    selectedCollectionItem?: ListedCollection;
    selectedCollectionPosition?: number;
    showCategoryModal?: boolean;
    showCollectionModal?: boolean;
    /** Another value takes the list back to its top. */
    scrollChange?: number;
  }
}

/**
 * Makes a collection's headings known to its page. Where they are a promotion, it brings the two sheets to choose from;
 * the page opens them with `showCategoryModal` and `showCollectionModal`.
 */
export function PromotionHeader({ blockData, onAction }: BlockViewProps) {
  const setPageStateVar = usePageState((state) => state.setPageStateVar);
  const headers = collectionOf(blockData).items?.references?.nodes;
  useEffect(() => {
    if (headers) setPageStateVar('headerList', soundHeadings(headers));
  }, [headers, setPageStateVar]);

  if (collectionTemplate(blockData) !== 'promo-banner') return null;
  return (
    <>
      <CategoryPickerSheet onAction={onAction} />
      <CollectionPickerSheet />
    </>
  );
}
