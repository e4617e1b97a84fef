import { queryClient } from '@plovista/core/services/queryClient';
import { appStorageApi } from '@plovista/core/state/appStorage';

/** Whoever changes the country or the language is shown no price and no text that was kept in the terms before. */
export function followTerms(): void {
  appStorageApi().subscribe(({ country, language }, previous) => {
    if (country === previous.country && language === previous.language) return;
    queryClient.removeQueries({ type: 'inactive' });
    void queryClient.invalidateQueries();
  });
}
