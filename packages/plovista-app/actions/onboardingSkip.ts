import type { ActionHandler } from '@plovista/core/types';

declare module '@plovista/core/hooks/points' {
  interface Actions {
    ONBOARDING_SKIP: object;
  }
}

/**
 * Ends onboarding without a login.
 *
 * This is how an action looks: a handler of the action and of what its caller has to offer, of which each member may
 * be missing. What it returns reaches whoever dispatched the action.
 */
export const onboardingSkip: ActionHandler = (_action, { coreDispatch }) =>
  coreDispatch?.({ type: 'ONBOARDING_SKIP' });
