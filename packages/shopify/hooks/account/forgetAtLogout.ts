import { onEvent } from '@plovista/core/hooks/events';
import { appStorageApi } from '@plovista/core/state/appStorage';
import { quietly } from '@plovista/platform/quietly';
import { storage } from '@plovista/platform/storage';
import { setLocalAddress } from '../../data/customer/guestAddress';
import { searchHistory } from '../search/searchHistory';

/** What a customer has searched for and looked up, and where he lives, leaves the phone with him. */
export function forgetAtLogout(): void {
  onEvent('user.logout', () => {
    void searchHistory.clear();
    void quietly(() => storage.remove('pincode'));
    void quietly(() => setLocalAddress());
    appStorageApi().setState({ delivery_pincode: null, bagAddress: null });
  });
}
