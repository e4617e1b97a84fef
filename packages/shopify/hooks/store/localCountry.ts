import { appStorageApi } from '@plovista/core/state/appStorage';
import { storage } from '@plovista/platform/storage';
import type { CountryList } from '../../data/client/documents/types';

export type Country = CountryList['localization']['availableCountries'][number];

const key = 'local_country';

/** The country that the shopper has chosen. Requests name it to the shop, and prices are written in its currency. */
export const localCountry = {
  async getCountry(): Promise<Country | undefined> {
    const stored = await storage.get(key);
    return stored ? (JSON.parse(stored) as Country) : undefined;
  },

  async setCountry(country: Country): Promise<void> {
    const { setkeyValue } = appStorageApi().getState();
    setkeyValue('country', country.isoCode);
    setkeyValue('currency', country.currency.isoCode);
    setkeyValue('currencySymbol', country.currency.symbol);
    await storage.set(key, JSON.stringify(country));
  },
};
