import { logError } from '@plovista/core/log/developerLog';
import { getUser } from '@plovista/core/services/user';
import { appStorageApi } from '@plovista/core/state/appStorage';
import { serviceUrl } from '@plovista/platform/endpoints';
import { http } from '@plovista/platform/http';
import { shopifyIdHelper } from '@plovista/shopify/data/format/shopifyId';
import { runShopifyMethod } from '@plovista/shopify/data/requests/runShopifyMethod';
import type { Customer } from '@shopify/hydrogen-react/storefront-api-types';
import type { XenoSettings } from './settings';

/** The service answers the web store, so it is asked as that asks in a desktop browser. */
const asWebStore = (origin: string) => ({
  'Content-Type': 'application/x-www-form-urlencoded; charset=UTF-8',
  Accept: 'text/html, */*; q=0.01',
  'Accept-Language': 'en-GB,en-US;q=0.9,en;q=0.8,ml;q=0.7',
  Connection: 'keep-alive',
  Origin: origin,
  Referer: `${origin}/`,
  'Sec-Fetch-Dest': 'empty',
  'Sec-Fetch-Mode': 'cors',
  'Sec-Fetch-Site': 'cross-site',
  'User-Agent':
    'Mozilla/5.0 (Macintosh; Intel Mac OS X 10_15_7) AppleWebKit/537.36 (KHTML, like Gecko) Chrome/105.0.0.0 Safari/537.36',
  'sec-ch-ua': '"Google Chrome";v="105", "Not)A;Brand";v="8", "Chromium";v="105"',
  'sec-ch-ua-mobile': '?0',
  'sec-ch-ua-platform': '"macOS"',
});

function numberOf(customerId: unknown): string {
  const id = String(shopifyIdHelper(customerId) ?? '');
  return /\d{5,50}/.exec(id)?.[0] ?? id;
}

/** Has the service bring the customer's ledger up to date, which may change what the shop knows of them. */
async function askForLedger(
  customerId: unknown,
  { shopifyStoreUrl = '', StoreDomainOriginUrl = '' }: XenoSettings,
): Promise<void> {
  const url = `${serviceUrl('xeno')}/loyalty_points/ajax/loyality_fetch_customer_ledger.php`;
  const body = `shopify_customerid=${numberOf(customerId)}&shop_url=${shopifyStoreUrl}`;
  try {
    await http.post(url, body, { headers: asWebStore(StoreDomainOriginUrl) });
  } catch (error) {
    logError('The loyalty service did not bring the ledger up to date', error);
  }
}

/** Stores what the shop knows of the customer by now, with the tags that make a member. Nothing for a guest. */
export async function refreshCustomer(): Promise<void> {
  const accessToken = getUser()?.accessToken;
  if (!accessToken) return;
  try {
    const answer = await runShopifyMethod<{ customer?: Customer | null }>('getCustomerInfo', { accessToken });
    const customer = answer?.customer;
    // They may have logged out meanwhile, or somebody else in.
    if (!customer?.tags || getUser()?.accessToken !== accessToken) return;
    appStorageApi().setState({ user: { ...customer, accessToken } });
  } catch (error) {
    logError('The member could not be read again', error);
  }
}

/** Brings the ledger and the stored customer up to date, neither waiting for the other. */
export async function MarivoInsiderCustomerFetch({ settings }: { settings: XenoSettings }): Promise<void> {
  const user = getUser();
  if (!user?.accessToken) return;
  void askForLedger(user.id, settings);
  await refreshCustomer();
}
