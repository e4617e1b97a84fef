import { numericId } from '@plovista/shopify/data/format/shopifyId';
import { type Garment, savedDesignTypeOf } from '../../sizes/garment';
import { designTypeFor, getCreateMeasurementCategory } from '../../sizes/grid/measurementOf';

/** A garment as the retailer estimates its delivery. */
export interface TatRequestItem {
  productId: string;
  category: string;
  productType?: string;
  fabricId: string | null;
}

/** A garment with what the catalogue says of its cloth and of the days that it takes. */
export interface DeliveredGarment extends Garment {
  global_meta_PrimaryFabricCode?: { value?: string } | null;
  custom_product_tat?: { value?: string } | null;
}

export function tatRequestItem(garment: DeliveredGarment): TatRequestItem {
  const type = (garment.productType ?? '').toLowerCase();
  return {
    productId: numericId(garment.id),
    category: getCreateMeasurementCategory(type),
    productType: designTypeFor(garment, type),
    fabricId: garment.global_meta_PrimaryFabricCode?.value ?? null,
  };
}

/** Garments that are made in the same way arrive on the same day, so one estimate is kept for all of them. */
export const estimateKey = (garment: DeliveredGarment): string =>
  `${garment.productType}_${savedDesignTypeOf(garment)}`;
