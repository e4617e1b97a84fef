/*
 * Draws a titled block with two tabs and, below them, one strip of cards. The open tab is local
 * state: it decides which strip is mounted, and it is also what the link to the full page passes
 * on. The stock strip gets a collection id and leaves the loading to `ProductList`, while the
 * upcoming drops are read in the block itself and handed down.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { isOn } from '@plovista/core/switches';
import { ProductList } from '@plovista/shopify/blocks/products/ProductList';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { RowTitle } from '../rows/RowTitle';
import { stripAt } from '../rows/strip';
import { ViewAll } from '../rows/ViewAll';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { GuardedTouchable } from '../ui/GuardedTouchable';
import { HvnText } from '../ui/HvnText';
import { type DropTab, dropTabs } from './DailyDropsTabs';
import { UpcomingDropCards } from './UpcomingDropCards';
import { inStockId } from './useInStock';
import { useUpcomingDrops } from './useUpcomingDrops';

const { color, spacing } = HvnStyleTokens;

interface DailyDropsBlockAttributes {
  title?: string;
  description?: string;
  showViewAllButton?: boolean;
}

/**
 * The reverse of `dropTabs`, for display only. "IN STOCK" is at place 0 here and at place 1 there,
 * so a place in this list must not be sent as `tabIndex`.
 */
const tabs: DropTab[] = ['IN STOCK', 'UPCOMING'];

/** What is in stock and what drops next, for a page that has more to show. */
export function DailyDropsBlockView(props: BlockViewProps<DailyDropsBlockAttributes>) {
  const { attributes, onAction, BlockItemRender } = props;
  const { title, description, showViewAllButton } = attributes;
  const collectionId = inStockId();
  // Called here and not in the upcoming cards, so it runs whichever tab is open and its state
  // outlasts a switch of tabs.
  const upcoming = useUpcomingDrops();
  const [active, setActive] = useState<DropTab>('IN STOCK');

  // The place is looked up in `dropTabs`, the order that the opened page goes by. From the
  // starting tab "IN STOCK" this sends `tabIndex` 1, and from "UPCOMING" 0.
  const viewAll = () =>
    void onAction?.({
      action: 'OPEN_INAPP_PAGE',
      pageId: 'DailyDrops',
      params: { tabIndex: dropTabs.indexOf(active), collectionId },
    });
  // Only the open tab's strip is mounted. Switching away unmounts the other, so its scroll
  // position is not kept.
  return (
    <View style={styles.block}>
      <View style={styles.head}>
        <RowTitle>{title}</RowTitle>
        {description ? <HvnText color="lightText">{description}</HvnText> : null}
      </View>
      <View style={styles.line}>
        <View role="tablist" style={styles.tabs}>
          {tabs.map((tab) => (
            <GuardedTouchable
              key={tab}
              role="tab"
              aria-selected={tab === active}
              onPress={() => setActive(tab)}
              style={[styles.tab, tab === active && styles.active]}
            >
              <HvnText
                face="medium"
                size="small"
                color={tab === active ? 'primaryBlack' : 'lightText'}
                style={tab !== active && styles.faded}
              >
                {tab}
              </HvnText>
            </GuardedTouchable>
          ))}
        </View>
        {isOn(showViewAllButton) && <ViewAll onPress={viewAll} />}
      </View>
      {active === 'IN STOCK' ? (
        <InStockCards collectionId={collectionId} onAction={onAction} BlockItemRender={BlockItemRender} />
      ) : (
        <UpcomingDropCards upcoming={upcoming} onAction={onAction} />
      )}
    </View>
  );
}

interface InStockCardsProps extends Pick<BlockViewProps, 'onAction' | 'BlockItemRender'> {
  collectionId?: string;
}

/** Apart from the block, so that the answer about what drops next does not draw these cards again. */
function InStockCards({ collectionId, onAction, BlockItemRender }: InStockCardsProps) {
  // With a limit of ten and no further pages the strip ends at the tenth product.
  return (
    <ProductList
      collectionQuery={{ id: collectionId }}
      horizontal
      useFlatlist
      limit={10}
      disablePagination
      loadingLayout="product-scroller"
      surface="product-scroller"
      referrer={{
        name: 'hvn-upcoming-product-scroller',
        type: 'product-scroller',
        title: 'Daily Drops Upcoming Products',
      }}
      flashListProps={{ showsHorizontalScrollIndicator: false, contentContainerStyle: styles.strip }}
      onAction={onAction}
      BlockItemRender={BlockItemRender}
    />
  );
}

/**
 * A tab has a transparent border from the start, so becoming active changes only its colour and
 * moves nothing. `active` must come after `tab` in the style array to win.
 */
const styles = StyleSheet.create({
  // The cards have room of their own below them.
  block: { gap: spacing.md, paddingTop: spacing.lg, backgroundColor: color.white },
  head: { gap: spacing.nano, paddingHorizontal: spacing.base },
  line: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: spacing.base,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: color.border1,
  },
  tabs: { flexDirection: 'row', gap: spacing.lg },
  tab: { minHeight: 44, justifyContent: 'center', borderBottomWidth: 1, borderColor: 'transparent' },
  active: { borderColor: color.primaryBlack },
  faded: { opacity: 0.8 },
  strip: stripAt(spacing.base),
});
