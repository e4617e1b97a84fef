import { useFresh } from '@plovista/core/hooks/drawing';
import { useExtensionAsBoolean } from '@plovista/core/plugins/extensionSettings';
import { usePluginStore } from '@plovista/core/plugins/store';
import { createPageStateStore, PageStateProvider } from '@plovista/core/state/pageState';
import type { ActionRecord } from '@plovista/core/types';
import { Fragment, type ReactNode } from 'react';
import { BesideScreen } from '../page/drawnPages';
import { AnimatedValueProvider } from '../page/scrollValue';
import { ModalFrame } from './ModalFrame';
import { Page, type PageNavigation } from './Page';
import { choosePageId } from './pageId';
import { useIsMounted } from './useIsMounted';

export interface BlockScreenParams {
  pageId?: string;
  action?: ActionRecord;
  /** Lets several screens of one page keep scroll positions of their own. */
  blockListKey?: string;
  /** For a screen that stands outside a navigator. */
  navigation?: PageNavigation;
  /** The screen is a bottom tab. */
  fromTab?: boolean;
  /** The home screen opens with it. */
  isHome?: boolean;
}

export interface BlockScreenProps {
  route?: { name?: string; params?: BlockScreenParams };
  navigation?: PageNavigation;
  drawerContent?: boolean;
  _pageId?: string;
}

/** The screen of every page description. */
export function BlockScreen({ route, navigation, drawerContent = false, _pageId }: BlockScreenProps) {
  const allPluginsActivated = usePluginStore((state) => state.allPluginsActivated);
  const checksMount = useExtensionAsBoolean('plovista-performance', 'enable_blockscreen_is_mount_check');
  const { action, blockListKey, ...params } = route?.params ?? {};
  const pageId = useFresh(() =>
    choosePageId({ routePageId: params.pageId, fixedPageId: _pageId, action, drawerContent }),
  );
  if (drawerContent && !allPluginsActivated) return null;

  const blockData = action?.pageData ?? action?.params?.pageData;
  const page = { pageId, action, fromTab: params.fromTab, isHome: params.isHome };
  const isSheet = route?.name === 'BlockScreenModal';
  const Place = isSheet || drawerContent ? BesideScreen : Fragment;
  const screen = (
    <AnimatedValueProvider>
      <PageStateProvider key={pageId} createStore={createPageStateStore({ pageId, blockData })}>
        <Place>
          {isSheet ? (
            <ModalFrame action={action}>
              <Page {...page} isModal />
            </ModalFrame>
          ) : (
            <Page
              {...page}
              updateTitle={route?.name !== 'ModalScreen'}
              navigation={navigation ?? params.navigation}
              blockListKey={blockListKey}
            />
          )}
        </Place>
      </PageStateProvider>
    </AnimatedValueProvider>
  );
  // The menu stands beside the home screen from the start, and leaves it the first moments.
  return drawerContent || checksMount ? <WhenIdle>{screen}</WhenIdle> : screen;
}

/** Draws once the app has nothing more urgent to do. */
function WhenIdle({ children }: { children: ReactNode }) {
  return useIsMounted() ? children : null;
}
