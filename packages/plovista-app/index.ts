/**
 * What other packages and downloaded code reach the page engine by. The app's own packages import the module that
 * they need instead.
 */
export { queryClient } from '@plovista/core/services/queryClient';
export { nativeAnalytics, nativeAnalytics as analytics } from '@plovista/platform/analytics';
export { firebaseAuth as auth } from '@plovista/platform/firebaseAuth';
export { push as messaging } from '@plovista/platform/push';
export { simpleLocalStore, store } from '@plovista/platform/simpleLocalStore';
export { handleAction } from './actions/handleAction';
export { useAction } from './actions/useAction';
export { actionOnPressHelper } from './blocks/actionOnPress';
export { PlovistaVideoBlock } from './blocks/PlovistaVideoBlock';
export { useHeaderIcon } from './header/useHeaderIcon';
export { useTopBar } from './header/useTopBar';
export { calculateScrollPercentage } from './hooks/scrollPercentage';
export { useAppScreen } from './hooks/useAppScreen';
export { useCollectionList } from './hooks/useCollectionList';
export { usePageTitle } from './hooks/usePageTitle';
export { PlovistaImage } from './images/PlovistaImage';
export { PlovistaRemoteImage } from './images/PlovistaRemoteImage';
export { useBottomBar } from './navigation/useBottomBar';
export { BlocksView } from './page/BlocksView';
export { useScrollToBlock } from './page/listContexts';
export { useScrollValueY } from './page/scrollValue';
export { useViewableItems } from './page/useViewableItems';
export { BlockScreen } from './screens/BlockScreen';
export { getPlovistaInstallId } from './start/installIdentity';
export { PlovistaApp } from './start/PlovistaApp';
export { getSessionId } from './start/session';
export { SWIPE_NAVIGATION_PAGE_TYPE } from './swipe/SwipeNavigationScreen';
export * from './swipe/swipeStore';
export { useTabBlocks } from './tabs/useTabBlocks';
export { createStyleSheet, useStyles } from './theme/styleSheet';
export { useTheme } from './theme/ThemeProvider';
export { useAsyncStorage } from './theme/useAsyncStorage';
export { useOrientation } from './theme/useOrientation';
export { PlovistaVideo } from './ui/PlovistaVideo';
export { SwiperFlatList } from './ui/SwiperFlatList';
export { webViewHandleOnMessage } from './webview/messages';
export { webViewCanHandleCurrentUrl } from './webview/urlRules';
