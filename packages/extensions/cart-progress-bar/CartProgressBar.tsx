import { isOn } from '@plovista/core/switches';
import { ProgressSteps } from './ProgressSteps';
import { ProgressTarget } from './ProgressTarget';
import { useProgressSettings } from './settings';

/** Shows in the bag how far the next reward is. */
export function CartProgressBar() {
  const { enableMultipleCondition } = useProgressSettings();
  return isOn(enableMultipleCondition) ? <ProgressSteps /> : <ProgressTarget />;
}
