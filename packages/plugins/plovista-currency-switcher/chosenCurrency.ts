import { appStorageApi } from '@plovista/core/state/appStorage';
import { type PriceData, roundToHundredths, toNumber } from '@plovista/shopify/data/format/money';

export interface Currency {
  /** As ISO knows it. */
  currency_code?: string;
  currency_name?: string;
  currency_symbol?: string;
  /** How an amount is written, such as "${{amount}}". */
  moneyFormat?: string;
  /** What one unit of the shop's own currency is worth. */
  conversion_rate?: number | string;
}

/** What the shopper wants to read prices in, beside the currency that the shop sells in. */
export interface ChosenCurrency extends Currency {
  default_currency?: string;
}

declare module '@plovista/core/state/appStorage' {
  interface AppStorage {
    plovista_currency_switcher?: ChosenCurrency;
  }
}

export const chosenCurrency = () => appStorageApi().getState().plovista_currency_switcher;

export const storeCurrency = (chosen: ChosenCurrency): void =>
  appStorageApi().getState().setkeyValue('plovista_currency_switcher', chosen);

/** Whether prices are written with a sign of another choice, which would stand beside the wrong amount. */
function hasOtherSign(): boolean {
  const { currency, currencySymbol } = appStorageApi().getState();
  return Boolean(currency || currencySymbol);
}

export function convertPrice(price: PriceData, chosen: ChosenCurrency | undefined): PriceData {
  if (!chosen || chosen.currency_code === chosen.default_currency || hasOtherSign()) return price;
  const amount = toNumber(price.amount) * toNumber(chosen.conversion_rate);
  if (Number.isNaN(amount)) return price;
  return {
    moneyFormat: chosen.moneyFormat,
    amount: roundToHundredths(amount).toFixed(2),
    currency: chosen.currency_code,
  };
}
