import { animatedModule } from './animated';
import { launch } from './launch';
import { outside } from './outside';
import { answersTo, createRegistry } from './registry';
import { insets, isIos, pixels, screen } from './screen';
import { guard, later } from './time';
import { measures } from './uiManager';
import { frameOf, parentOf, scrolled, shownView, type View } from './views';
import { webViewModule } from './webPages';
import { workletsModule } from './worklets';

const constants = (values: object) => ({ getConstants: () => values });

const system = isIos
  ? { osVersion: '18.2', systemName: 'iOS', interfaceIdiom: 'phone' }
  : { Version: 35, Release: '15', Manufacturer: 'Maker', Brand: 'Brand', Model: 'Model', uiMode: 'normal' };

interface StackFrame {
  methodName: string;
  lineNumber: number;
  column: number;
}

interface Failure {
  isFatal: boolean;
  message: string;
  stack: StackFrame[];
}

function reportException({ isFatal, message, stack }: Failure): void {
  const lines = stack.map(
    ({ methodName, lineNumber, column }) => `    at ${methodName} (${lineNumber}:${column})`,
  );
  if (isFatal) outside.fail(Object.assign(new Error(message), { stack: [message, ...lines].join('\n') }));
}

const { memory } = outside;
const { stored } = memory;

type Tell = (errors: object[] | null, entries?: [string, string | null][] | null) => void;

/** The list of what is stored can't be opened on a locked phone, and every call looks there first. */
const unlessLocked =
  <Given>(work: (given: Given) => [string, string | null][] | undefined) =>
  (given: Given, tell: Tell): void =>
    memory.isLocked
      ? tell([{ message: 'Failed to read storage file.', key: 'manifest.json' }], null)
      : tell(null, work(given));

const storage = {
  multiGet: unlessLocked((keys: string[]) => keys.map((key) => [key, stored.get(key) ?? null])),
  multiSet: unlessLocked((entries: [string, string][]) => {
    for (const [key, value] of entries) stored.set(key, value);
    return undefined;
  }),
  multiRemove: unlessLocked((keys: string[]) => {
    for (const key of keys) stored.delete(key);
    return undefined;
  }),
};

const appState = () => (memory.isLocked ? 'background' : 'active');

const sizeOf = (view: View) => [frameOf(view).width, frameOf(view).height];

const documentTree = {
  ...measures,
  linkRootNode: (tag: number) => ({ tag }),
  getChildNodes: ({ children }: View) => children.map(({ handle }) => handle),
  getParentNode: (view: View) => parentOf(view)?.handle ?? null,
  isConnected: ({ tag }: View) => shownView(tag) !== undefined,
  getOffset: (view: View) => [null, frameOf(view).top, frameOf(view).left],
  getScrollPosition: (view: View) => [0, scrolled(view)],
  getScrollSize: (view: View) => sizeOf(view.children[0] ?? view),
  getInnerSize: sizeOf,
  getBorderWidth: () => [0, 0, 0, 0],
};

/** The native modules that the app needs an answer from. Others answer with nothing. */
const modules: Record<string, Record<string, unknown>> = {
  // They are as React Native sets them.
  NativeReactNativeFeatureFlagsCxx: Object.freeze({}),
  PlatformConstants: constants({ reactNativeVersion: { major: 0, minor: 86, patch: 3 }, ...system }),
  DeviceInfo: constants({
    Dimensions: isIos
      ? { window: screen, screen }
      : { windowPhysicalPixels: pixels, screenPhysicalPixels: pixels },
  }),
  SourceCode: constants({ scriptURL: isIos ? 'file:///app/main.jsbundle' : 'assets://index.android.bundle' }),
  AppState: {
    ...constants({ initialAppState: appState() }),
    getCurrentAppState: (tell: (state: object) => void) => tell({ app_state: appState() }),
  },
  Appearance: { getColorScheme: () => 'light' },
  I18nManager: constants({ isRTL: false, doLeftAndRightSwapInRTL: true, localeIdentifier: 'en_IN' }),
  StatusBarManager: constants({ HEIGHT: insets.top, DEFAULT_BACKGROUND_COLOR: 0 }),
  RNCSafeAreaContext: constants({ initialWindowMetrics: { insets, frame: { x: 0, y: 0, ...screen } } }),
  KlaviyoReactNativeSdk: constants({ EVENT_NAMES: {}, PROFILE_KEYS: {} }),
  ExceptionsManager: { reportException },
  IntentAndroid: { getInitialURL: async () => launch.link },
  NativeAnimatedModule: animatedModule,
  NativeMicrotasksCxx: {
    queueMicrotask: (task: () => void) => void Promise.resolve().then(() => guard(task)),
  },
  NativeIdleCallbacksCxx: {
    requestIdleCallback: (task: (deadline: object) => void) =>
      later(task, 1, { didTimeout: false, timeRemaining: () => 50 }),
    cancelIdleCallback: outside.clearTimer,
  },
  NativeDOMCxx: documentTree,
  RNFBAppModule: {
    NATIVE_FIREBASE_APPS: outside.hasFirebase ? [{ appConfig: { name: '[DEFAULT]' }, options: {} }] : [],
    FIREBASE_RAW_JSON: '{}',
  },
  RNFBInstallationsModule: { getId: async () => 'installation' },
  RNCAsyncStorage: storage,
  RNCWebViewModule: webViewModule,
  WorkletsModule: workletsModule,
};

const nativeModules = createRegistry((name) => {
  const known = modules[name] ?? constants({});
  // Firebase's libraries take only what they see listed.
  return name.startsWith('RNFB') ? { ...answersTo(outside.firebaseCalls), ...known } : known;
}, outside.checkCall);

export const moduleGlobals = {
  nativeModuleProxy: nativeModules,
  __turboModuleProxy: (name: string) => nativeModules[name] ?? null,
};
