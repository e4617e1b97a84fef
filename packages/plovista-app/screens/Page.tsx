import { analytics } from '@plovista/core/analytics/analytics';
import { applyFilters } from '@plovista/core/hooks/bus';
import { emitEvent } from '@plovista/core/hooks/events';
import { useInAppPage } from '@plovista/core/pages/useInAppPage';
import { usePluginStore } from '@plovista/core/plugins/store';
import { ErrorBoundary } from '@plovista/core/services/ErrorBoundary';
import {
  createInAppPageDataStore,
  InAppPageDataProvider,
  useInAppPageDataApi,
} from '@plovista/core/state/inAppPageData';
import { comeForward, usePageState, usePageStateApi } from '@plovista/core/state/pageState';
import type { ActionRecord, InAppPageRecord } from '@plovista/core/types';
import { type ReactNode, useEffect, useRef } from 'react';
import { type ImageProps, type ImageStyle, type StyleProp, View, type ViewStyle } from 'react-native';
import { useAction } from '../actions/useAction';
import { PictureGround, PlainPicture } from '../images/PlainPicture';
import { BlocksView } from '../page/BlocksView';
import { DrawnPage } from '../page/drawnPages';
import { useInitialAction } from '../start/useInitialAction';
import { createStyleSheet, useStyles } from '../theme/styleSheet';
import { ReloadView } from '../ui/ReloadView';
import { StatusLayout } from '../ui/StatusLayout';
import { getPageNameForId } from './pageNames';
import { useBlockAndMetaData } from './useBlockAndMetaData';
import { type FocusSource, useOnFocus } from './useOnFocus';
import { type PageHeaderNavigation, usePageHeader } from './usePageHeader';

export type PageNavigation = FocusSource & PageHeaderNavigation;

export interface PageProps {
  pageId: string;
  action?: ActionRecord;
  /** False leaves the header alone. */
  updateTitle?: boolean;
  isModal?: boolean;
  fromTab?: boolean;
  isHome?: boolean;
  navigation?: PageNavigation;
  blockListKey?: string;
}

interface PageAttributes {
  backgroundColor?: string;
  loadingLayout?: string;
  showLoadingTillData?: unknown;
  reloadOnFocus?: unknown;
  enablePullRefresh?: unknown;
  pageBackgroundImageSrc?: ImageProps['source'];
  pageBackgroundImageUri?: string;
  pageBackgroundImageResizeMode?: ImageProps['resizeMode'];
  pageBackgroundImageStyle?: StyleProp<ImageStyle>;
  pageBackgroundContainerStyle?: StyleProp<ViewStyle>;
}

/** Loads a page's description and its data, and shows both under the screen's header. */
export function Page(props: PageProps) {
  return (
    <InAppPageDataProvider createStore={createInAppPageDataStore({ pageId: props.pageId })}>
      <ErrorBoundary name={`The page ${props.pageId}`} fallback={(retry) => <ReloadView onReload={retry} />}>
        <DrawnPage page={props.action?.inAppPage ?? props.pageId}>
          <LoadedPage {...props} />
        </DrawnPage>
      </ErrorBoundary>
    </InAppPageDataProvider>
  );
}

function LoadedPage({
  pageId,
  action,
  updateTitle = true,
  isModal = false,
  fromTab,
  isHome,
  navigation,
  blockListKey,
}: PageProps) {
  const { styles } = useStyles(styleSheet);
  const onAction = useAction();
  const [{ inAppPage, loading }, reload, isReloading] = useInAppPage({ pageId, action });
  const attributes = (inAppPage?.attributes ?? {}) as PageAttributes;

  const pageState = usePageStateApi();
  useOnFocus(() => comeForward(pageState), { navigation });
  useReloads({ pageId, attributes, navigation, loading, reload });
  useInitialAction({ pageId, isHome, handleAction: onAction });
  usePageViewReport(pageId);
  useSharedDescription(loading ? undefined : inAppPage);
  const { dataSourceLoading, isDataSourceEmpty, hasData } = useBlockAndMetaData({
    inAppPage,
    action,
    navigation,
  });
  const { handleScroll, headerHeight } = usePageHeader({
    inAppPage,
    updateTitle,
    handleAction: onAction,
    navigation,
    action,
    pageId,
    isModal,
    fromTab,
  });

  const waitsForData = attributes.showLoadingTillData || action?.params?.showLoadingTillData;
  // Data that is there already stays in sight while it is loaded again, with the place to which it was scrolled.
  const lacksData = dataSourceLoading && !isDataSourceEmpty && !hasData;
  const showsLoading = (loading && !inAppPage?.blocks?.length) || (lacksData && waitsForData);
  const loadingComponent = useBrandedLoading();

  if (!inAppPage && !loading) return <ReloadView onReload={reload} />;
  return (
    <StatusLayout
      loading={Boolean(showsLoading)}
      loadingLayout={pageId === 'home' ? 'home' : attributes.loadingLayout}
      loadingComponent={loadingComponent}
      style={[
        styles.page,
        attributes.backgroundColor ? { backgroundColor: attributes.backgroundColor } : null,
      ]}
    >
      <PageBackground attributes={attributes}>
        <BlocksView
          inAppPage={inAppPage}
          currentAction={action}
          onAction={onAction}
          handleScroll={handleScroll}
          headerHeight={headerHeight}
          isRefreshing={isReloading}
          onRefresh={attributes.enablePullRefresh === true ? reload : undefined}
          blockListKey={blockListKey}
        />
      </PageBackground>
    </StatusLayout>
  );
}

/** The description is looked up again when the page state asks for it, and on focus where the page or a filter does. */
function useReloads({
  pageId,
  attributes,
  navigation,
  loading,
  reload,
}: {
  pageId: string;
  attributes: PageAttributes;
  navigation?: FocusSource;
  loading: boolean;
  reload: () => void;
}): void {
  const refresh = usePageState((state) => state.refreshInAppPage);
  const seen = useRef(refresh);
  useEffect(() => {
    if (seen.current === refresh) return;
    seen.current = refresh;
    reload();
  }, [refresh, reload]);

  useOnFocus(
    () => {
      if (loading) return; // A screen also gains focus as it opens, with its first look-up under way.
      const listed = applyFilters('page-ids-needs-to-reload-on-focus', []);
      if (attributes.reloadOnFocus === true || listed.includes(pageId)) reload();
    },
    { navigation },
  );
}

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'page-ids-needs-to-reload-on-focus': (pageIds: string[]) => string[];
  }
  interface Events {
    pageId: (shown: { pageId: string }) => void;
  }
}

function usePageViewReport(pageId: string): void {
  useEffect(() => {
    const pageName = getPageNameForId(pageId);
    emitEvent('pageId', { pageId });
    analytics.page(pageId, pageName, { pageId, pageName });
  }, [pageId]);
}

/** Blocks read the loaded description from the page-data store. */
function useSharedDescription(inAppPage?: InAppPageRecord): void {
  const store = useInAppPageDataApi();
  useEffect(() => {
    if (inAppPage && Object.keys(inAppPage).length > 0) store.getState().setInAppPageData(inAppPage);
  }, [inAppPage, store]);
}

export interface LoadingBranding {
  enable?: unknown;
  loadingImage?: { url?: string };
  imageStyle?: StyleProp<ImageStyle>;
  backgroundStyle?: StyleProp<ViewStyle>;
}

/** The shop's own loading picture, where its branding has one. */
function useBrandedLoading(): (() => ReactNode) | undefined {
  const { styles } = useStyles(styleSheet);
  const branding = usePluginStore((state) => state.plugins['app-branding']?.settings?.pageLoadingBlockProps);
  if (!branding?.enable) return undefined;
  return () => (
    <View style={[styles.brandedLoading, branding.backgroundStyle]}>
      <PlainPicture
        source={{ uri: branding.loadingImage?.url }}
        style={[styles.loadingImage, branding.imageStyle]}
        accessibilityLabel="Loading"
      />
    </View>
  );
}

function PageBackground({ attributes, children }: { attributes: PageAttributes; children: ReactNode }) {
  const { styles } = useStyles(styleSheet);
  const { pageBackgroundImageSrc: file, pageBackgroundImageUri: uri } = attributes;
  const source = file ?? (uri ? { uri } : undefined);
  if (!source) return children;
  return (
    <PictureGround
      source={source}
      resizeMode={attributes.pageBackgroundImageResizeMode ?? 'cover'}
      imageStyle={attributes.pageBackgroundImageStyle}
      style={attributes.pageBackgroundContainerStyle ?? styles.fill}
    >
      {children}
    </PictureGround>
  );
}

const styleSheet = createStyleSheet(({ colors }) => ({
  page: { flex: 1, backgroundColor: colors.pageBackground },
  fill: { flex: 1 },
  brandedLoading: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#FFFFFF' },
  loadingImage: { width: 100, height: 100 },
}));
