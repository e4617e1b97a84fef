// What a phone's native side gives the app's JavaScript, for any JavaScript engine: it uses nothing of Node.js but what
// `outside` lists. It runs before the app's build.
import { callableGlobals } from './callables';
import { expoGlobals } from './expoModules';
import { holder } from './holder';
import { moduleGlobals } from './modules';
import { outside } from './outside';
import { TextEncoder } from './text';
import { timeGlobals } from './time';
import { viewGlobals } from './uiManager';
import { workletGlobals } from './worklets';

const levels = ['log', 'info', 'warn', 'error'];

Object.assign(globalThis, {
  global: globalThis,
  RN$Bridgeless: true,
  HermesInternal: { hasPromise: () => true, getRuntimeProperties: () => ({}) },
  TextEncoder,
  nativePerformanceNow: outside.now,
  nativeLoggingHook: (message: string, level: number) => outside.log(levels[level] ?? 'log', message),
  ...timeGlobals,
  ...viewGlobals,
  ...callableGlobals,
  ...moduleGlobals,
  ...expoGlobals,
  ...workletGlobals,
  phone: holder,
});

outside.onReady?.();
