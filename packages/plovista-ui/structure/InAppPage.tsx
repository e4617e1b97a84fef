import { DrawnPage, useDrawnPages } from '@plovista/app/page/drawnPages';
import type { BlockViewProps } from '@plovista/app/types';
import { ReloadView } from '@plovista/app/ui/ReloadView';
import { useInAppPage } from '@plovista/core/pages/useInAppPage';
import { Layout } from '../layout/Layout';

type EmbeddedPageProps = Pick<BlockViewProps, 'BlocksView' | 'onAction' | 'currentAction'>;

/**
 * Shows another page within this one, over this one's data: the page that the opening action brought along, else the
 * one with the id. A page that already stands around the block is not drawn once more.
 */
export function InAppPage({ attributes, ...props }: BlockViewProps<{ pageId?: string }>) {
  const { pageId } = attributes;
  const around = useDrawnPages();
  const brought = props.currentAction?.inAppPage;
  const isNew = brought !== undefined && !around.includes(brought);
  const page = isNew ? brought : pageId;
  if (!page || around.includes(page)) return null;
  return (
    <DrawnPage page={page}>
      <EmbeddedPage {...props} pageId={pageId ?? ''} isBrought={isNew} />
    </DrawnPage>
  );
}

function EmbeddedPage({
  pageId,
  isBrought,
  BlocksView,
  onAction,
  currentAction,
}: EmbeddedPageProps & { pageId: string; isBrought: boolean }) {
  const [{ loading, inAppPage }, reload] = useInAppPage({
    pageId,
    action: isBrought ? currentAction : undefined,
  });
  const { loadingLayout, enablePullRefresh } = inAppPage?.attributes ?? {};
  if (!inAppPage && !loading) return <ReloadView onReload={reload} />;
  return (
    <Layout
      loading={loading && !inAppPage?.blocks?.length}
      loadingLayout={pageId === 'home' ? 'home' : (loadingLayout as string | undefined)}
      style={fill}
    >
      {BlocksView && (
        <BlocksView
          inAppPage={inAppPage}
          currentAction={currentAction}
          onAction={onAction}
          isRefreshing={loading}
          onRefresh={enablePullRefresh ? reload : undefined}
        />
      )}
    </Layout>
  );
}

const fill = { flex: 1 };
