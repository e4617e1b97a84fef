/*
 * Joins the parts of the currency switcher to the app. Activation registers the actions, sees to
 * it that a choice is stored, then adds a filter that converts prices and one that puts an entry
 * on the settings page. That entry opens the page declared here, whose rows come from the
 * plug-in's settings. The choice is read once per activation, which is why SET_CURRENCY ends in a
 * restart.
 */
import { addFilter } from '@plovista/core/hooks/bus';
import { logError } from '@plovista/core/log/developerLog';
import { insertBlocks } from '@plovista/core/pages/insertBlocks';
import { actions } from '@plovista/core/registries/actions';
import { entriesOf } from '@plovista/core/template/toList';
import type { BlockRecord, InAppPageRecord, PluginRecord } from '@plovista/core/types';
import { fillScreen } from '@plovista/shopify/pages/fillScreen';
import { CurrencyChooser } from './CurrencyChooser';
import { type Currency, chosenCurrency, convertPrice, storeCurrency } from './chosenCurrency';
import { currencyActions } from './currencyActions';

const id = 'plovista-currency-switcher';

interface CurrencySettings {
  currency?: {
    currency_list?: Currency[];
    /** What the shop sells in. */
    default_currency_code?: string;
  };
}

declare module '@plovista/core/plugins/extensionSettings' {
  interface ExtensionSettings {
    'plovista-currency-switcher': CurrencySettings;
  }
}

/**
 * Only the id is filled in here; the double braces stay in the text as a template for the list of
 * currencies.
 */
const ShopifyCurrencySwitcher: InAppPageRecord = {
  title: 'Change Currency',
  attributes: { renderType: 'normal', ...fillScreen('#FFFFFF') },
  blocks: [
    {
      name: 'plovista/currency-chooser',
      clientId: 'curency-switcher-items',
      attributes: {
        containerStyle: { flex: 1 },
        items: `{{plugins['${id}'].settings.currency.currency_list}}`,
      },
    },
  ],
};

const settingsEntry: BlockRecord = {
  name: 'plovista/actionbar',
  clientId: 'currency-switcher',
  attributes: {
    plovistaAction: { action: 'OPEN_CURRENCY_SWITCHER' },
    title: 'Change App Currency',
    leftIcon: 'dollar-sign',
  },
};

/** Until the shopper chooses, prices are in the shop's own currency. */
function beginWithOwnCurrency({ currency }: CurrencySettings): void {
  const code = currency?.default_currency_code;
  // An earlier choice wins, so a restart does not undo what the shopper chose.
  if (chosenCurrency() || !code) return;
  const own = entriesOf(currency.currency_list).find(({ currency_code }) => currency_code === code);
  // Both codes are now the same, such as INR and INR, so convertPrice returns prices unchanged and
  // needs no rate.
  if (own) storeCurrency({ ...own, default_currency: code });
  else logError(`${id}: the shop's own currency, ${code}, is not among those to choose from`);
}

/** Lets the shopper read prices in another currency. The bag and the checkout stay in the shop's own. */
export const currencySwitcher: PluginRecord<typeof id> = {
  id,
  name: 'Currency Switcher',
  activate(entry) {
    actions.registerActions(currencyActions);
    // Must come before the choice is read below, or a first start would find none and add no
    // filters.
    beginWithOwnCurrency(entry?.settings ?? {});
    // All of a run's prices are in one currency, also those that lists have kept.
    const chosen = chosenCurrency();
    // Without a choice there is no base to convert from, so neither prices nor the settings page
    // are touched.
    if (!chosen) return;
    addFilter('plovista-shopify-price-data', 'currency-switcher', (price) => convertPrice(price, chosen));

    addFilter('inapp-page-data-response', 'bold-sub', (page, { pageId }) => {
      const [first] = page.blocks ?? [];
      // The entry goes inside the first block, so a page whose first block holds nothing is left
      // alone.
      if (pageId !== 'AppSettings' || !first?.innerBlocks?.length) return page;
      // Position 1 is after the first row: language, other becomes language, entry, other.
      return insertBlocks(page, [settingsEntry], { inside: first, at: 1 });
    });
  },
  pages: { ShopifyCurrencySwitcher },
  blocks: { 'plovista/currency-chooser': () => CurrencyChooser },
};
