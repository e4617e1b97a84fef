import { logError } from '@plovista/core/log/developerLog';
import type { ActionHandler, ActionRecord } from '@plovista/core/types';
import { hasScreenName, navigate, navigationRef, returnTo } from '../navigation/navigationRef';

/** A screen's name, or a record that names it and brings its parameters. The route of an open screen has its key. */
type NavigationRequest = string | { name?: string; params?: object; key?: string } | undefined;

const screenName = (request: NavigationRequest) => (typeof request === 'string' ? request : request?.name);

export const navigateScreen: ActionHandler = ({ params }) => {
  const request = params as NavigationRequest;
  if (typeof request === 'object' && request.key && returnTo(request.key)) return;
  const name = screenName(request);
  if (name) navigate(name, typeof request === 'string' ? undefined : request?.params);
};

const retryDelay = 1000;

const isKnown = (name: string | undefined) =>
  !navigationRef.isReady() || !name || hasScreenName(navigationRef.getRootState(), name);

/** Waits for a screen that is not there yet, a second each time, when the action asks for it. */
export const navigateScreenWhenKnown: ActionHandler = async (action: ActionRecord, deps) => {
  const name = screenName(action.params as NavigationRequest);
  for (
    let left = Number(action.maxRetry ?? 2);
    action.retry === true && left > 0 && !isKnown(name);
    left -= 1
  ) {
    await new Promise((resolve) => setTimeout(resolve, retryDelay));
  }
  try {
    await navigateScreen(action, deps);
  } catch (error) {
    logError('navigation error ', error, action.params);
  }
};
