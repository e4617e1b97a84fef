import { analytics } from '@plovista/core/analytics/analytics';
import { emitEvent } from '@plovista/core/hooks/events';
import { log, logError } from '@plovista/core/log/developerLog';
import { reportedAction } from '@plovista/core/log/reported';
import { actions } from '@plovista/core/registries/actions';
import { isFromStranger } from '@plovista/core/template/outside';
import type { ActionCall, ActionDeps, ActionRecord, ActionResult } from '@plovista/core/types';
import { navigationRef } from '../navigation/navigationRef';
import { builtInActions } from './builtInActions';
import { closedToStrangers } from './closedToStrangers';

declare module '@plovista/core/hooks/points' {
  interface Events {
    actionHandler: (action: ActionRecord) => void;
  }
}

let pending: ActionRecord[] = [];

/** The actions that came before navigation existed, in their order. They are handed out once. */
export function takePendingActions(): ActionRecord[] {
  const taken = pending;
  pending = [];
  return taken;
}

/**
 * Runs the handler that the action's name is registered with, and completes with what it gives. Nothing is caught:
 * a handler's failure reaches whoever dispatched. `deps` is what the caller has to offer, from a screen all of it.
 */
export async function handleAction<Name extends string>(
  action: ActionCall<Name>,
  deps: Partial<ActionDeps> = {},
): Promise<ActionResult<Name>> {
  // JSON can bring a list, which would pass for the text in it wherever nobody compares it.
  const given: unknown = action.action ?? action.type;
  const name = typeof given === 'string' ? given : '';
  if (!navigationRef.current) {
    log('action handler called before navigationRef is available', name);
    pending.push(action);
    return undefined;
  }
  if (closedToStrangers.has(name) && isFromStranger(action)) {
    logError(`Only the shopper and the shop's own pages may ask for ${name}`);
    return undefined;
  }
  const handlers = actions.getAllActions(builtInActions);
  const handler = Object.hasOwn(handlers, name) ? handlers[name] : undefined;

  // Listeners pass on what they hear.
  const reported = reportedAction(action);
  if (!handler) log('--handler missing--', reported);
  emitEvent('actionHandler', reported);
  analytics.trackSystemEvents('actionHandler', reported);

  // Handlers know only of parameters that are missing. JSON can say that they are null.
  const sound = action.params === null ? { ...action, params: undefined } : action;
  // The registry keeps handlers by names alone, and took each with the type of its name.
  return handler?.(sound, { handleAction, ...deps }) as ActionResult<Name>;
}
