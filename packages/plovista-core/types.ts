import type { ComponentType } from 'react';
import type { ActionName, Actions } from './hooks/points';

export type UnknownRecord = Record<string, unknown>;

/** The state keys that a block or a data source reads, so that it redraws only when one of them changes. */
export interface Dependencies {
  pageState?: string[];
  appStorageState?: string[];
  appState?: string[];
}

export interface ActionRecord {
  /** An UPPER_SNAKE name; `type` is read when it is missing. */
  action?: string;
  type?: string;
  params?: UnknownRecord;
  pageId?: string;
  pageData?: unknown;
  url?: string;
  title?: string;
  inAppPage?: InAppPageRecord;
  [key: string]: unknown;
}

/** Stands in the error about an action that no package has declared. */
interface Undeclared {
  declareIn: Actions;
}

/** An action whose name stands in the code has to be known, with what it takes. Any other comes from a page. */
export type ActionCall<Name extends string> = ActionRecord & { action?: Name } & (string extends Name
    ? unknown
    : Name extends ActionName
      ? Actions[Name]
      : { action: Undeclared });

export type ActionHandler = (action: ActionRecord, deps: ActionDeps) => unknown;

export type HandleAction = <Name extends string>(
  action: ActionCall<Name>,
  deps?: Partial<ActionDeps>,
) => Promise<unknown>;

/**
 * What a handler may use besides its action. Whoever dispatches outside a screen passes only what it has, so a
 * handler copes with missing members; `handleAction` is always there.
 */
export interface ActionDeps {
  handleAction: HandleAction;
  appState?: UnknownRecord;
  pageState?: UnknownRecord;
  appStorageState?: UnknownRecord;
  runDataSource?: RunDataSource;
  coreDispatch?: CoreDispatch;
  navigationRoute?: { key?: string; name?: string; params?: UnknownRecord };
}

export type StateMessageType =
  | 'SET_APP_VAR_LOCAL'
  | 'SET_APP_STORAGE_STATE'
  | 'SWITCH_LANGUAGE'
  | 'ONBOARDING_SKIP'
  | 'ONBOARDING_COMPLETE'
  | 'SET_STATE_FN'
  | 'SET_VALUE'
  | 'set_value'
  | 'SET_PAGE_VAR'
  | 'SET_OBJECT'
  | 'SET_BLOCK_DATA'
  | 'PUSH_TO_PAGE_STATE'
  | 'PUSH_TO_APP_STATE'
  | 'SET_APP_STATE'
  | 'SET_META_DATA'
  | 'set_all_filter'
  | 'set_filter';

export interface StateMessage {
  type: StateMessageType;
  name?: string;
  value?: unknown;
  parent?: string;
  language?: string | null;
  fn?: (draft: UnknownRecord) => void;
  blockData?: unknown;
  metaData?: unknown;
  filter?: unknown;
  variationKey?: string;
  variationValue?: unknown;
}

export type CoreDispatch = (message: StateMessage) => void;

export interface BlockRecord {
  name: string;
  clientId?: string;
  attributes?: UnknownRecord;
  innerBlocks?: BlockRecord[];
  dependencies?: Dependencies;
  isValid?: boolean;
  [key: string]: unknown;
}

/** Views get the renderer's properties, which the page engine types; the registry only keeps them by name. */
// biome-ignore lint/suspicious/noExplicitAny: a component's properties are contravariant, so no other type admits every view
export type BlockView = ComponentType<any>;

/** Block types by name, each with what gives its view: a view's module is loaded when a page first draws it. */
export type BlockTable = Record<string, () => BlockView>;

export interface BlockTypeRecord {
  name: string;
  View: BlockView;
}

export interface DataSourceRecord {
  source?: string;
  attributes?: UnknownRecord;
  dependencies?: Dependencies;
  runDefault?: boolean;
  runByDefault?: boolean;
  canRunFn?: (stateVars: UnknownRecord) => boolean;
  paramsValidations?: ParamsRules;
  responseType?: string;
  repeatable?: unknown;
  repeatItem?: unknown;
  methodName?: string;
  params?: UnknownRecord;
  mapping?: unknown;
  dataExtractor?: (result: unknown) => unknown;
  /** Reads of a page, which is the last of so many, whether there is a next one. */
  pageInfoExtractor?: (page: unknown, pageCount?: number) => { hasNextPage?: boolean } | null | undefined;
  [key: string]: unknown;
}

/** Completes with [the result, mapped and transformed; the raw result]. */
export type RunDataSource = (
  run: { dataSource?: DataSourceRecord; appId?: string; page?: number; filterParams?: unknown },
  attributes?: { methodName?: string; params?: unknown; [key: string]: unknown },
  context?: UnknownRecord,
  prevRawResponse?: unknown,
) => Promise<[result: unknown, rawResult: unknown]>;

export interface ParamsRules {
  fn?: (params: unknown) => boolean;
  zodSchema?: { safeParse(params: unknown): { success: boolean } };
  required?: boolean;
  type?: string;
}

export interface PageTypeEntry {
  condition?: string;
  pageSource?: string;
  type?: string;
  pageId?: string;
}

export interface InAppPageRecord {
  id?: string;
  inAppPageId?: string;
  title?: string;
  clientId?: string;
  blocks?: BlockRecord[];
  stickyHeader?: { blocks?: BlockRecord[]; [key: string]: unknown };
  stickyFooter?: { blocks?: BlockRecord[]; [key: string]: unknown };
  fixedFooter?: unknown;
  toolBarItems?: BlockRecord[];
  dataSource?: DataSourceRecord;
  metaDataSource?: Record<string, DataSourceRecord>;
  pageTypes?: PageTypeEntry[];
  pageVariants?: Record<string, InAppPageRecord>;
  events?: {
    onScroll?: (event: unknown, page: { pageState: { blocks: BlockRecord[] }; blockData: unknown }) => void;
    [key: string]: unknown;
  };
  attributes?: UnknownRecord;
  [key: string]: unknown;
}

/** A plug-in's entry in the remote configuration; it is passed whole to the plug-in's `activate`. */
export interface PluginSettingsRecord {
  id: string;
  settings?: UnknownRecord;
  [key: string]: unknown;
}

export interface PluginRecord {
  /** Equal to the id of the plug-in's entry in the remote configuration. */
  id: string;
  name?: string;
  activate: (entry?: PluginSettingsRecord) => unknown;
  pages?: Record<string, InAppPageRecord>;
  /** Downloaded plug-ins bring a list. */
  blocks?: BlockTable | BlockTypeRecord[];
}

export interface ThemeConfig {
  /** Its presence decides whether a theme is activated. */
  id?: string;
  /** The id under which the theme registered itself. */
  tag?: string;
  settings?: UnknownRecord;
  [key: string]: unknown;
}

export interface ThemeRecord {
  /** Equal to the `tag` of the configured theme. */
  id: string;
  activate: (config: { settings: UnknownRecord }) => unknown;
  pages?: Record<string, InAppPageRecord>;
  blocks?: BlockTypeRecord[] | BlockTable;
  version?: string;
}

/** What a source id stands for: the name of a data-source class and the record its constructor gets. */
export interface DataSourceConfig {
  source?: string;
  sourceId?: string;
  config?: UnknownRecord;
}

/** Its methods are called by name with (params, context). */
export type DataSourceInstance = object & {
  type?: 'sync' | string;
  isAsync?: boolean;
  /** Finds the error in an answer that tells of nothing else. */
  failureIn?: (answer: unknown) => Error | undefined;
};

export type DataSourceClass = new (config: UnknownRecord) => DataSourceInstance;

/** Code texts from the network come with the signature that `verifyCode` checks. */
export interface SignedCode {
  code: string;
  signature?: string;
}

export interface RemoteAppConfig {
  projectId?: string;
  plugins?: PluginSettingsRecord[];
  theme?: ThemeConfig;
  actions?: Record<string, SignedCode>;
  datasources?: Record<string, DataSourceConfig>;
  remoteBundle?: { enabled?: unknown; url?: string; bundleId?: string; signature?: string };
  config?: UnknownRecord;
  status?: 'loading' | 'error';
  errorType?: 'network-issue';
  errorStack?: unknown;
  url?: string;
  forceUpdate?: boolean;
  [key: string]: unknown;
}
