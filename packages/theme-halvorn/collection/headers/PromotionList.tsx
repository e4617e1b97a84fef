/*
 * Draws the mixed list of collections, store finder and images, and loads more of it as the
 * shopper nears its end. The rows come ready in `items`, while `query` serves for refreshing and
 * for the next page. The foot offers a fresh start of the whole query after `hasFailed`, since
 * there is no page yet to go on from. Both the button and a changed `scrollChange` in the page
 * state lead through `toTop`.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { usePageState } from '@plovista/core/state/pageState';
import { ListEnd } from '@plovista/shopify/blocks/ListEnd';
import { loadMore } from '@plovista/shopify/hooks/lists/loadMore';
import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { BackToTop } from '../BackToTop';
import { useRefresh } from '../useRefresh';
import type { BannerListItem } from './bannerList';
import { CollectionBannerRow } from './CollectionBannerRow';
import { CollectionImageBlock } from './CollectionImageBlock';
import type { useBannerCollections } from './useBannerCollections';

const { color } = HvnStyleTokens;

/** From so far down there is a way back to the top. */
const farDown = 300;

interface PromotionListProps extends Pick<BlockViewProps, 'BlockItemRender' | 'clientId' | 'onAction'> {
  items: BannerListItem[];
  /**
   * The rows are left out because `items` already holds them, mixed with what stands between them.
   */
  query: Omit<ReturnType<typeof useBannerCollections>, 'collections'>;
  /** Not even the first collection has come. */
  hasFailed: boolean;
}

/** Each collection with a banner and its first products, and what the shop puts between them. */
export function PromotionList({
  items,
  query,
  hasFailed,
  clientId,
  BlockItemRender,
  onAction,
}: PromotionListProps) {
  // Only a change of this value counts: setting the same number twice moves the list once.
  const scrollChange = usePageState((state) => state.scrollChange);
  const list = useRef<FlashListRef<BannerListItem>>(null);
  const [isFarDown, setFarDown] = useState(false);
  const refresh = useRefresh();

  const toTop = () => {
    setFarDown(false);
    list.current?.scrollToOffset({ offset: 0, animated: true });
  };
  // `toTop` is a new function at each render. As a plain dependency of the effect it would pull
  // the list up at every render, for instance whenever `isFarDown` changes while scrolling.
  const followChoice = useEffectEvent(toTop);
  useEffect(() => {
    // A page that has not set the value yet, or holds 0, leaves the list where it is on the first
    // render.
    if (scrollChange) followChoice();
  }, [scrollChange]);

  // `index` is the place in the mixed list, not among the collections: in "a b store c d" the
  // collection c gets 3, although it is the third one.
  const renderItem = ({ item, index }: { item: BannerListItem; index: number }) => {
    if (item.type === 'collection') {
      return (
        <CollectionBannerRow
          // The list hands its rows on, and each begins with its first product.
          key={item.id}
          collection={item}
          index={index}
          onAction={onAction}
          BlockItemRender={BlockItemRender}
        />
      );
    }
    // What is left is the store finder or an image with text. Both get the same line beneath them,
    // which collection rows don't get from here.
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
    <>
      <FlashList
        ref={list}
        data={items}
        renderItem={renderItem}
        getItemType={({ type }) => type}
        keyExtractor={(_, index) => String(index)}
        keyboardShouldPersistTaps="handled"
        refreshing={query.isRefetching}
        onRefresh={() => refresh(query.refetch)}
        onScroll={({ nativeEvent }) => setFarDown(nativeEvent.contentOffset.y > farDown)}
        onEndReachedThreshold={2}
        onEndReached={() => loadMore(query)}
        ListFooterComponent={
          <ListEnd
            isFetchingNextPage={query.isFetchingNextPage}
            isFetchNextPageError={query.isFetchNextPageError || hasFailed}
            fetchNextPage={hasFailed ? query.refetch : query.fetchNextPage}
          />
        }
        contentContainerStyle={styles.content}
      />
      <BackToTop isShown={isFarDown} duration={300} slides onPress={toTop} />
    </>
  );
}

const styles = StyleSheet.create({
  // The filter bar lies over the end of the list.
  content: { paddingBottom: 80 },
  between: { borderBottomWidth: StyleSheet.hairlineWidth, borderColor: color.border1 },
});
