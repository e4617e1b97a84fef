/*
 * Passes ONBOARDING_SKIP on to the `coreDispatch` that the caller brings, and does nothing where
 * there is none.
 */
import type { ActionHandler } from '@plovista/core/types';

declare module '@plovista/core/hooks/points' {
  interface Actions {
    ONBOARDING_SKIP: object;
  }
}

/** Ends onboarding without a login. */
export const onboardingSkip: ActionHandler<'ONBOARDING_SKIP'> = (_action, { coreDispatch }) =>
  coreDispatch?.({ type: 'ONBOARDING_SKIP' });
