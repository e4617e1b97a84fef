import { useInAppPage } from '@plovista/core/pages/useInAppPage';
import { createPagePartStore, PageStateProvider } from '@plovista/core/state/pageState';
import { useNavigation } from '@react-navigation/native';
import { useAction } from '../actions/useAction';
import { BlocksView } from '../page/BlocksView';
import { AnimatedValueProvider } from '../page/scrollValue';
import type { PageNavigation } from './Page';
import { usePageHeader } from './usePageHeader';

/** The header of a page alone, for whoever has to load what the page is about. */
export const PageTop = ({ pageId }: { pageId: string }) => (
  <AnimatedValueProvider>
    <PageStateProvider createStore={() => createPagePartStore({ pageId: `${pageId}-top` })}>
      <Top pageId={pageId} />
    </PageStateProvider>
  </AnimatedValueProvider>
);

function Top({ pageId }: { pageId: string }) {
  const navigation = useNavigation<PageNavigation>();
  const onAction = useAction();
  const [{ inAppPage }] = useInAppPage({ pageId });
  usePageHeader({ inAppPage, updateTitle: true, handleAction: onAction, navigation, pageId });
  if (!inAppPage) return null;
  const { stickyHeader, blocks = [] } = inAppPage;
  const top = {
    stickyHeader,
    blocks: blocks.filter(({ name }) => name && barHandlers.includes(name)),
    attributes: { renderType: 'normal' },
  };
  return <BlocksView inAppPage={top} onAction={onAction} />;
}

/** They say which of the app's own bars stand around the page, and draw nothing. */
const barHandlers = ['plovista/top-bar-handler', 'plovista/bottom-tabs-handler'];
