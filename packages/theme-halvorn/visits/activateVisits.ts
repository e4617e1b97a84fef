import { plovistaFunctions } from '@plovista/core/functions/plovistaFunctions';
import { refusePassedVisits, validateVisits } from './passedVisits';

/** Nobody pays for a visit whose hour has passed while it lay in the bag. */
export function activateVisits(): void {
  const namespace = 'passed-visits';
  plovistaFunctions.registerPlovistaFn({ trigger: 'validate-checkout', namespace, fn: validateVisits });
  plovistaFunctions.registerPlovistaFn({
    trigger: 'before-open-checkout',
    namespace,
    fn: refusePassedVisits,
  });
}
