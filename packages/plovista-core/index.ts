/**
 * The public surface of the core package: what plug-ins, themes and downloaded code reach it by. The app's own
 * packages import the module that they need instead.
 */
export { analytics, analyticsProviders, sendAnalyticsEvent } from './analytics/analytics';
export {
  appSettings,
  getAppSettingsBuildConfig,
  getExtensionBuildConfig,
  getThemeBuildConfig,
} from './appSettings';
export {
  appConfig,
  loadInititalConfig,
  setAppForceUpdateStatus,
  setProject,
  syncPluginAndThemeSettings,
  themeHelper,
} from './config/appConfig';
export { getApiBaseUrl, getProjectId, projectId, setProjectId } from './config/project';
export {
  getDataSourceQueryKey,
  runDataSourceQueryFn,
  useDataSourceV2,
  useInfiniteDataSource,
} from './dataSources/queries';
export { dataSourceHandler, runDataSource } from './dataSources/runDataSource';
export { useDataSource } from './dataSources/useDataSource';
export { useMetaDataSource } from './dataSources/useMetaDataSource';
export { usePageDataSource } from './dataSources/usePageDataSource';
export { functionStore } from './functions/functionStore';
export { plovistaFunctions } from './functions/plovistaFunctions';
export { helpers, testProps } from './helpers';
export { addAction, addFilter, applyFilters, doAction } from './hooks/bus';
export { emitEvent, onAnalyticsEvent, onEvent, setPlovistaUser } from './hooks/events';
export {
  activateDeveloperMode,
  clearLogs,
  deActivateDeveloperMode,
  getLogs,
  isDeveloperModeActivated,
  log,
} from './log/developerLog';
export { ConfigLoader } from './pages/ConfigLoader';
export { inAppPageById } from './pages/inAppPageById';
export { reusableBlockStoreApi, useReusableBlocks } from './pages/reusableBlockStore';
export { useInAppPage } from './pages/useInAppPage';
export { useInAppPageTemplate } from './pages/useInAppPageTemplate';
export {
  getExtensionAsBoolean,
  getExtensionConfig,
  getExtensionConfigAsFloat,
  getExtensionConfigAsInt,
  getExtensionSettings,
} from './plugins/extensionSettings';
export {
  activateLocalExtension,
  activateLocalTheme,
  appPluginStoreApi,
  usePluginStore,
  useThemeSettings,
} from './plugins/store';
export { registerRemoteTheme, registerTheme } from './plugins/themes';
export { blockStore, syncBlockStore } from './registries/blocks';
export { customPages } from './registries/customPages';
export { plovista } from './registries/platform';
export { insertToSlot } from './registries/slots';
export { getImageSize, imageSizeHelper } from './services/images';
export { MatchType, NavigationAction } from './services/navigationActions';
export { usePageMetaDataActions, usePageMetaDataState } from './services/pageMetaData';
export { resourceStore } from './services/resourceStore';
export { getUser, useUser } from './services/user';
export {
  AppStateProvider,
  appStateApi,
  createAppStateStore,
  getAppState,
  setAppState,
  useAppState,
  useAppStateApi,
  useSetAppState,
} from './state/appState';
export { appStorageApi, useAppStorage } from './state/appStorage';
export { useCoreDispatch } from './state/coreDispatch';
export {
  createInAppPageDataStore,
  InAppPageDataProvider,
  useInAppPageData,
  useInAppPageDataApi,
} from './state/inAppPageData';
export {
  createPageStateStore,
  PageStateProvider,
  pageStateApi,
  setBlockData,
  usePageState,
  usePageStateApi,
} from './state/pageState';
export { getCustomStyle } from './template/customStyle';
export { generateDependencies, getDependenciesForBlock } from './template/dependencies';
export { parse } from './template/parse';
export { useStateVars } from './template/useStateVars';
