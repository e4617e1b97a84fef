import { logError } from '@plovista/core/log/developerLog';
import type { ActionHandler, UnknownRecord } from '@plovista/core/types';
import { isRecord } from '@plovista/platform/isRecord';
import { hasScreenName, navigate, navigationRef, returnTo } from '../navigation/navigationRef';

/** A screen's name, or a record that names it and brings its parameters. The route of an open screen has its key. */
function readRequest(given: unknown) {
  const { name, params, key }: UnknownRecord = isRecord(given) ? given : { name: given };
  return {
    name: typeof name === 'string' ? name : undefined,
    params: isRecord(params) ? params : undefined,
    key: typeof key === 'string' ? key : undefined,
  };
}

export const navigateScreen: ActionHandler<'NAVIGATE_SCREEN'> = ({ params }) => {
  const { name, params: own, key } = readRequest(params);
  if (key && returnTo(key)) return;
  if (name) navigate(name, own);
};

const retryDelay = 1000;

const isKnown = (name: string | undefined) =>
  !navigationRef.isReady() || !name || hasScreenName(navigationRef.getRootState(), name);

/** Waits for a screen that is not there yet, a second each time, when the action asks for it. */
export const navigateScreenWhenKnown: ActionHandler<'NAVIGATE_SCREEN_V2'> = async (action, deps) => {
  const { name } = readRequest(action.params);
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
