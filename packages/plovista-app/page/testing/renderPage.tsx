import { blocks, syncBlockStore } from '@plovista/core/registries/blocks';
import { AppStateProvider, createAppStateStore } from '@plovista/core/state/appState';
import { createPageStateStore, type PageState, PageStateProvider } from '@plovista/core/state/pageState';
import type { BlockRecord, BlockView, InAppPageRecord } from '@plovista/core/types';
import { type RenderOptions, type RenderResult, render } from '@testing-library/react-native';
import type { StoreApi } from 'zustand/vanilla';
import type { BlocksViewProps } from '../../types';
import { provideBlocksView } from '../../ui/StatusLayout';
import { BlocksView } from '../BlocksView';
import { AnimatedValueProvider } from '../scrollValue';

export interface RenderedPage extends RenderResult {
  pageState: StoreApi<PageState>;
  show(page: InAppPageRecord, props?: BlocksViewProps): void;
}

/** Registers block types for a test file. */
export function registerViews(views: Record<string, BlockView>): void {
  blocks.registerBlockTypes(Object.entries(views).map(([name, View]) => ({ name, View })));
  syncBlockStore();
}

/** Draws a page description, or just its blocks, as a block screen does. */
export function renderPage(
  page: InAppPageRecord | BlockRecord[],
  { blockData = {}, ...props }: BlocksViewProps & { blockData?: unknown } = {},
  wrapper?: RenderOptions['wrapper'],
): RenderedPage {
  provideBlocksView(BlocksView);
  const pageState = createPageStateStore({ pageId: 'test' })();
  pageState.getState().setBlockData(blockData);
  const screen = (inAppPage: InAppPageRecord, viewProps: BlocksViewProps) => (
    <AppStateProvider createStore={createAppStateStore()}>
      <PageStateProvider createStore={() => pageState}>
        <AnimatedValueProvider>
          <BlocksView {...viewProps} inAppPage={inAppPage} />
        </AnimatedValueProvider>
      </PageStateProvider>
    </AppStateProvider>
  );
  const rendered = render(screen(Array.isArray(page) ? { blocks: page } : page, props), { wrapper });
  return {
    ...rendered,
    pageState,
    show: (next, nextProps = props) => rendered.rerender(screen(next, nextProps)),
  };
}
