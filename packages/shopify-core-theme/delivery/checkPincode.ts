import { serviceUrl } from '@plovista/platform/endpoints';
import { http } from '@plovista/platform/http';
import { shopifyIdHelper } from '@plovista/shopify/data/format/shopifyId';

/** What the service says of a product and a pin code. */
interface Answer {
  delivery_available?: boolean;
  /** In words. */
  estimated_delivery?: string;
  cod_available?: boolean;
  city?: string;
}

/** When a product can be delivered to a pin code, and how it can be paid there. */
export interface Delivery {
  loaded: true;
  deliveryType: 'Standard Delivery' | 'Undeliverable';
  deliverybyDate?: string;
  cod_available: boolean;
  locationName?: string;
}

const timeout = 15_000;

export async function checkPincode(pincode: string, productId: string | undefined): Promise<Delivery> {
  const query = new URLSearchParams({ pincode, add_buffer: 'false' });
  if (productId) query.set('product_id', shopifyIdHelper(productId, true));
  const url = `${serviceUrl('pincodes')}/production/pincode-checker?${query}`;
  const { data } = await http.get<Answer | null>(url, { timeout });
  // Only the service can say that nothing is delivered there.
  if (data?.delivery_available === undefined) throw new Error('The pin-code service gave no answer');
  return {
    loaded: true,
    deliveryType: data.delivery_available ? 'Standard Delivery' : 'Undeliverable',
    deliverybyDate: data.estimated_delivery,
    cod_available: data.cod_available === true,
    locationName: data.city,
  };
}
