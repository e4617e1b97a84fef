import { addFilter } from '@plovista/core/hooks/bus';
import arabic from './arabic.json';

/** Offers the shop's texts in the languages that the app does not bring itself. */
export function registerShopLanguages(): void {
  addFilter('plovista-languages', 'add-shopify-languages', (languages) => {
    languages.ar = { translation: arabic };
    return languages;
  });
}
