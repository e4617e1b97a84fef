import { usePageTitle } from '@plovista/app/hooks/usePageTitle';
import type { BlockViewProps } from '@plovista/app/types';
import { isEmpty } from '@plovista/core/dataSources/values';
import { usePageState } from '@plovista/core/state/pageState';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { parseIds, readMetafield } from '../../product/metafields';
import { CollectionSkeleton } from '../CollectionSkeleton';
import { collectionTemplate } from '../collectionTemplate';
import { isSorted } from '../filters/sort/sortOptions';
import { FloatingFilterBar } from '../grid/FloatingFilterBar';
import { collectionOf } from '../pageCollection';
import { buildBannerList } from './bannerList';
import { PromotionList } from './PromotionList';
import { useBannerCollections } from './useBannerCollections';
import { useImagesWithText } from './useImagesWithText';

/** The collections of a promotion one below the other, until the shopper filters or sorts its products. */
export function CollectionBannerHeader(props: BlockViewProps) {
  const { blockData, onAction, BlockItemRender, clientId } = props;
  useEmptyTitle();
  const collection = collectionOf(blockData);
  const { collections, ...query } = useBannerCollections();
  const imagesWithText = useImagesWithText(readMetafield(collection.iamge_with_text, parseIds, []));
  const isNarrowed = usePageState(({ filter, sort }) => !isEmpty(filter) || isSorted(sort));
  const isFiltering = usePageState((state) => state.isFilterModalShown === true);

  if (collectionTemplate(blockData) !== 'promo-banner') return null;
  // The first tick narrows the products behind the filters, which must not go with the bar that has opened them.
  if (isNarrowed && !isFiltering) return null;
  const list = query.isPending ? (
    <View style={styles.awaited}>
      <CollectionSkeleton showBanner />
    </View>
  ) : (
    <PromotionList
      items={buildBannerList(collections ?? [], {
        storePosition: collection.store_section_position?.value,
        imagesWithText,
      })}
      query={query}
      hasFailed={!collections}
      clientId={clientId}
      BlockItemRender={BlockItemRender}
      onAction={onAction}
    />
  );
  return (
    <View style={!isNarrowed && styles.page}>
      {!isNarrowed && list}
      <FloatingFilterBar {...props} isAway={false} />
    </View>
  );
}

/** The banners name their collections themselves, so the bar above them stays empty. */
function useEmptyTitle(): void {
  const [title, setTitle] = usePageTitle();
  useEffect(() => {
    if (title !== ' ') setTitle(' ');
  }, [title, setTitle]);
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  awaited: { flex: 1, overflow: 'hidden' },
});
