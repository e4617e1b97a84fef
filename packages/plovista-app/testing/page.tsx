import { blocks, syncBlockStore } from '@plovista/core/registries/blocks';
import { pages } from '@plovista/core/registries/pages';
import type { BlockRecord, BlockTable, BlockView, InAppPageRecord } from '@plovista/core/types';
import { useAction } from '../actions/useAction';
import { BlocksView } from '../page/BlocksView';
import { AnimatedValueProvider } from '../page/scrollValue';
import type { BlocksViewProps } from '../types';
import { provideBlocksView } from '../ui/StatusLayout';
import { type PageOptions, renderOnPage } from './onPage';

type ScreenProps = Omit<BlocksViewProps, 'inAppPage'>;

interface BlockOptions extends PageOptions, ScreenProps {
  attributes?: object;
  innerBlocks?: BlockRecord[];
}

provideBlocksView(BlocksView);

/** Registers a package's table of block types for a test file. */
export function registerTable(table: BlockTable): void {
  blocks.registerBlocks(table);
  syncBlockStore();
}

/** The same for single views. */
export function registerViews(views: Record<string, BlockView>): void {
  blocks.registerBlockTypes(Object.entries(views).map(([name, View]) => ({ name, View })));
  syncBlockStore();
}

/** Draws a page: its description, only its blocks, or the id that it is registered with. */
export function renderPage(
  page: InAppPageRecord | BlockRecord[] | string,
  options: PageOptions & ScreenProps = {},
) {
  const { pageId, blockData, pageState, actions, navigation, wrapper, ...props } = options;
  const screen = (inAppPage: InAppPageRecord, viewProps: ScreenProps) => (
    <Screen {...viewProps} inAppPage={inAppPage} />
  );
  const rendered = renderOnPage(screen(describePage(page), props), {
    pageId,
    blockData,
    pageState,
    actions,
    navigation,
    wrapper,
  });
  return {
    ...rendered,
    /** Draws another description, or the same with other properties, in place of the first. */
    show: (next: InAppPageRecord, nextProps = props) => rendered.rerender(screen(next, nextProps)),
  };
}

function describePage(page: InAppPageRecord | BlockRecord[] | string): InAppPageRecord {
  if (Array.isArray(page)) return { blocks: page };
  if (typeof page !== 'string') return page;
  const registered = pages.getAllPages()[page];
  if (!registered) throw new Error(`No page "${page}" is registered.`);
  return registered;
}

function Screen(props: BlocksViewProps) {
  const onAction = useAction();
  return (
    <AnimatedValueProvider>
      <BlocksView onAction={onAction} {...props} />
    </AnimatedValueProvider>
  );
}

/**
 * Draws one block as a page does: templates in its attributes are evaluated, and lists in them arrive as records. The
 * types of its inner blocks must be registered.
 */
export function renderBlock(View: BlockView, { attributes, innerBlocks, ...options }: BlockOptions = {}) {
  registerViews({ 'test/block': View });
  const block = { name: 'test/block', clientId: 'block', attributes: { ...attributes }, innerBlocks };
  return renderPage([block], options);
}
