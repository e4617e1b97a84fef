import { useExtensionConfig } from '@plovista/core/plugins/extensionSettings';
import { serviceUrl } from '@plovista/platform/endpoints';
import { shopifyIdHelper } from '@plovista/shopify/data/format/shopifyId';

/** Where the service does something with an order of the shop. */
export function useOrderEaseUrl(path: 'reorder' | 'order/cancel', orderId: string | undefined): string {
  const store = useExtensionConfig('dovur-eziv', 'shopifyStore', '');
  return `${serviceUrl('orderEase')}/${path}/${encodeURIComponent(store)}/${shopifyIdHelper(orderId, true)}`;
}
