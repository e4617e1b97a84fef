/*
 * Asks plug-ins about an order through an async filter and keeps the answer together with the
 * question it belongs to. Drawing compares the two, so an answer to an earlier question counts as
 * still loading.
 */
import { plovistaFunctions } from '@plovista/core/functions/plovistaFunctions';
import type { AsyncFilter } from '@plovista/core/hooks/points';
import { logError } from '@plovista/core/log/developerLog';
import { useSteady } from '@plovista/core/state/useSteady';
import { useEffect, useState } from 'react';

interface Status {
  status?: string;
  label?: string;
}

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'custom-shopify-order-fulfillment-status': AsyncFilter<Status | undefined, [about: { order: unknown }]>;
  }
}

/** How far an order is, as plug-ins tell it from the shop's own status. */
export function useFullfillmentStatus(status: string | undefined, { order }: { order?: unknown } = {}) {
  // Lists reuse a card for another order, whose status must not be the one before.
  const question = useSteady({ status, order });
  const [answer, setAnswer] = useState<{ question: unknown; found: Status }>();

  useEffect(() => {
    let isNewest = true;
    const own: Status = { status: question.status, label: question.status };
    // What a plug-in gives is laid over the shop's own status, so an answer with only a label
    // keeps that status.
    const take = (found?: Status) => isNewest && setAnswer({ question, found: { ...own, ...found } });
    plovistaFunctions
      .runPlovistaFunction('custom-shopify-order-fulfillment-status', own, { order: question.order })
      .then(take, (error) => {
        logError('The status of an order could not be told', error);
        // After a failure the shop's own status is shown; without this call the card would stay
        // loading.
        take();
      });
    return () => {
      // Runs when the question changes or the card goes, and makes `take` ignore answers that come
      // later.
      isNewest = false;
    };
  }, [question]);

  if (answer?.question !== question) return { status: '', label: '', loading: true };
  return { status: answer.found.status, label: answer.found.label, loading: false };
}
