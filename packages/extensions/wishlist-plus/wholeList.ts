import { handleAction } from '@plovista/app/actions/handleAction';
import { valueAt } from '@plovista/core/dataSources/values';
import { getUser } from '@plovista/core/services/user';
import { messageAction, showFailure } from '@plovista/shopify/actions/showMessage';
import { fetchWishlist } from './fetchWishlist';
import { editList } from './savedItems';
import { beginSession, inSession, onList } from './session';
import { forgetSession } from './sessionIds';
import { askList } from './wishlistService';

/** Lets the service send the list by e-mail, and tells the shopper what it says to that. */
export async function ShareList(toemail: string, fromname: string): Promise<unknown> {
  try {
    const answer = await onList(() => askList('emailList', { toemail, fromname }));
    await handleAction(messageAction(String(valueAt(answer, 'msg') ?? '')));
    return answer;
  } catch (error) {
    await showFailure({ handleAction });
    return error;
  }
}

/** Empties the list at once. One that could not be deleted comes back. */
export function DeleteList(): Promise<unknown> {
  const shopper = getUser();
  const settle = editList(() => []);
  return inSession(async () => {
    try {
      const answer = await askList('delete-list');
      settle(true);
      await forgetSession();
      await beginSession(shopper);
      return answer;
    } catch (error) {
      if (settle(false)) {
        // Perhaps only the answer got lost.
        void fetchWishlist();
        await showFailure({ handleAction });
      }
      return error;
    }
  });
}
