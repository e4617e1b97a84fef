/*
 * Carries out a change of currency: the choice is read from the params, its rate is fetched, both
 * are stored together, and a restart is asked for. Nothing is stored before the rate has arrived,
 * so a failed request leaves the earlier choice as it was.
 */
import { valueAt } from '@plovista/core/dataSources/values';
import { readText } from '@plovista/core/hooks/sent';
import { logError } from '@plovista/core/log/developerLog';
import type { ActionHandler, ActionTable, GivenParams } from '@plovista/core/types';
import { serviceUrl } from '@plovista/platform/endpoints';
import { http } from '@plovista/platform/http';
import { pageOpener } from '@plovista/shopify/actions/navigation/openPage';
import { showFailure } from '@plovista/shopify/actions/showMessage';
import { type ChosenCurrency, chosenCurrency, storeCurrency } from './chosenCurrency';

/** What one unit of a currency is worth in another today. */
async function rateOf(code: string, base: string): Promise<number> {
  // Going back to the shop's own currency needs no request.
  if (code === base) return 1;
  const query = new URLSearchParams({ currency: base });
  const { data } = await http.get(`${serviceUrl('rates')}/?${query}`, { timeout: 20_000 });
  const rate = Number(valueAt(data, ['rates', code]));
  // Written as a negation to catch NaN too, which a code missing from the answer gives; "rate <=
  // 0" would let it through.
  if (!(rate > 0)) throw new Error(`There is no rate from ${base} to ${code}`);
  return rate;
}

/**
 * A conversion_rate among the params is left out, since setCurrency adds the one it has fetched.
 */
const readChoice = (params: GivenParams<'SET_CURRENCY'>): ChosenCurrency => ({
  currency_code: readText(params.currency_code),
  currency_name: readText(params.currency_name),
  currency_symbol: readText(params.currency_symbol),
  moneyFormat: readText(params.moneyFormat),
  default_currency: readText(params.default_currency),
});

/** Prices are converted from the next start on, so the app starts anew. */
const setCurrency: ActionHandler<'SET_CURRENCY'> = async ({ params = {} }, deps) => {
  const chosen = readChoice(params);
  // The base is what the stored choice names, so nothing happens until the plug-in has stored one.
  const base = chosenCurrency()?.default_currency;
  if (!base || !chosen.currency_code) return;
  try {
    storeCurrency({ ...chosen, conversion_rate: await rateOf(chosen.currency_code, base) });
  } catch (error) {
    logError('The currency could not be changed', error);
    await showFailure(deps);
    return;
  }
  // Outside the try, so a restart that fails is not told as a failed change.
  await deps.handleAction({ action: 'RESTART_APP' });
};

declare module '@plovista/core/hooks/points' {
  interface Actions {
    OPEN_CURRENCY_SWITCHER: object;
    SET_CURRENCY: { params: ChosenCurrency };
  }
}

export const currencyActions: ActionTable = {
  OPEN_CURRENCY_SWITCHER: pageOpener('ShopifyCurrencySwitcher'),
  SET_CURRENCY: setCurrency,
};
