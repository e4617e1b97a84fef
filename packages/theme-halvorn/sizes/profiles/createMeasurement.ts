import { askSizing } from '../../retailer/askSizing';
import { alwaysSewn, ownDesignTypeOf } from '../garment';
import { fetchSizora } from './fetchSizora';
import { expectProfiles } from './keepProfiles';

/** A size that a customer has picked for a kind of garment. */
export interface Measurement {
  /** The sizing service's code of the garment, as `getCreateMeasurementCategory` gives it. */
  category: string;
  designType?: string;
  stdSize?: string;
  /** Any text stands for the customer's own measures. */
  type?: string;
}

/** One picked size, in the sizing service's words. */
interface MeasurementRequest {
  gender: 'Male';
  category: string;
  designType?: string;
  brand: 'HLV';
  type: 'CUSTOM' | 'STANDARD';
  fit: 'NA';
  sizora: { stdSize?: string };
}

export function describeMeasurement(measurement: Measurement): MeasurementRequest {
  const { category, designType, stdSize, type } = measurement;
  return {
    gender: 'Male',
    category: category === 'Shirt' ? 'Shirts' : category,
    ...(!alwaysSewn.includes(category.toLowerCase()) && {
      designType: ownDesignTypeOf(category) ?? designType,
    }),
    brand: 'HLV',
    type: type ? 'CUSTOM' : 'STANDARD',
    fit: 'NA',
    sizora: { stdSize },
  };
}

/**
 * Tells the sizing service which size the customer has picked. It completes for guests and after a failure too: whoever
 * has picked a size may buy the garment.
 */
export async function createMeasurement(measurement: Measurement): Promise<void> {
  const keep = expectProfiles();
  const response = await askSizing('/sizing/v4/createMeasurmentShopify', ({ customerIdentifier, email }) => ({
    customerIdentifier,
    shopifyId: customerIdentifier,
    email,
    requests: [describeMeasurement(measurement)],
  }));
  if (!response) return;
  keep(response);
  void fetchSizora();
}
