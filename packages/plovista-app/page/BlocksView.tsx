/*
 * Turns a page description into views. `BlocksView` settles which data the blocks get and has the
 * page's template resolved, and `PageBody` then picks the form and wires the parts together. In
 * list form the blocks pass through the page breaks, and the list shows the stretches reached so
 * far; the other forms draw all blocks at once. One `renderBlock` serves the content and the fixed
 * strips alike, and the contexts around them let a block in either place scroll the list or learn
 * what is visible.
 */
import { useInAppPageTemplate } from '@plovista/core/pages/useInAppPageTemplate';
import { usePageState } from '@plovista/core/state/pageState';
import type { BlockRecord, InAppPageRecord } from '@plovista/core/types';
import { memo, useContext, useRef } from 'react';
import { Animated, type FlatList, Platform, type StyleProp, View, type ViewStyle } from 'react-native';
import { ContextBlockItem } from '../renderer/ContextBlockItem';
import type { BlocksViewProps, ScrollHandler } from '../types';
import { BlockList } from './BlockList';
import { FixedBlocks, FixedFooter } from './FixedBlocks';
import { ScrollToBlockContext } from './listContexts';
import { PageListProvider } from './PageListProvider';
import { columnsOf, formOf, pageAttributes } from './pageAttributes';
import { SafeAreaWrapper } from './SafeAreaWrapper';
import { ScrollsWithPage } from './screenFoot';
import { useBlockScrolling } from './useBlockScrolling';
import { usePageBreak } from './usePageBreak';

/**
 * Styles that the page state can set while the page is shown. They go before those of the
 * description.
 */
interface PageStyle {
  rootContainerStyle?: StyleProp<ViewStyle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
}

/**
 * Shared constants keep the same identity from one render to the next, where a fresh `[]` would
 * look like new blocks to whatever compares by reference. A page without blocks takes the list
 * form, with an empty list.
 */
const noPage: InAppPageRecord = {};
const noBlocks: BlockRecord[] = [];

/** Draws a page description: its blocks as a list, in a scroll view or one after another, between fixed strips. */
export const BlocksView = memo(function BlocksView({
  inAppPage,
  customBlockData,
  ...props
}: BlocksViewProps) {
  // Falls back to the page state only for null or undefined, so a custom value of 0, false or an
  // empty string still counts.
  const blockData = usePageState((state) => customBlockData ?? state.blockData);
  const [page, resolving] = useInAppPageTemplate({ inAppPage, blockData });
  // While the template resolves nothing is drawn, so the body is unmounted and starts with fresh
  // state afterwards. Its hooks can therefore rely on a page being there, if only an empty one.
  return resolving ? null : <PageBody {...props} page={page ?? noPage} blockData={blockData} />;
});

interface PageBodyProps extends Omit<BlocksViewProps, 'inAppPage' | 'customBlockData'> {
  page: InAppPageRecord;
  blockData: unknown;
}

function PageBody({
  page,
  blockData,
  onAction,
  currentAction,
  handleScroll,
  headerHeight,
  isRefreshing,
  onRefresh,
  blockListKey,
}: PageBodyProps) {
  const pageStyle = usePageState((state) => state.pageStyle as PageStyle | undefined);
  // A plain page doesn't scroll by itself but may stand in one that does, so the outer value is
  // passed on to its content. The fixed strips stand outside the inner provider and see the outer
  // value: the footer of a page within a scrolling page is not measured as the foot of the screen.
  const scrollsWithPage = useContext(ScrollsWithPage);
  // Filled by the list alone. In the other forms it stays null.
  const listRef = useRef<FlatList<BlockRecord>>(null);

  const blocks = page.blocks ?? noBlocks;
  const attributes = pageAttributes(page);
  const form = formOf(page);
  const columns = columnsOf(attributes);
  // Switched off outside the list form, since nothing there would report the end and ask for the
  // next stretch.
  const pageBreak = usePageBreak({ blocks, enabled: form === 'list' });
  const { scrollToClientId, onScrollToIndexFailed } = useBlockScrolling({
    blocks,
    pageBreak,
    columns,
    listRef,
  });

  // The list keys its cells by index alone, so the key below is what resets a block: when "1-A"
  // becomes "1-B" the old one is unmounted. Blocks without an id share "1-undefined" and keep
  // their state.
  const renderBlock = (block: BlockRecord, index: number) => (
    <ContextBlockItem
      // Another block in the same place starts with a state of its own.
      key={`${index}-${block.clientId}`}
      block={block}
      blockData={blockData}
      BlocksView={BlocksView}
      onAction={onAction}
      currentAction={currentAction}
      handleScroll={handleScroll}
    />
  );

  // Given to the list. The caller's handler hears of the event before the page's own.
  const onListScroll: ScrollHandler = (event) => {
    if (!event) return;
    handleScroll?.(event);
    const { onScroll } = page.events ?? {};
    // The events come with the page description, so the handler is called only if it really is a
    // function.
    if (typeof onScroll === 'function') onScroll(event, { pageState: { blocks }, blockData });
  };

  const header = page.stickyHeader?.blocks ?? noBlocks;
  const footer = page.stickyFooter?.blocks ?? noBlocks;
  const fixedFooter = page.fixedFooter as BlockRecord | null | undefined;
  // An older footer counts only if it has a name; an empty record means there is none. Where both
  // forms are present, the older one is shown alone.
  const hasFooter = footer.length > 0 || Boolean(fixedFooter?.name);
  // The footer stays at the bottom of the screen.
  const fallback = hasFooter ? { flex: 1 } : undefined;
  // The first style found wins as a whole; they are not merged. A page without attributes has
  // `flex: 1` by default, so the fallback matters for one whose attributes leave the style out:
  // with a footer it fills the screen, without one it gets no style.
  const rootStyle = pageStyle?.rootContainerStyle ?? attributes.rootContainerStyle ?? fallback;
  const contentStyle = pageStyle?.contentContainerStyle ?? attributes.contentContainerStyle ?? fallback;

  return (
    <PageListProvider listRef={listRef} blocks={blocks}>
      <ScrollToBlockContext.Provider value={scrollToClientId}>
        <SafeAreaWrapper
          insideSafeAreaView={Boolean(attributes.insideSafeAreaView)}
          enableSafeAreaTopInset={Boolean(attributes.enableSafeAreaTopInset)}
        >
          <View testID={page.clientId} style={[bounded, rootStyle]}>
            {header.length > 0 && <FixedBlocks blocks={header} renderItem={renderBlock} />}
            <View style={[bounded, contentStyle]}>
              <ScrollsWithPage value={form !== 'plain' || scrollsWithPage}>
                {form === 'list' && (
                  <BlockList
                    // The list can't change its columns, so another number of them builds it anew.
                    key={`flatlist-${columns}-${blockListKey ?? page.inAppPageId ?? page.clientId}`}
                    attributes={attributes}
                    columns={columns}
                    pageBreak={pageBreak}
                    renderBlock={renderBlock}
                    listRef={listRef}
                    headerHeight={headerHeight}
                    isRefreshing={isRefreshing}
                    onRefresh={onRefresh}
                    onScroll={onListScroll}
                    onScrollToIndexFailed={onScrollToIndexFailed}
                  />
                )}
                {form === 'scroll' && (
                  <Animated.ScrollView
                    bounces={false}
                    onScroll={handleScroll}
                    scrollEventThrottle={16}
                    keyboardShouldPersistTaps="handled"
                    showsVerticalScrollIndicator={attributes.showsVerticalScrollIndicator}
                    contentContainerStyle={
                      attributes.scrollViewContentContainerStyle ?? { paddingTop: headerHeight }
                    }
                  >
                    {blocks.map(renderBlock)}
                  </Animated.ScrollView>
                )}
                {form === 'plain' && blocks.map(renderBlock)}
              </ScrollsWithPage>
            </View>
            {hasFooter && (
              <FixedFooter
                blocks={footer}
                renderItem={renderBlock}
                __depreacatedFixedFooter={fixedFooter?.name ? fixedFooter : undefined}
              />
            )}
          </View>
        </SafeAreaWrapper>
      </ScrollToBlockContext.Provider>
    </PageListProvider>
  );
}

/** A phone keeps a container within its parent, so that what is in it scrolls. A browser has to be told. */
const bounded = Platform.select<ViewStyle>({ web: { flexShrink: 1 } });
