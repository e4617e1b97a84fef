import { usePageTitle } from '@plovista/app/hooks/usePageTitle';
import type { BlockViewProps } from '@plovista/app/types';
import { isEmpty } from '@plovista/core/dataSources/values';
import { usePageState } from '@plovista/core/state/pageState';
import { ListEnd } from '@plovista/shopify/blocks/ListEnd';
import { loadMore } from '@plovista/shopify/hooks/lists/loadMore';
import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { BackToTop } from '../BackToTop';
import { CollectionSkeleton } from '../CollectionSkeleton';
import { collectionTemplate } from '../collectionTemplate';
import { FloatingFilterBar } from '../grid/FloatingFilterBar';
import { type BannerListItem, buildBannerList, readImageIds } from './bannerList';
import { CollectionBannerRow } from './CollectionBannerRow';
import { CollectionImageBlock } from './CollectionImageBlock';
import { collectionOf } from './pageCollection';
import { useBannerCollections } from './useBannerCollections';
import { useImagesWithText } from './useImagesWithText';

const { color } = HvnStyleTokens;

/** From so far down there is a way back to the top. */
const farDown = 300;

/** The collections of a promotion one below the other, each with a banner and its first products. */
export function CollectionBannerHeader(props: BlockViewProps) {
  const { blockData, onAction, BlockItemRender, clientId } = props;
  useEmptyTitle();
  const collection = collectionOf(blockData);
  const { collections, ...query } = useBannerCollections();
  const imagesWithText = useImagesWithText(readImageIds(collection));
  const isNarrowed = usePageState(({ filter, sort }) => !isEmpty(filter) || !isEmpty(sort));
  const scrollChange = usePageState((state) => state.scrollChange);
  const list = useRef<FlashListRef<BannerListItem>>(null);
  const [isFarDown, setFarDown] = useState(false);

  const toTop = () => {
    setFarDown(false);
    list.current?.scrollToOffset({ offset: 0, animated: true });
  };
  const followChoice = useEffectEvent(toTop);
  useEffect(() => {
    if (scrollChange) followChoice();
  }, [scrollChange]);

  if (isNarrowed || collectionTemplate(blockData) !== 'promo-banner') return null;
  if (query.isPending) {
    return (
      <View style={styles.awaited}>
        <CollectionSkeleton showBanner />
      </View>
    );
  }

  const renderItem = ({ item, index }: { item: BannerListItem; index: number }) => {
    if (item.type === 'collection') {
      return (
        <CollectionBannerRow
          collection={item}
          index={index}
          onAction={onAction}
          BlockItemRender={BlockItemRender}
        />
      );
    }
    return (
      <View style={styles.between}>
        {item.type === 'store' ? (
          <BlockItemRender block={{ name: 'halvorn/find-nearest-store', clientId }} onAction={onAction} />
        ) : (
          <CollectionImageBlock item={item} index={index} onAction={onAction} />
        )}
      </View>
    );
  };

  return (
    <View style={styles.page}>
      <FlashList
        ref={list}
        data={buildBannerList(collections ?? [], {
          storePosition: collection.store_section_position?.value,
          imagesWithText,
        })}
        renderItem={renderItem}
        getItemType={({ type }) => type}
        keyExtractor={(_, index) => String(index)}
        keyboardShouldPersistTaps="handled"
        refreshing={query.isRefetching}
        onRefresh={() => void query.refetch()}
        onScroll={({ nativeEvent }) => setFarDown(nativeEvent.contentOffset.y > farDown)}
        onEndReachedThreshold={2}
        onEndReached={() => loadMore(query)}
        ListFooterComponent={
          <ListEnd
            isFetchingNextPage={query.isFetchingNextPage}
            isFetchNextPageError={query.isFetchNextPageError || !collections}
            fetchNextPage={collections ? query.fetchNextPage : query.refetch}
          />
        }
        contentContainerStyle={styles.content}
      />
      <FloatingFilterBar {...props} isAway={false} />
      <BackToTop isShown={isFarDown} duration={300} slides onPress={toTop} />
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
  // The bar lies over the end of the list.
  content: { paddingBottom: 80 },
  between: { borderBottomWidth: StyleSheet.hairlineWidth, borderColor: color.border1 },
});
