import type { OnAction } from '@plovista/app/types';
import { logError } from '@plovista/core/log/developerLog';
import { useFollowing } from '@plovista/core/state/useFollowing';
import type { UnknownRecord } from '@plovista/core/types';
import { messageAction } from '@plovista/shopify/actions/showMessage';
import { somethingWentWrong } from '@plovista/shopify/data/format/failureText';

interface SavedInput {
  /** What the page knows. */
  saved: boolean;
  /** Names the product to the actions. */
  params: UnknownRecord;
  onAction?: OnAction;
}

/** Whether a product is saved, and the way to change that. A heart shows at once, and goes back after a failure. */
export function useSaved({ saved, params, onAction }: SavedInput) {
  const [isSaved, setSaved] = useFollowing(saved);
  const save = async (wanted: boolean): Promise<void> => {
    setSaved(wanted);
    try {
      await onAction?.({ action: wanted ? 'SAVE_ITEM' : 'REMOVE_ITEM', params });
    } catch (error) {
      logError('A product could not be saved or let go of', error);
      setSaved(!wanted);
      await onAction?.(messageAction(somethingWentWrong));
    }
  };
  return { isSaved, setSaved, save };
}
