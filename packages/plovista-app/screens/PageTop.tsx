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
  const { stickyHeader } = inAppPage ?? {};
  if (!stickyHeader) return null;
  return (
    <BlocksView inAppPage={{ stickyHeader, attributes: { renderType: 'normal' } }} onAction={onAction} />
  );
}
