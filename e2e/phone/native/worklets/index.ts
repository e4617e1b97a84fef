// The second engine that a phone draws animations with, and what carries functions and values there and back. It takes the
// code of each worklet as the build wrote it, so one that was not compiled, or holds what can't go there, fails as on a
// phone.
import { outside } from '../outside';
import { later } from '../time';
import { proxyFor } from './proxy';
import { animations, animationsId, app } from './realm';

const nothing = () => {};

const toApp = proxyFor(animations);

Object.assign(animations, {
  global: animations,
  __RUNTIME_KIND: animationsId,
  _WORKLET: true,
  _UI: true,
  _IS_FABRIC: true,
  __DEV__: false,
  performance: { now: outside.now },
  _toString: String,
  _log: (message: unknown) => outside.log('info', String(message)),
  ...Object.fromEntries(
    Object.entries(toApp)
      .filter(([name]) => name.startsWith('createSerializable'))
      .map(([name, create]) => [`_${name}`, create]),
  ),
  _createSerializableSynchronizable: (value: unknown) => value,
  __workletsModuleProxy: toApp,
  __nativeRequestAnimationFrame: (task: (time: number) => void) => void later(() => task(outside.now()), 16),
  _getAnimationTimestamp: outside.now,
  _updateProps: nothing,
  _maybeFlushUIUpdatesQueue: nothing,
  _dispatchCommand: nothing,
  _measure: () => null,
  _notifyAboutProgress: nothing,
  _notifyAboutEnd: nothing,
  _setGestureState: nothing,
  _obtainProp: nothing,
});

/** No animation moves anything here: only their code is run. */
const reanimated = {
  registerEventHandler: () => 1,
  unregisterEventHandler: nothing,
  getViewProp: async () => undefined,
  registerSensor: () => -1,
  unregisterSensor: nothing,
  getStaticFeatureFlag: () => false,
  setDynamicFeatureFlag: nothing,
  subscribeForKeyboardEvents: () => 1,
  unsubscribeFromKeyboardEvents: nothing,
  configureLayoutAnimationBatch: nothing,
  setShouldAnimateExitingForTag: nothing,
  setViewStyle: nothing,
  markNodeAsRemovable: nothing,
  unmarkNodeAsRemovable: nothing,
  registerCSSKeyframes: nothing,
  unregisterCSSKeyframes: nothing,
  applyCSSAnimations: nothing,
  unregisterCSSAnimations: nothing,
  runCSSTransition: nothing,
  unregisterCSSTransition: nothing,
  getSettledUpdates: () => [],
};

export const workletGlobals = {
  __RUNTIME_KIND: 1,
  _WORKLET: false,
  _IS_FABRIC: true,
  __reanimatedModuleProxy: reanimated,
};

/** The library asks for its native side, and then hands over what the other engine needs. */
export const workletsModule = {
  installTurboModule: () => void Object.assign(globalThis, { __workletsModuleProxy: proxyFor(app) }),
};
