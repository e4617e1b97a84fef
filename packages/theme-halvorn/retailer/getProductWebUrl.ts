import { retailerEnvironment } from './environment';

/** The page of a product in the retailer's web store. */
export const getProductWebUrl = (handle: string): string =>
  `${retailerEnvironment().webOrigin}/products/${encodeURIComponent(handle)}`;
