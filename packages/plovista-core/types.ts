import type { ComponentType } from 'react';
import type { ActionName, ActionResults, Actions } from './hooks/points';
import type { SettingsOf } from './plugins/extensionSettings';
import type { AppStorage, StoredKey } from './state/appStorage';

export type UnknownRecord = Record<string, unknown>;

/** The state keys that a block or a data source reads, so that it redraws only when one of them changes. */
export interface Dependencies {
  pageState?: string[];
  appStorageState?: string[];
  appState?: string[];
}

/** What every action may say besides its parameters. */
export type ActionFields = {
  /** An UPPER_SNAKE name; `type` is read when it is missing. */
  action?: string;
  type?: string;
  pageId?: string;
  pageData?: unknown;
  url?: string;
  title?: string;
  inAppPage?: InAppPageRecord;
};

export interface ActionRecord extends ActionFields {
  params?: UnknownRecord;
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

/** Any action may also answer nothing, as when a shop has no handler for it. */
export type ActionResult<Name extends string> =
  (Name extends keyof ActionResults ? ActionResults[Name] : unknown) | undefined;

declare const unread: unique symbol;

/** It fits nowhere, so whoever may have one has to look first. */
type Anything = { readonly [unread]: never };

/**
 * A declared value as a handler gets it. The compiler holds only the app's own code to `Actions`: a page, a link, a push
 * message or a web page may send anything in the value's place. Whatever has been compared (`=== true`,
 * `typeof … === 'string'`) or read (`readText` and its kin in `sent.ts`, `toList`) has its declared type.
 */
export type Sent<Value> = Value | Anything | null | undefined;

type KeyOf<Declared> = Declared extends unknown ? keyof Declared : never;
type Member<Declared, Key> = Declared extends unknown
  ? Key extends keyof Declared
    ? Declared[Key]
    : never
  : never;

type SentMembers<Declared, Left = never> = {
  [Key in Exclude<KeyOf<Declared>, Left>]?: Sent<Member<Declared, Key>>;
};

/** The parameters as a handler gets them. */
export type GivenParams<Name extends ActionName> = SentMembers<NonNullable<Member<Actions[Name], 'params'>>>;

/** An action as its handler gets it: what is declared, of which each member may be missing or wrong. */
export type GivenAction<Name extends string> = Name extends ActionName
  ? ActionFields & { params?: GivenParams<Name> } & SentMembers<Actions[Name], keyof ActionFields | 'params'>
  : ActionRecord;

/** Handles the action of that name. Without a name it takes any action, and knows nothing of what that brings. */
export type ActionHandler<Name extends string = string> = (
  action: GivenAction<Name>,
  deps: ActionDeps,
) => ActionResult<Name> | Promise<ActionResult<Name>>;

/** Handlers by the names of their actions, which give each its type. */
export type ActionTable = { [Name in ActionName]?: ActionHandler<Name> };

export type HandleAction = <Name extends string>(
  action: ActionCall<Name>,
  deps?: Partial<ActionDeps>,
) => Promise<ActionResult<Name>>;

/**
 * What a handler may use besides its action. Whoever dispatches outside a screen passes only what it has, so a
 * handler copes with missing members; `handleAction` is always there.
 */
export interface ActionDeps {
  handleAction: HandleAction;
  appState?: UnknownRecord;
  pageState?: UnknownRecord;
  appStorageState?: Partial<AppStorage>;
  runDataSource?: RunDataSource;
  coreDispatch?: CoreDispatch;
  navigationRoute?: { key?: string; name?: string; params?: UnknownRecord };
}

/** Stores a value by its declared name. A page may name any other one. */
type StoreMessage = {
  [Key in StoredKey]: { type: 'SET_APP_VAR_LOCAL'; name: Key; value: AppStorage[Key] };
}[StoredKey];

export type StateMessageType =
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

interface StateMessageParts {
  name?: string;
  value?: unknown;
  parent?: string;
  language?: string | null;
  fn?: (draft: AppStorage) => void;
  blockData?: unknown;
  metaData?: unknown;
  filter?: unknown;
  variationKey?: string;
  variationValue?: unknown;
}

export type StateMessage = StateMessageParts &
  (StoreMessage | { type: 'SET_APP_STORAGE_STATE'; value: Partial<AppStorage> } | { type: StateMessageType });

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
  /** What the app holds of a page's data already. It shows until the answer comes; undefined when there is nothing. */
  known?: () => unknown;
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
export interface PluginSettingsRecord<Settings = UnknownRecord> {
  id: string;
  settings?: Settings;
  [key: string]: unknown;
}

/** With its id, `activate` gets the settings that the plug-in has declared. */
export interface PluginRecord<Id extends string = string> {
  /** Equal to the id of the plug-in's entry in the remote configuration. */
  id: Id;
  name?: string;
  activate(entry?: PluginSettingsRecord<SettingsOf<Id>>): unknown;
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
  /** The methods that only the shop's own pages may name, since they change who the shopper is or where he lives. */
  ownMethods?: ReadonlySet<string>;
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
