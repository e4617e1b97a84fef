import { onEvent } from '@plovista/core/hooks/events';
import { appStorageApi } from '@plovista/core/state/appStorage';
import { quietly } from '@plovista/platform/quietly';
import { storage } from '@plovista/platform/storage';
import { searchHistory } from '../search/searchHistory';

/** What a customer has searched for, the postal codes that he has looked up and the address of his bag leave the phone with him. */
export function forgetAtLogout(): void {
  onEvent('user.logout', () => {
    void searchHistory.clear();
    void quietly(() => storage.remove('pincode'));
    appStorageApi().setState({ delivery_pincode: null, bagAddress: null });
  });
}
