import type { OnAction } from '@plovista/app/types';
import { logError } from '@plovista/core/log/developerLog';
import { useSingleRun } from '@plovista/core/state/useSingleRun';
import { useState } from 'react';
import { type MembershipPlan, useMembershipPlans } from './membershipPlans';
import { planFailure } from './replacePlan';

/** The plans, which of them the shopper has chosen, and the way of that one into the bag. */
export function usePlanChoice(
  onAction: OnAction | undefined,
  add: (plan: MembershipPlan, run: OnAction) => Promise<unknown>,
) {
  const { data: plans = [], isLoading, isLoadingError, refetch } = useMembershipPlans();
  const [chosenId, setChosenId] = useState<string>();
  const [isAdding, runAlone] = useSingleRun();
  const chosen = plans.find(({ variant }) => variant.node.id === chosenId);

  const addChosen = async () => {
    if (!chosen || !onAction) return;
    try {
      await add(chosen, onAction);
    } catch (error) {
      logError('The membership could not be put into the bag', error);
      await onAction(planFailure);
    }
  };

  return {
    plans,
    isLoading,
    hasFailed: isLoadingError,
    reload: () => void refetch(),
    chosen,
    choose: (plan: MembershipPlan) => setChosenId(plan.variant.node.id),
    isAdding,
    add: () => void runAlone(addChosen),
  };
}

export type PlanChoice = ReturnType<typeof usePlanChoice>;
